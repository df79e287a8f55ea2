namespace Tovel.Game;

/// <summary>The developer's two options for the ads.</summary>
public static class SROptions
{
    /// <summary>While above 0, the first ads are counted as if they paid this.</summary>
    public static float FakeECPM { get; set; } = -1;

    public static bool ForceUseInterInsteadOfReward { get; set; }
}
