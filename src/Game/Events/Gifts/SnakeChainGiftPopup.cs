/*
 * Decides whether a gift chain may open unasked, and opens it. TryPopup asks CanShowPopup, which
 * wants an open system, links left to take and an elapsed pause, in that order; on a yes ShowPopup
 * opens the panel. Each chain has a stored date of its own, the earliest moment of its next
 * unasked opening, so the chains pause independently. ShowPopup alone neither checks nor moves
 * that date.
 */
using Framework;

namespace Tovel.Game;

/// <summary>Opens an event's gift chain by itself, once in so many minutes.</summary>
public static class SnakeChainGiftPopup
{
    public static readonly DatePrefData normalSnakeChainPopupCd = new("LocalData.Activity.NormalChainCD");
    public static readonly DatePrefData tileSnakeChainPopupCd = new("LocalData.Activity.TileChainCD");
    public static readonly DatePrefData brix3dSnakeChainPopupCd = new("LocalData.Activity.BrixeChainCD");

    /// <summary>Shows the chain when it is due, and says whether it did.</summary>
    public static bool TryPopup(SnakeChainGiftType type, UISimpleCallBack? closed = null)
    {
        // IsLater is asked first because CanShowPopup is no mere question: its yes moves the
        // stored date, and a popup that then stayed shut would have used up its turn.
        bool due = !UIManager.IsLater(SnakeChainGiftPanel.ResPath) && CanShowPopup(type);
        if (due)
            ShowPopup(type, closed);
        return due;
    }

    /// <summary>A yes begins the next pause.</summary>
    public static bool CanShowPopup(SnakeChainGiftType type) =>
        MarketingActivityControl.IsSystemOpenAndLevelReady(GetMarketingSystem(type)) && SnakeChainGiftPanel.HasLinksLeft(type)
        && CheckCd(GetSnakeChainNextPopupTime(type), SnakeChainGiftPanel.GetSnakeChainGiftConfigs(type)[0].CD);

    /// <summary>
    /// Tests and sets in one call. With 30 minutes, a yes at 12:00 stores 12:30; at 12:29 the
    /// answer is no and the date stays, and at 12:30 exactly it is yes again.
    /// </summary>
    public static bool CheckCd(DatePrefData nextTime, int minutes)
    {
        if (DateMgr.Now < nextTime.Value)
            return false;
        nextTime.Value = DateMgr.Now.AddMinutes(minutes);
        return true;
    }

    public static MarketingRelativeSystem GetMarketingSystem(SnakeChainGiftType type) => type switch
    {
        SnakeChainGiftType.Normal => MarketingRelativeSystem.NormalChainGift,
        SnakeChainGiftType.Tile => MarketingRelativeSystem.TileChainGift,
        SnakeChainGiftType.Brix3d => MarketingRelativeSystem.Brix3dChainGift,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such chain."),
    };

    public static DatePrefData GetSnakeChainNextPopupTime(SnakeChainGiftType type) => type switch
    {
        SnakeChainGiftType.Normal => normalSnakeChainPopupCd,
        SnakeChainGiftType.Tile => tileSnakeChainPopupCd,
        SnakeChainGiftType.Brix3d => brix3dSnakeChainPopupCd,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such chain."),
    };

    public static void ShowPopup(SnakeChainGiftType type, UISimpleCallBack? closed = null) => UIManager.OpenUIAsync(
        SnakeChainGiftPanel.ResPath, OpenType.Stack, closed, null, null, type, SnakeChainGiftPanel.GetSnakeChainGiftConfigs(type));
}
