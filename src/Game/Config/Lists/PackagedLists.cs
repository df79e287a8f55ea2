namespace Tovel.Game;

/// <summary>The JSON lists in assets/lists, each with the type of its rows.</summary>
public static class PackagedLists
{
    public const string UserGroups = "android_usergroupconfig_default.json";

    /// <summary>Loaded together when the seasonal events start.</summary>
    public static readonly (string File, Type Row)[] OfEvents =
    [
        ("anniversarysignrewardconfig.json", typeof(MarketingActivitiesSignRewardConfig)),
        ("android_marketingactivitieswordlevelrewardconfig_default.json", typeof(MarketingActivitiesWordLevelRewardConfig)),
        ("android_marketingactivitieschainedgiftpackconfig_default.json", typeof(CommonChainedGiftPackConfig)),
        ("android_marketingactivitiestilechainedgiftpackconfig_default.json", typeof(CommonTileChainedGiftPackConfig)),
        ("anniversarychainedgiftpackrewardconfig.json", typeof(CommonChainedGiftPackRewardConfig)),
        ("anniversarytilechainedgiftpackrewardconfig.json", typeof(CommonTileChainedGiftPackRewardConfig)),
        ("android_maxbuyvalueconfig_default.json", typeof(MaxBuyValueConfig)),
        ("android_logicpuzzleconfig_default.json", typeof(LevelUnlockConfig)),
        ("anniversarychainedgiftpackconfig.json", typeof(NormalThreeYearChainGiftConfig)),
        ("anniversarytilechainedgiftpackconfig.json", typeof(TileThreeYearChainGiftConfig)),
        ("celebrationsprintconfig.json", typeof(CelebrationSprintConfig)),
        ("treasurechestconfig.json", typeof(TreasureChestConfig)),
        ("marketingactivitiestaskconfig.json", typeof(SummerTaskRewardConfig)),
        ("marketingactivitiesexchangeconfig.json", typeof(SummerExchangeItemConfig)),
        ("marketingactivitiesshellpointpackconfig.json", typeof(SummerPackConfig)),
        ("marketingactivitieslogiclevelrewardconfig.json", typeof(MarketingActivitiesLogicLevelRewardConfig)),
        ("marketingactivitiessignprogressrewardconfig.json", typeof(MarketingActivitiesSignProgressRewardConfig)),
        ("marketingactivitiessign7dayrewardconfig.json", typeof(MarketingActivitiesSign7DayRewardConfig)),
    ];

    public static readonly (string File, Type Row)[] All =
    [
        .. OfEvents,
        (UserGroups, typeof(UserGroupConfig)),
        ("android_marketingactivitieseventcontrolconfig_default.json", typeof(SpringAwakeningConfig)),
        ("android_marketingactivitiestilelevelconfig_default.json", typeof(TileLevelConfig_Data)),
    ];
}
