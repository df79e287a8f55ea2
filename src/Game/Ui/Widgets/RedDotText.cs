namespace Tovel.Game;

/// <summary>A badge that widens with its number.</summary>
public sealed class RedDotText : Component
{
    private const float Margin = 29;

    /// <summary>The first label below it, and its own node, unless the template names others.</summary>
    public Label? countText;
    public Node? content;

    private float? originalWidth;
    private string? fitted;

    public void SetText(string text)
    {
        (countText ??= Node.Below<Label>()).SetText(text);
        Fit();
    }

    protected override void WhenStepped(float seconds) => Fit();

    private void Fit()
    {
        if ((countText ??= Node.Below<Label>()) is not { } label || label.Text == fitted)
            return;
        fitted = label.Text;
        content ??= Node;
        originalWidth ??= content.Width;
        label.Wrap = false;
        content.Width = Math.Max(originalWidth.Value, label.PreferredSize.X + Margin);
    }
}
