/*
 * Opens the windows that give rewards, offers and sign-in gifts, from a single coin reward to a
 * list of six things. Some take their content as an argument; others read it from a config or a
 * system, which is therefore filled just before they open. The home screen stays underneath
 * throughout.
 */
using Scripts_Game.Managers;

namespace Tovel.Sheet;

/// <summary>The windows that hand something over, with few things and with many.</summary>
static class RewardTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(14);
        visit.Window("CommonRewardDialog", 3, new CommonRewardData { rewardList = [new(InventoryType.Coin, 30, null)], boxType = RewardBoxType.DailyWin });
        visit.Window("CommonRewardDialog", 9, new CommonRewardData
        {
            boxType = RewardBoxType.SignBox1,
            rewardList =
            [
                new(InventoryType.Coin, 125000, null), new(InventoryType.Hint1, 120, null), new(InventoryType.Hint2, 3, null),
                new(InventoryType.Hint3, 2, null), new(InventoryType.Hint4, 1, null), new(InventoryType.Bee, 15, null),
            ],
        });
        foreach (var (type, id) in new[] { (InventoryType.Pet, "1000003"), (InventoryType.Title, $"{Longest.Title}") })
            visit.Window("CommonSingleRewardDialog", 2, new CommSingleRewardData(RewardLocation.unknown, new(type, 1, id), null));
        // The welcome-back window gets just a number as its argument, so its gift has to be in the
        // web config first.
        WebConfigMgr.Get<NotifyWebConfig>().versionData!.data = new() { backGift1Reward = "10,1500|11,3|22,2" };
        visit.Window("GiftWelcomeBackDialog", 4, 1);
        var wheel = AppEngine.GetSystem<TurntableSystem>();
        // Start and end of a roll are called back to back, so the wheel's system has a finished
        // roll behind it when the window opens.
        wheel.OnRollStart();
        wheel.OnRollEnd();
        visit.Window("GoldenTurntableDialog");
        foreach (var (window, gifts) in new[] { ("ShopLimitBagOneDialog", new[] { 213 }), ("ShopLimitBagTwoDialog", [211, 212]) })
        {
            // Each round overwrites the same config: first with gift 213 for the window of one
            // bag, then with 211 and 212 for the window of two.
            BackendFiles.Write("config", "BusinessGift",
                new BusData { id = 5, level = 1, countdown = 7200, flashing = 60, giftList = [.. gifts.Select(gift => new BusShopItem { giftId = gift })] });
            // Asks for the config again after the file has changed; the run below gives the answer
            // time to arrive before the window opens.
            AppEngine.GetSystem<BusinessSystem>().GetBusinessConfig();
            visit.Do("run 1");
            visit.Window(window);
        }
        visit.Do("call sign-ins 2");
        visit.Window("SignPanel", 9);
    }
}
