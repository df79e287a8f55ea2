namespace Tovel.Services;

/// <summary>The strip that stands in for a banner; each new ad is the next of its children.</summary>
public sealed class PlaceholderBanner : Component, ITapped
{
    public Node ads = null!;

    private Action? clicked;
    private int shown = -1;

    public void Show(Action whenClicked)
    {
        clicked = whenClicked;
        shown = (shown + 1) % ads.Children.Count;
        foreach (var ad in ads.Children)
            ad.Active = ad.Index == shown;
    }

    public void Tapped(Pointer pointer) => clicked?.Invoke();
}
