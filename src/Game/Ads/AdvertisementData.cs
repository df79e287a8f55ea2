namespace Tovel.Game;

/// <summary>The counts and dates of ads that outlast a restart.</summary>
public sealed class AdvertisementData : IData
{
    public readonly DatePrefData dailyWatchINDate = new("dailyInStamp");
    public readonly DatePrefData flashWatchINDate = new("flashInStamp");
    public readonly DatePrefData mainlineWatchINDate = new("mainlineInStamp");

    /// <summary>The first level of the day that may end with an interstitial.</summary>
    public readonly IntPrefData mainlineFirstLevelofDay = new("mainlineFirstLineOfDay", -1);

    public DatePrefData DayDataStartDate { get; } = new("ad_day_data_date");
    public IntPrefData InterstitialTotalShowTimes { get; } = new("ad_inter_display_count");
    public IntPrefData InterstitialShowTimesOfDay { get; } = new("ad_inter_day_display_count");
    public IntPrefData VideoTotalShowTimes { get; } = new("reward_video_total_showtimes");
    public IntPrefData VideoTotalShowFailTimes { get; } = new("reward_video_show_fail_count");
}
