namespace Tovel.Game;

/// <summary>Colours the label or panel of its node from top to bottom.</summary>
public class Gradient : Component
{
    public Colour topColor = Colour.White, bottomColor = Colour.Parse("#000000");

    protected override void WhenEnabled()
    {
        if (Node.Get<Label>() is { } label)
            (label.Colour, label.ColourBottom) = (topColor, bottomColor);
        if (Node.Get<Panel>() is { } panel)
            (panel.Fill, panel.FillBottom) = (topColor, bottomColor);
    }
}

/// <summary>The same, by its other name.</summary>
public sealed class NewGradient : Gradient;
