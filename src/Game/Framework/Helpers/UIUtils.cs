namespace Tovel.Game;

/// <summary>Cuts a text to fit its box.</summary>
public static class UIUtils
{
    public static void SetTextWithEllipsis(Label textComponent, string value)
    {
        var fitting = textComponent.FittingLength(value);
        textComponent.Text = value.Length > 3 && fitting < value.Length ? value[..Math.Max(1, fitting - 3)] + "…" : value;
    }
}
