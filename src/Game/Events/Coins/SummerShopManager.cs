using Framework;

namespace TaskSystem;

/// <summary>What the player has bought for event coins; the shop itself is closed.</summary>
public static class SummerShopManager
{
    public static void OnNewActivityStart()
    {
        PrefUtil.SetString("Anniv5thShopPurchaseData", """{"records":[]}""");
        PrefUtil.SetString("Anniv5thShopStartTime", $"{DateMgr.Now.Ticks}");
    }
}
