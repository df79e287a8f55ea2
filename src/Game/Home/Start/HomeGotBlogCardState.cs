namespace Tovel.Game;

/// <summary>The place of a won knowledge card in the start sequence; it needs no effect of its own.</summary>
public sealed class HomeGotBlogCardState : HomeState;
