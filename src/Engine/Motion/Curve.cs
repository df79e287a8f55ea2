namespace Tovel.Engine;

/// <summary>How a motion spends its time.</summary>
public enum Curve
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuint, OutQuint, InOutQuint,
    InSine, OutSine, InOutSine,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    OutBounce, OutElastic,
}

/// <summary>The formula of each curve.</summary>
public static class Curves
{
    /// <summary>How much of the way is done after this share of the time.</summary>
    public static float At(this Curve curve, float t)
    {
        if (t <= 0 || t >= 1 || curve == Curve.Linear) return Math.Clamp(t, 0, 1);
        if (curve == Curve.OutBounce) return Bounce(t);
        if (curve == Curve.OutElastic) return 1 - MathF.Pow(2, -10 * t) * MathF.Cos(t * MathF.Tau / 0.3f);

        // The others come in threes: a way in, its mirror image, and both in a row.
        var (family, form) = Math.DivRem((int)curve - 1, 3);
        return form switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    static float In(int family, float t) => family switch
    {
        0 => t * t,
        1 => t * t * t,
        2 => t * t * t * t * t,
        3 => 1 - MathF.Cos(t * MathF.PI / 2),
        4 => 1 - MathF.Sqrt(1 - t * t),
        _ => t * t * (2.7f * t - 1.7f),
    };

    static float Bounce(float t) => 1 - MathF.Abs(MathF.Cos(t * t * 3.5f * MathF.PI)) * (1 - t) * (1 - t);
}
