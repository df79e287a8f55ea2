namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class GameSkinSystem : ISystem
{
    public GameSkinConfig_Data CurSkin => PreLoadManager.GetPreLoadConfig<GameSkinConfig>("GameSkinConfig_config.asset")!.dataList[0];
}
