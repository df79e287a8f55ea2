namespace Tovel.Game;

/// <summary>All that a developer can read, change and run while the game is played; each marked member is a line of the developer's page.</summary>
public sealed partial class SROptions
{
    public static SROptions Current { get; } = new();

    /// <summary>While above 0, the first ads are counted as if they paid this.</summary>
    public static float FakeECPM { get; set; } = -1;

    public static bool ForceUseInterInsteadOfReward { get; set; }

    /// <summary>Each question of the daily quiz shows its right answer.</summary>
    public static bool TriviaShowRightChoice { get; set; }
}
