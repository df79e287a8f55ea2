namespace Tovel.Game;

/// <summary>A day of an event's calendar, and how a missed one is made up.</summary>
[ListFile("anniversarysignrewardconfig.json", WithEvents = true)]
public class MarketingActivitiesSignRewardConfig : EventRewardRow
{
    public int ID;
    public string Des = "";
    public int ConfigID;
    public int Reward2ID;
    public int SubReward2ID;
    public int Reward2Count;
    public int Reward3ID;
    public int SubReward3ID;
    public int Reward3Count;
    public int MissedSigninType;
    public int MissedSigninCoinCount;
}

/// <summary>A day of an event's week.</summary>
[ListFile("marketingactivitiessign7dayrewardconfig.json", WithEvents = true)]
public sealed class MarketingActivitiesSign7DayRewardConfig : MarketingActivitiesSignRewardConfig;

/// <summary>The chest for so many signed days.</summary>
[ListFile("marketingactivitiessignprogressrewardconfig.json", WithEvents = true)]
public sealed class MarketingActivitiesSignProgressRewardConfig
{
    public int ID;
    public int Day;
    public int RewardID;
}
