namespace Tovel.Game;

/// <summary>The pattern book, and the way from it to other windows.</summary>
public sealed class GalleryWindow : UIWindowBase
{
    public override bool IsShowBanner => false;

    public void ShowWindow(string name, string? argument = null) => WindowCommands.Open(name, argument);
}
