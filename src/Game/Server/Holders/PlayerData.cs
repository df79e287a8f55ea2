namespace Tovel.Game;

/// <summary>Counters and flags of the player that stay on this device.</summary>
public sealed class PlayerData : IData
{
    /// <summary>The reward id of a chapter's chest that waits to be claimed.</summary>
    public readonly StringPrefData playerGetSubWorldReward = new("playerGetSubWorldReward", "");
    public bool claimPlayerGetSubWorldReward;

    /// <summary>The world that the home screen has last announced.</summary>
    public readonly IntPrefData CurClassicWorldID = new("CurClassicWorldID", 1);
    public readonly ObjectPrefData<KnowledgeCardData> KnowledgeCards = new("sync_data_cards", new KnowledgeCardData());
    public readonly BoolPrefData KeepNewFlyRule = new("olduser_upgrate_keep_new_fly", false);

    public readonly IntPrefData classicGameADCount = new("classicGameADCount", 0);
    public readonly IntPrefData crossGameADCount = new("crossGameADCount", 0);
    public readonly IntPrefData dailyGameADCount = new("dailyGameADCount", 0);
    public readonly IntPrefData ClassicDayWatchVideoCount = new("ClassicDayWatchVideoCount", 0);
    public readonly IntPrefData ClassicDayCloseVideoCount = new("ClassicDayCloseVideoCount", 0);
    public readonly IntPrefData EliteDayWatchVideoCount = new("EliteDayWatchVideoCount", 0);
    public readonly IntPrefData EliteDayCloseVideoCount = new("EliteDayCloseVideoCount", 0);
    public readonly IntPrefData TriviaPayCoinTimesOfDay = new("TriviaPayCoinTimesOfDay", 0);

    /// <summary>The level at which a rating was last asked for; the largest number once the player has rated.</summary>
    public readonly IntPrefData RatedLevel = new("RatedLevel", 0);
    public readonly BoolPrefData IsRecommend = new("IsRecommend", false);
    public readonly IntPrefData AutoRecommendIndex = new("AutoRecommendIndex", 0);
    public readonly DatePrefData AutoRecommendDate = new("AutoRecommendTimeStamp", DateTime.MinValue);

    public IntPrefData[] DayCounters =>
    [
        classicGameADCount, crossGameADCount, dailyGameADCount, ClassicDayWatchVideoCount, ClassicDayCloseVideoCount,
        EliteDayWatchVideoCount, EliteDayCloseVideoCount, TriviaPayCoinTimesOfDay,
    ];
}
