/*
 * Flips IsOn on each click; the setter redraws even for an unchanged value, so assigning it also
 * applies the starting picture.
 */
namespace Tovel.Game;

/// <summary>A button that switches between two pictures.</summary>
public sealed class TButton : MyButton
{
    public Art? on, off;

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            UpdateButtons();
        }
    }

    public void UpdateButtons() => Node.Get<Picture>()?.Art = IsOn ? on : off;

    public override void OnButtonClick() => IsOn = !IsOn;
}
