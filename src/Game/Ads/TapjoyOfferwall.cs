namespace Tovel.Game;

/// <summary>The wall of offers that pay coins; it is closed.</summary>
public sealed class TapjoyOfferwall
{
    public void Show(Action<bool> shown) => shown(false);
}
