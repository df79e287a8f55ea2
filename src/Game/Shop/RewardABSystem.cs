namespace Tovel.Game;

/// <summary>Names the tables of rewards and of prices; every player is in group A.</summary>
public sealed class RewardABSystem : ISystem
{
    private RewardAB? _rewardAb;

    public PropertyAB? _propertyConfig => field ??= Catalog.Load<PropertyAB>("PropertyAB_Android_Prop_A.asset");

    public RewardAB? GetRewardInfoTable() => _rewardAb ??= Catalog.Load<RewardAB>("RewardAB_Android_IOS_Others_A.asset");

    public string GetUserRewardAB(bool logBQ) => "A";

    public string GetABReportStr() => "V20210110";
}
