namespace Zumbrile;

/// <summary>The win of a logic page.</summary>
public sealed class GameCompletedPopup : UIWindowBase
{
    private const float ButtonsAfter = 1.5f;

    public Node quit = null!, revive = null!;
    public CelebrationSprintProgress? celebrationSprintProgress;
    public Animator wellDoneUI = null!;
    public Label topic = null!, solved = null!;

    public override void OnOpen()
    {
        PlaySound("Tile_Level_Succeed.ogg");
        base.OnOpen();
        var level = GameMgr.currentLevelWrapper?.level;
        topic.Text = level?.name;
        solved.Text = $"Logic page {level?.id} is full";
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
        if (GameMgr.CanPlay())
            GameMgr.EnterGame();
        else
            UIManager.OpenUIAsync("GameCantPlayPopup.prefab");
    }

    private void ShowButtons()
    {
        if (Gone)
            return;
        quit.Active = true;
        revive.Active = GameMgr.currentGameMode == LogicGameMode.Normal;
        if (Const.AutoPlay)
            GameMgr.EnterGame();
    }
}
