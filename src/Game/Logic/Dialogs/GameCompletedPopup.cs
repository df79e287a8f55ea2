/*
 * Celebrates a page that GameMgr has already booked as finished, so the next page is current by
 * the time a button is pressed. OnOpen hides both buttons, and a clock brings them in through
 * ShowButtons. Going on then splits: event pages load their next level, normal pages start only if
 * CanPlay allows.
 */
namespace Zumbrile;

/// <summary>The win of a logic page.</summary>
public sealed class GameCompletedPopup : UIWindowBase
{
    private const float ButtonsAfter = 1.5f;

    public Node quit = null!, revive = null!;
    public CelebrationSprintProgress? celebrationSprintProgress;
    public Animator wellDoneUI = null!;
    public Label topic = null!, solved = null!;

    private static bool IsEvent => GameMgr.currentGameMode == LogicGameMode.Activity;

    private static ActivityLogicSystem Event => SystemManager.ActivityLogicSystem;

    /// <summary>
    /// Asked anew at each use, so the button's check and the later click both see the state of that
    /// moment.
    /// </summary>
    private static int NextEventLevel => Event.GetFirstUnCompletedLevelId(Event.CurLevelModeType);

    public override void OnOpen()
    {
        PlaySound("Tile_Level_Succeed.ogg");
        base.OnOpen();
        topic.Text = GameMgr.currentLevelWrapper?.level?.name;
        // Event ids carry a prefix for their mode: with prefix P, id P + 7 reads as page 7. Normal
        // ids stay as they are.
        solved.Text = $"Logic page {GameMgr.LoadedLevelId - (IsEvent ? ActivityLogicSystem.LevelIdPrefix(Event.CurLevelModeType) : 0)} is full";
        quit.Active = revive.Active = false;
        wellDoneUI.Play("WellDoneUI_A_on");
        celebrationSprintProgress?.ShowWin(mainLevel: false);
        EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskSystem.Task.TaskType.Logic, 1);
        TaskSystem.SummerCoinSideBar.Show(Node, 1);
        Clock.After(ButtonsAfter, ShowButtons);
    }

    /// <summary>The solved page has nothing left to do.</summary>
    public override void CloseByBackPress() => OnMainMenuClicked();

    public void OnMainMenuClicked()
    {
        if (ResponseClick)
            GameMgr.QuitGame();
    }

    public void OnContinueClicked()
    {
        if (!ResponseClick)
            return;
        if (IsEvent)
            PlayNextOfEvent().Forget();
        else if (GameMgr.CanPlay())
            GameMgr.EnterGame();
        else
            UIManager.OpenUIAsync("GameCantPlayPopup.prefab");
    }

    private static async Task PlayNextOfEvent()
    {
        if (!await GameMgr.EnterActivityGame(NextEventLevel))
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
    }

    private void ShowButtons()
    {
        // The window may have been closed while the clock ran.
        if (Gone)
            return;
        quit.Active = true;
        // A normal page offers to go on even when the next is locked, as the click then opens
        // GameCantPlayPopup.
        revive.Active = !IsEvent || (NextEventLevel > 0 && MarketingActivityControl.IsOpen());
        if (Const.AutoPlay)
            GameMgr.EnterGame();
    }
}
