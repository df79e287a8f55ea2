/*
 * Walks one continuous route from home through the wall of offers to a board, a video and the win
 * window. Each step acts on the screen that the last one left, so the steps can't be reordered
 * freely. The remote values are published first, before the screens that are pictured.
 */
namespace Tovel.Sheet;

/// <summary>The screens that make room for a banner, and the offers of videos.</summary>
static class AdTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(45);
        visit.Do("service ads fill", "run 40", "call publish IngameRewardVideo_WatchMore_IsOpen true");
        visit.Do("call publish IngameRewardVideo_WatchMore_Count 1", "call publish IngameRewardVideo_SkipPopUp_IsOpen true");
        visit.Do("call publish EcpmIncentiveConfig {}", "run 2");
        visit.Picture("home with a banner");
        visit.Do("call offerwall", "wait PlaceholderOfferwall 10");
        visit.Picture("wall of offers", 1);
        visit.Do("key Escape", "run 1");
        visit.GoToBoard(45);
        visit.Game.Wait("ClassicPreVideoDialog.prefab", 20);
        visit.Picture("offer before a hard level");
        visit.Do("tap closeBtn", "wait ADHint 120");
        visit.Picture("board with a banner");
        visit.Do("tap ADHint");
        visit.Picture("the pet's offer");
        visit.Do("tap Btn_Watch");
        visit.Picture("video", 2);
        visit.Do("wait PlaceholderAd/Btn_Continue", "tap PlaceholderAd/Btn_Continue");
        visit.Picture("one more video", 2);
        visit.Do("tap Btn_Confirm", "run 4");
        // Without a number this asks for 1000 rows, which solves the level to its end; the win
        // window comes later and is awaited separately.
        visit.Game.Solve();
        visit.Game.Until(() => Stage.Find<WinWindow>() is not null, 30, "the win window");
        visit.Picture("win with a video", 4);
        visit.Window("ClassicPreVideoDialog_Paied", 1.2, new InventoryInfo(InventoryType.Bee, 3, null), AdManager.RewardVideoCallPlace.None);
    }
}
