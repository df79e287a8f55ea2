namespace Tovel.Game;

/// <summary>Makes its node an area that hears taps, without the looks of a button.</summary>
public sealed class ImageClicker : Component, ITapped
{
    public Action? clickAction { get; set; }

    public Signal clickEvent { get; } = new();

    public void OnPointerClick(Pointer eventData)
    {
        clickAction?.Invoke();
        clickEvent.Raise();
    }

    void ITapped.Tapped(Pointer pointer) => OnPointerClick(pointer);
}
