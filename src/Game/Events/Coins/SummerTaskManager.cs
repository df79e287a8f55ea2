using Framework;

namespace Tovel.Game;

/// <summary>Keeps the coins of an event's tasks, and wipes them for a new event; the task list is closed.</summary>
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
