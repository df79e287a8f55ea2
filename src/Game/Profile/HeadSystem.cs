namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class HeadSystem : ISystem
{
    public HeadConfig_Data? GetHead(string? id) =>
        PreLoadManager.GetPreLoadConfig<HeadConfig>("HeadConfig_config.asset")?.dataList.Find(row => row.ID == id);

    public HeadFrameConfig_Data? GetHeadFrame(string? id) =>
        PreLoadManager.GetPreLoadConfig<HeadFrameConfig>("HeadFrameConfig_config.asset")?.dataList.Find(row => row.ID == id);
}
