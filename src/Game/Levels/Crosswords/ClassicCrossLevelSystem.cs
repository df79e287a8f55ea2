namespace Scripts_Game.Managers;

/// <summary>The main line as crosswords. It is switched off and has no worlds, so it knows no level.</summary>
public sealed class ClassicCrossLevelSystem : ISystem
{
    public bool ClassicCrossEnable => false;

    public void LoadLevel(int levelIndex, Action<bool>? callback) => callback?.Invoke(false);

    public ClassicCrossLevel? GetLevel(int levelIndex) => null;

    public ClassicSubWorldEntity? GetSubWorld(int levelIndex) => null;

    public ClassicPackage? GetPackage(int levelIndex) => null;

    public List<LocalKnowledgeCard> GetOwnCards() => [];
}
