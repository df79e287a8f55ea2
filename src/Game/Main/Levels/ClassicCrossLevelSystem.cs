namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class ClassicCrossLevelSystem : ISystem
{
    public bool ClassicCrossEnable => false;
}
