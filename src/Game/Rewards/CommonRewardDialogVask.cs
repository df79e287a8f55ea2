/*
 * Wraps a list of items in a CommonRewardData and opens CommonRewardDialog with it. One overload
 * converts ItemData, the other takes a finished list and lets the caller choose how the window
 * opens.
 */
using Framework;

namespace Tovel.Game;

/// <summary>Opens the reward window for the features of events.</summary>
public static class CommonRewardDialogVask
{
    public static void Show(List<ItemData> items, string? title, RewardLocation location, bool isRewarded) =>
        UIManager.OpenUIAsync(CommonRewardDialog.Template, null, new CommonRewardData
        {
            rewardList = [.. items.Select(item => new InventoryInfo(item.itemType, item.num, item.subId.ToString()))],
            Tittle = title,
            RewardSource = location,
            rewarded = isRewarded,
        });

    /// <summary>
    /// Passing isRewarded as true promises that the items are granted already; the window then
    /// skips its own grant.
    /// </summary>
    public static void Show(List<InventoryInfo> items, string? title, RewardLocation location, OpenType type, bool isRewarded = false) =>
        UIManager.OpenUIAsync(CommonRewardDialog.Template, type, null,
            new CommonRewardData { rewardList = items, Tittle = title, RewardSource = location, rewarded = isRewarded });
}
