namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class BattlePassSystem : ISystem
{
    public List<BPConfigData> freeReward = [], payReward = [];
    public string getHeadFrame = "";

    /// <summary>The season's record has been loaded.</summary>
    public void OnConfigLoaded()
    {
    }

    public int GetCurrentStage(int trophy = 0) => -1;

    public int GetHadGotFreeRewardCount() => 0;

    public BattlePassConfig? config => WebConfigMgr.Get<BattlePassConfig>();

    public bool isInit => false;

    public BPConfigData? infiniteBox => null;

    public void InitData() { }

    public bool UnlockLevel() => false;

    public bool Bp_WhetherOpen() => false;

    public bool IsOutofDeadine() => false;

    public int GetCurTarget(int cup) => 0;

    public int GetLastTarget(int cup) => 0;

    public int GetMaxTarget() => 0;

    public void ShowGetPayRewardDialog() { }

    public string GetCurrentStageInBQ() => "";
}
