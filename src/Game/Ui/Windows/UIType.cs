namespace Tovel.Game;

/// <summary>The layer of a window, back to front. Each but <see cref="GameUI"/> has a stack of its own.</summary>
public enum UIType { GameUI, Fixed, Normal, TopBar, PopUp, Guide, Highest }
