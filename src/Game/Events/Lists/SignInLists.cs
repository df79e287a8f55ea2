namespace Tovel.Game;

/// <summary>A day of an event's calendar, and how a missed one is made up.</summary>
[ListFile("anniversarysignrewardconfig.json", WithEvents = true)]
public class MarketingActivitiesSignRewardConfig : EventGiftRow
{
    public int ID;
    public string Des = "";
    public int ConfigID;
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
