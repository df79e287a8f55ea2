namespace Tovel.Game;

/// <summary>The place of won trophies in the start sequence; they need no effect of their own.</summary>
public sealed class HomeFansBoxState : HomeState;
