namespace Zumbrile;

// Right and wrong answers, and the end of a level.
public static partial class GameMgr
{
    private const int WrongAnswersAllowed = 2;
    private const float VerdictSeconds = 1;

    private static Round OnBoard => new(currentGameMode, currentLevelWrapper, LogicProcessData);

    private static bool IsOnBoard => DataManager.ProcessData._GameMode == GameMode.Logic && UIManager.GetUI(GameLoadingWindow.Template) == null;

    public static void SaveGameData()
    {
        LogicProcessData.Save();
        Store.WriteSoon();
    }

    public static void OnCellInit(Cell cell) => LogicProcessData.Value.cellState.TryAdd(cell.position, true);

    /// <summary>Books a hint when it is paid, before it has reached its cell.</summary>
    public static void KeepHint(Cell cell)
    {
        LogicProcessData.Value.cellState[cell.position] = true;
        SaveGameData();
    }

    public static void OnCellChecked(Cell cell, bool right)
    {
        if (right)
        {
            // The player may have left the board by the time of the verdict.
            var round = OnBoard;
            LogicProcessData.Value.cellState[cell.position] = true;
            Clock.After(VerdictSeconds, () => GameWinCheck(round));
        }
        else
        {
            LogicProcessData.Value.wrongCount++;
            EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileWrongRefreshed);
            // Whoever has left by then is asked on coming back.
            Clock.After(VerdictSeconds, () =>
            {
                if (IsOnBoard)
                    GameFailedCheck();
            });
        }
        SaveGameData();
    }

    /// <summary>A level that was left won or lost ends as soon as it is opened again.</summary>
    public static void InitialCheck()
    {
        GameWinCheck();
        GameFailedCheck();
    }

    public static bool GameWin() => OnBoard.IsWon;

    public static void GameWinCheck() => GameWinCheck(OnBoard);

    public static void GameFailedCheck()
    {
        if (wrongCount > WrongAnswersAllowed)
            UIManager.OpenUIAsync("GameFailedPopup.prefab");
    }

    public static void FinishGame() => FinishGame(OnBoard);

    /// <summary>The player has given up: the level begins anew.</summary>
    public static void GameFailed()
    {
        LogicProcessData.Value = new();
        currentLevelWrapper?.processData = LogicProcessData.Value;
    }

    /// <summary>Costs a life, and leads home.</summary>
    public static void GiveUp()
    {
        lifeMgr.DecreaseLife();
        GameFailed();
        QuitGame();
        BQReport.LogicPuzzleLevelpass(5);
        ReportFunnel(3);
    }

    /// <summary>The player has paid to go on: by a video (1) or with coins (2).</summary>
    public static void RefreshWrongCount(int type)
    {
        LogicProcessData.Value.wrongCount = 0;
        EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileWrongRefreshed);
        SaveGameData();
        BQReport.LogicPuzzleLevelpass(6, type);
        ReportFunnel(5);
    }

    private static void GameWinCheck(Round round)
    {
        if (!round.IsWon)
            return;
        if (CelebrationSprintSystem.Running is { } sprint && sprint.IsOpen(isInResultPanel: false))
            sprint.OnWinGame(GameMode.Logic);
        FinishGame(round);
        UIManager.OpenUIAsync("GameCompletedPopup.prefab");
        Clock.After(VerdictSeconds, () => ZumbrileADMgr.CompleteLevelInterAD(() => { }));
    }

    private static void FinishGame(Round round)
    {
        cachedLevelWrapper = null;
        round.Progress.Value = new();
        if (round.Line == LogicGameMode.Normal)
            Player.LogicCurLevel.Value++;
        else if (round is { Line: LogicGameMode.Activity, Wrapper.levelId: { } level })
            SystemManager.ActivityLogicSystem.OnFinishGame(level);
        ZumbrileADMgr.LogicPuzzleIngameRewardCount.Value = ZumbrileADMgr.LogicPuzzleRetryCount.Value = 0;
        Store.Flush();

        BQReport.LogicPuzzleLevelpass(4, timeCost: (int)(ServerTime - enterTime).TotalSeconds, line: round.Line);
        ReportFunnel(4);
    }

    /// <summary>A level in play, with the line that it counts for.</summary>
    private sealed record Round(LogicGameMode Line, LevelWrapper? Wrapper, ObjectPrefData<LogicProcessData> Progress)
    {
        public bool IsWon => Progress.Value.cellState.Count >= Wrapper?.level?.entries.Count;
    }
}
