/*
 * Opens the map for the line being played and answers its buttons. OnOpen shows the map first,
 * then offers at most one more window: the gift popup or, if that doesn't come, the event's map.
 * The line lives in the static TileGameManager.TileMode, which the event's map changes when it
 * opens over this one, so each window remembers its own and restores it on coming back to the top.
 */
using Framework;

namespace Tovel.Game;

/// <summary>The map of a line of tile levels. Opened with <see cref="TileGameStartParams"/>.</summary>
public sealed partial class UITileGameStart : UIWindowBase
{
    private static readonly DatePrefData LastActivityTileDialogShowTime = new("LocalData.LastActivityTileDialogShowTime");

    public Label startText = null!;
    public Node startBtn = null!;
    public Node SkinUI = null!;

    /// <summary>In the event's line: the time left.</summary>
    public CountDownTimer? countdown;

    /// <summary>
    /// Read when the window is made, so the mode must be set before the map is opened, as
    /// TileEntry.Open does.
    /// </summary>
    private readonly TileGameMode line = TileGameManager.TileMode;

    public override bool IsShowBanner => false;

    private static bool IsEvent => TileGameManager.TileMode == TileGameMode.Activity;

    /// <summary>Once a day the event's map opens over the usual one.</summary>
    private static bool CanShowActivityTileDialog => !IsEvent
        && MarketingActivityControl.IsSystemOpenAndLevelReady(MarketingRelativeSystem.Tile)
        && DateMgr.UtcNow - LastActivityTileDialogShowTime.Value >= TimeSpan.FromDays(1);

    public override void OnOpen()
    {
        base.OnOpen();
        // Opened without params, the map counts as opened normally.
        var reason = Arg<TileGameStartParams>(0)?.OpenReason ?? OpenReason.Normal;
        ShowMap(reason);
        if (TileGameManager.AllLevelFinished)
            startText.Text = "Finished";
        TileGameManager.EnterTileUI?.Invoke();
        // One window at a time: the other comes with the next visit.
        if (!SnakeChainGiftPopup.TryPopup(SnakeChainGiftType.Tile) && CanShowActivityTileDialog)
            OfferEvent();
        if (IsEvent)
        {
            countdown?.SetTimer(MarketingActivityControl.EndTimeStamp, "{0}", ClickClose);
            AOEReport.SeasonTileLevelPass(TileGameManager.CurLevel, 1);
        }
    }

    /// <summary>The event's map may have lain over this one.</summary>
    public override void OnRecoveryTop()
    {
        base.OnRecoveryTop();
        // Put back before Settle, so that the map is refreshed under its own line.
        TileGameManager.TileMode = line;
        Settle();
    }

    public void ClickStart()
    {
        if (!ResponseClick)
            return;
        PlaySound("Tile_Click.ogg");
        TileGameManager.EnterLevel();
    }

    public void ClickRules() => UIManager.OpenUIAsync("UITileRules.prefab", OpenType.Over);

    public void ClickSkins() => SkinUI.Active = true;

    public void ClickClose()
    {
        if (!ResponseClick)
            return;
        PlaySound("Tile_Click.ogg");
        Close();
        // Worked out before the mode is reset below, because IsEvent reads it. With the usual map
        // still underneath, closing the event's map must not lead home.
        bool overUsualMap = IsEvent && UIManager.GetUI(TileEntry.Window) != null;
        if (AppEngine.currentGameScene == GameScene.TileGame && !overUsualMap)
            TileEntry.GoHome();
        TileGameManager.TileMode = TileGameMode.Normal;
    }

    public override void CloseByBackPress()
    {
        if (SkinUI.Active)
            SkinUI.Active = false;
        else
            ClickClose();
    }

    private static void OfferEvent()
    {
        // The next offer comes 24 hours after this moment at the earliest, not at the change of
        // date.
        LastActivityTileDialogShowTime.Value = DateMgr.UtcNow;
        TileEntry.Open(TileGameMode.Activity);
    }
}
