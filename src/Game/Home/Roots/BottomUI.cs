namespace Tovel.Game;

/// <summary>The bar of the five tab buttons, to which other features fly their items.</summary>
public sealed class BottomUI : BaseHomeUI
{
    public Node shop = null!;
    public Node decoration = null!;
    public Node home = null!;
    public Node activity = null!;
    public Node rank = null!;

    public Toggle ButtonOf(HomeRootTab tab) => new[] { shop, decoration, home, activity, rank }[(int)tab].Get<Toggle>()!;

    /// <summary>Says whether something new waits on a tab.</summary>
    public void Mark(HomeRootTab tab, bool on)
    {
        if (!Gone)
            ButtonOf(tab).Node.Search("Mark")!.Active = on;
    }
}
