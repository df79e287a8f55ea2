namespace Tovel.Game;

/// <summary>The bar of the anniversary's sprint; the feature is closed.</summary>
public sealed class CelebrationSprintProgress : Component
{
    /// <summary>Shows the candles of a win, or hides itself when it brought none.</summary>
    public void ShowWin(bool mainLevel, Node? anniversaryCandleBar) => Node.Active = false;
}
