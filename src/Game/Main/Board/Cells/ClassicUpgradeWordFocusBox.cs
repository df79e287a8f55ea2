namespace Tovel.Game;

/// <summary>The frame of the main board.</summary>
public sealed class ClassicUpgradeWordFocusBox : BaseWordFocusBox;
