namespace Tovel.Game;

/// <summary>The running season of the pass.</summary>
public sealed class BattlePassConfig() : WebABConfig<BattlePassInitData>(ServerCode.BattlePass)
{
    public override void OnLoadComplete() => AppEngine.SSystemManager.GetSystem<BattlePassSystem>()?.OnConfigLoaded();
}

/// <summary>The season's head, and its steps by player layer.</summary>
public sealed class BattlePassInitData : WebConfigLayerData<BattlePass_configData>
{
    public InitData? init;
    public List<HistoryReward> rewardList = [];
}

/// <summary>The season; of type 1 it runs until showTime (Unix seconds), of type 2 it is over.</summary>
public sealed class InitData
{
    public int id;
    public int type;
    public int showTime;
}

/// <summary>What an earlier season gave.</summary>
public sealed class HistoryReward
{
    public int id;
    public long startTime;
    public string rewardId = "";

    public List<InventoryInfo> GetRewards() => BattlePassSystem.KindsOf(rewardId);
}

/// <summary>One layer's steps, and the product that opens its paid track.</summary>
public sealed class BattlePass_configData : BaseConfigLayerData
{
    public int shopId;
    public List<BPConfigData> list = [];

    public List<InventoryInfo> GetRewards() => BattlePassSystem.KindsOf(list.Select(step => step.rewardId));
}

/// <summary>A free (paid 0) or paid (1) step, or the repeating box; rewards are "item,sub-id,count", parted by ";".</summary>
public sealed class BPConfigData
{
    public string id = "";
    public int paid;
    public string versionName = "";
    public string layerID = "";
    public int trophy;
    public string rewardId = "";
    public int rewardLevel;
}
