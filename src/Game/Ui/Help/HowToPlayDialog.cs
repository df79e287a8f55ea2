namespace Tovel.Game;

/// <summary>The rules, page by page; <see cref="HowToPlayNavigation"/> turns them.</summary>
public sealed class HowToPlayDialog : UIWindowBase;
