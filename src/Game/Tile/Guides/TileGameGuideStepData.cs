namespace Tovel.Game;

/// <summary>A step of a tile guide: what it says, which spot it leaves clear, and what a tap there does.</summary>
public sealed record TileGameGuideStepData(string Message, Node MaskPositionTransform, Vector2 MaskSize, Action? OnClickMaskAction)
{
    /// <summary>The clear spot is a circle.</summary>
    public bool IsRound { get; init; }

    public bool IsNeedArrow { get; init; }

    /// <summary>A tap anywhere counts.</summary>
    public bool IsNeedBackgroundAction { get; init; }

    /// <summary>The darkness closes in on the spot when the step begins.</summary>
    public bool IsNeedAnimation { get; init; }
}
