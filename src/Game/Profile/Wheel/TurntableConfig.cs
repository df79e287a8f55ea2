namespace Tovel.Game;

/// <summary>The prize wheel by player layer.</summary>
public sealed class TurntableConfig() : WebABConfig<TurntableConfigData>(ServerCode.TurntableConfigNew);

/// <summary>The layers of the wheel.</summary>
public sealed class TurntableConfigData : WebConfigLayerData<TurntableConfigLayerData>;

/// <summary>One layer's wheel, named as in the wheel's sheet.</summary>
public sealed class TurntableConfigLayerData : BaseConfigLayerData
{
    public int turntableSwitch;
    public int startLevel;
    public int resetPeriod;
    public int freeTimes;
    public int adFreeTimes;
    public int payMaxTimes;
    public int payMultiple;
    public string payProductID = "";
    public string reward = "";
    public string normalProbability = "";
    public string adProbability = "";
    public string payReward = "";
    public string payProbability = "";
}
