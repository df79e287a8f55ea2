namespace Tovel.Game;

/// <summary>Shows one of two nodes. A tap changes nothing unless the template binds <see cref="Toggle"/>.</summary>
public sealed class ToggleButton : Component
{
    public Node? on, off;

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            UpdateButtons();
        }
    }

    public void Toggle() => IsOn = !IsOn;

    public void UpdateButtons()
    {
        on?.Active = IsOn;
        off?.Active = !IsOn;
    }
}
