/*
 * Shows the welcome-back gift that Process.BackGiftBox holds ready. CheckCondition takes the
 * number and clears it, Run opens the window for it, and Opened completes the state as soon as the
 * window is up, without waiting for it to close.
 */
using Framework;

namespace Tovel.Game;

/// <summary>Welcomes a player back who has been away for days.</summary>
public sealed class HomeBackGiftState : HomeState
{
    private const string Gift = "GiftWelcomeBackDialog.prefab";

    private GiftType _giftType;

    public enum GiftType
    {
        none = 0,
        back1 = 1,
        back2 = 2,
    }

    public override bool CheckCondition()
    {
        // These returns come before the box is cleared, so the gift stays for a later check.
        if (Const.AutoPlay || !CanOpen(Gift) || WebConfigMgr.Get<NotifyWebConfig>().data?.backGiftSwitch != 1)
            return false;
        // Numbers other than 1 and 2 become none; a 3 shows nothing and is cleared as well.
        _giftType = Process.BackGiftBox is 1 or 2 ? (GiftType)Process.BackGiftBox : GiftType.none;
        Process.BackGiftBox = 0;
        return _giftType != GiftType.none;
    }

    protected override void Run() =>
        UIManager.OpenUIAsync(Gift, OpenType.Stack, null, _ => Opened(), null, _giftType == GiftType.back1 ? 1 : 2);

    private void Opened()
    {
        GameAnalyze.LogChanceType("gift", 1, "1", "welcomebackset", "Home");
        _giftType = GiftType.none;
        OnCompleted();
    }
}
