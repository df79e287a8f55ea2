namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class FastRacePlaySystem : ISystem
{
    public bool ShowFRWelcomePanel() => false;

    public void GetReward(Action<bool>? callback) => callback?.Invoke(false);

    public bool GameActivityIng() => false;

    public bool activityEnable => false;

    public void AddScore(int score) { }
}
