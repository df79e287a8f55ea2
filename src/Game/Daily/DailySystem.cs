namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class DailySystem : ISystem
{
    public void CheckDailyInfo() { }

    public List<string> GetTodayLevelCategory() => [];

    public void PlayDailyGame() { }
}
