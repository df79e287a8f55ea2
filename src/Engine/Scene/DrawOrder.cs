namespace Tovel.Engine;

/// <summary>The layers of the picture, back to front.</summary>
public enum DrawLayer { BG, Default, UI, UI2, Toast }

/// <summary>A subtree's own place in drawing and in the hit test; equal places keep the order of the tree.</summary>
public readonly record struct DrawOrder(DrawLayer Layer, int Number)
{
    internal long Rank => ((long)Layer << 32) + Number;
}
