namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class CupWeeklyPlaySystem : ISystem
{
    public void AddScore(int number)
    {
    }

    public bool showRewardDialog { get; set; }
}
