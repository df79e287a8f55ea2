/*
 * Offers the current normal page in one of two layouts, chosen by the first argument: large enter
 * with close, or small enter with skip. Playing and skipping are both remembered, and
 * GameMgr.CheckPopup reads those answers before it offers a page again. Opening may also bring up
 * the event's dialog, at most once a day.
 */
using Framework;

namespace Zumbrile;

/// <summary>Leads to the next logic page. When it opens by itself after a win (argument true) it can be skipped.</summary>
public sealed class GameEntryPopup : UIWindowBase
{
    public Node enter = null!, enterSmall = null!, skip = null!, closeBtn = null!;
    public Label enterButtonText = null!, enterSmallButtonText = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        // A level below 1 means that no page has been started; it must become 1 before the button
        // text reads it.
        if (Player.LogicCurLevel.Value < 1)
        {
            Player.LogicCurLevel.Value = 1;
            Player.LogicOpenMainLevel.Value = Player.ClassicLevel.Value;
        }
        enterButtonText.Text = enterSmallButtonText.Text = $"LEVEL {Player.LogicCurLevel.Value}";
        bool byItself = Arg(0, false);
        enter.Active = closeBtn.Active = !byItself;
        enterSmall.Active = skip.Active = byItself;
        if (CanShowActivityLogicLevelDialog())
        {
            DataMgr.localData.LastActivityLogicDialogShowTime.Value = DateMgr.UtcNow;
            UIManager.OpenUIAsync(ActivityLogicLevelDialog.Template);
        }
        GameMgr.ReportFunnel(1);
    }

    public void OnClickEnterGame()
    {
        if (!ResponseClick)
            return;
        // Booked before the lives are checked, so a player without a life still counts as willing
        // to play.
        Remember(true);
        if (GameMgr.lifeMgr.CurrentLives < 1)
            OnClickLifeBtn();
        else
            GameMgr.EnterGame();
    }

    public void OnClickSkip()
    {
        if (!ResponseClick)
            return;
        Remember(false);
        Close();
    }

    public void OnClickLifeBtn()
    {
        PlaySound("panel_close.wav");
        UIManager.OpenUIAsync("GetLifePopup.prefab");
    }

    /// <summary>
    /// Keeps the last answer and adds the new one: [true, false] and a skip give [false, false], on
    /// which CheckPopup makes no repeated offer.
    /// </summary>
    private static void Remember(bool plays) => GameMgr.ZumbrileLastTwoChoice.UpdateValue(choices => [.. choices.TakeLast(1), plays]);

    private static bool CanShowActivityLogicLevelDialog() => !UIManager.IsLater(ActivityLogicLevelDialog.Template)
        && MarketingActivityControl.IsSystemOpenAndLevelReady(MarketingRelativeSystem.Logic)
        && DateMgr.UtcNow - DataMgr.localData.LastActivityLogicDialogShowTime.Value >= TimeSpan.FromDays(1);
}
