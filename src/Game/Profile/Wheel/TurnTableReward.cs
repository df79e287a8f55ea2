namespace Tovel.Game;

/// <summary>The prize wheel; only the first row counts.</summary>
public sealed class TurnTableReward : BaseSheet<TurnTableReward_Data>;

/// <summary>Spins of a period, slots ("item,count,sub-id", parted by "|") and their weights (parted by ",").</summary>
public sealed class TurnTableReward_Data : BaseExcelData
{
    public string Platform = "";
    public string Group = "";
    public string VersionName = "";
    public string LayerID = "";
    public int TurntableSwitch;
    public int StartLevel;
    public int ResetPeriod;
    public int FreeTimes;
    public int AdFreeTimes;
    public int PayMaxTimes;
    public int PayMultiple;
    public string PayProductID = "";
    public string Reward = "";
    public string NormalProbability = "";
    public string AdProbability = "";
    public string PayReward = "";
    public string PayProbability = "";
}
