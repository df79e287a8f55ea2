namespace Tovel.Game;

/// <summary>An area that draws nothing, but takes touches.</summary>
public class EmptyImage : Component
{
    protected override void WhenEnabled() => Node.Blocks = true;

    protected override void WhenDisabled() => Node.Blocks = false;
}

/// <summary>The same, by its other name.</summary>
public sealed class NoDrawingRayCast : EmptyImage;
