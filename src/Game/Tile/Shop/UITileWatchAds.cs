/*
 * Offers a video in exchange for one prop and pays out only in the callback that reports it as
 * watched. IsOffered is the test for callers before they open the window.
 */
namespace Tovel.Game;

/// <summary>Offers one prop for a video. Its argument is the prop's type.</summary>
public sealed class UITileWatchAds : UIWindowBase
{
    private const AdManager.RewardVideoCallPlace Place = AdManager.RewardVideoCallPlace.TileLevelIngameItemRewardVideo;
    private const string VideoLocation = "reward_video";

    public Picture prop = null!;
    public Label words = null!;

    /// <summary>A video is there, and the level has not had its share of them.</summary>
    public static bool IsOffered => AdManager.TileLevelShowCount.Value < FireBaseSDK.GetConfig("IngameRewardVideo_TileHintCount").LongValue
        && AppEngine.SAdManager.CanShowRewardVideoOld(Place, true, VideoLocation);

    private InventoryType inventoryType => Arg(0, InventoryType.Tile_Undo);

    public override void OnOpen()
    {
        base.OnOpen();
        prop.Art = InventoryData.GetInventoryIconSync(inventoryType);
        // Without a config for the type the name stays blank, and the window still opens.
        words.Text = $"A short video brings you one {InventoryData.GetInventoryConfig(inventoryType)?.Name}";
    }

    public void Watch()
    {
        if (!ResponseClick)
            return;
        // Read before Close, so the later callback holds the type itself and needn't ask a closed
        // window for its argument.
        var won = inventoryType;
        Close();
        AppEngine.SAdManager.ShowRewardVideoOld(Place, watched =>
        {
            if (!watched)
                return;
            // Uses up the share that IsOffered checks: with a share of 3, counts 0 to 2 pass and 3
            // does not.
            AdManager.TileLevelShowCount.Value++;
            DataManager.Inventory.RewardInventory("", won, 1, RewardLocation.TileLevelIngameItemRewardVideo, InventoryTrigger.none);
            EventDispatcher.TriggerEvent(GlobalEvents.RewardDialogClamBtnClick);
        }, VideoLocation);
    }
}
