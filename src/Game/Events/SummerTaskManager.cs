using Framework;

namespace Tovel.Game;

/// <summary>An event's task list, of which there are only the coins and the wipe for a new event so far.</summary>
public sealed class SummerTaskManager
{
    private const string CoinKey = "Summer2025.SummerCoin";

    public static int GetSummerCoin() => PrefUtil.GetInt(CoinKey, 0);

    public static void AddSummerCoin(int count) => PrefUtil.SetInt(CoinKey, GetSummerCoin() + count);

    public static void OnNewActivityStart()
    {
        PrefUtil.SetInt(CoinKey, 0);
        PrefUtil.SetString("SummerTaskSystemStartTime", $"{DateMgr.Now.Ticks}");
        PrefUtil.SetDate("SummerTask_DailyRefreshTime", DateTime.MinValue);
        PrefUtil.SetDate("SummerTask_WeeklyRefreshTime", DateTime.MinValue);
        PrefUtil.SetInt("SummerFinalRewardClaimed", 0);
        PrefUtil.DeleteKey("SummerTaskProgress");
    }
}
