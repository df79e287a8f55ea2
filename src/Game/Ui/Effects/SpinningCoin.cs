namespace Tovel.Game;

/// <summary>What flying coins share: they tumble about an axis of their own, drawn flat as a turn and a squeeze.</summary>
public abstract class SpinningCoin : Component
{
    private const float ThinnestEdge = 0.2f;

    protected static readonly Random Dice = new(Device.Seed);

    /// <summary>Degrees in a sixtieth of a second.</summary>
    public float rotAngle = 5;

    private Node? face;
    private Vector2 rotrandom;
    private float angle;

    /// <summary>Tumbles the first child of the visual, whose own scale belongs to the flight.</summary>
    protected void StartSpin(Node visual, bool fromAnySide)
    {
        face = visual.Children is [var first, ..] ? first : null;
        rotrandom = new Vector2(Between(-1, 1), Between(-1, 1));
        angle = fromAnySide ? Dice.Next(360) : 0;
    }

    protected void StopSpin()
    {
        face?.Turn = 0;
        face?.SetScale(1);
        face = null;
    }

    protected override void WhenStepped(float seconds)
    {
        if (face == null)
            return;
        angle += rotAngle * seconds * 60;
        face.Turn = angle * rotrandom.X;
        face.Scale = new Vector2(Math.Max(ThinnestEdge, Math.Abs(MathF.Cos(float.DegreesToRadians(angle * (1 + rotrandom.Y / 2))))), 1);
    }

    protected static float Between(float low, float high) => float.Lerp(low, high, Dice.NextSingle());
}
