namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class PassLevelActivitySystem : ISystem
{
    /// <summary>The event's record has come from the server.</summary>
    public void OnGotWebConfig()
    {
    }
}
