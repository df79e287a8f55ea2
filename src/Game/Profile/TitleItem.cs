namespace Tovel.Game;

/// <summary>The badge of a title.</summary>
public sealed class TitleItem : Component
{
    public void Show(int itemId, int level) { }
}
