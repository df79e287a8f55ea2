namespace Tovel.Game;

/// <summary>The coins of the seasonal event.</summary>
public sealed class SummerTaskManager
{
    private const string CoinKey = "Summer2025.SummerCoin";

    public static int GetSummerCoin() => PrefUtil.GetInt(CoinKey, 0);

    public static void AddSummerCoin(int count) => PrefUtil.SetInt(CoinKey, GetSummerCoin() + count);
}
