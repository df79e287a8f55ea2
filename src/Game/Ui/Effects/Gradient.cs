namespace Tovel.Game;

/// <summary>Colours the label or panel of its node from top to bottom, or from right to left.</summary>
public class Gradient : Component
{
    public Colour topColor = Colour.White, bottomColor = Colour.Parse("#000000");
    public bool _Horizontal;

    protected override void WhenEnabled()
    {
        if (Node.Get<Label>() is { } label)
            (label.Colour, label.ColourBottom, label.Sideways) = (topColor, bottomColor, _Horizontal);
        if (Node.Get<Panel>() is { } panel)
            (panel.Fill, panel.FillBottom, panel.Sideways) = (topColor, bottomColor, _Horizontal);
    }
}

/// <summary>The same, by its other name.</summary>
public sealed class NewGradient : Gradient;
