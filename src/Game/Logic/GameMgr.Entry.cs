using Zumbrile.Model;

namespace Zumbrile;

// The ways to the logic board and back. None of them may leave the player behind a curtain or a blocker.
public static partial class GameMgr
{
    private const string NoMoreLevels = "WorldComingSoon.prefab";
    private const int LastMainLevel = 13165;
    private const float CurtainSeconds = 0.2f;

    public static void EnterGame() => EnterNormalLine().Forget();

    /// <summary>Opens the page of that number at once.</summary>
    [DevCommand("logic")]
    public static void EnterGame(int level)
    {
        cachedLevelWrapper = null;
        LogicProcessData = normalProgress;
        LogicProcessData.Value = new();
        Player.LogicCurLevel.Value = level;
        Player.LogicCurOpenLevel.Value = Math.Max(level, Player.LogicCurOpenLevel.Value);
        EnterGame();
    }

    /// <summary>True when the level was found and the way to the board has begun; else the caller tells the player.</summary>
    public static async Task<bool> EnterActivityGame(int levelId)
    {
        Level? level = null;
        UIManager.BlockUI(true);
        try
        {
            level = await LevelMgr.LoadActivityLevel(ActivityLogicSystem.PageOf(levelId));
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        UIManager.BlockUI(false);
        if (level == null)
            return false;

        BehindCurtain(() =>
        {
            LogicProcessData = new(ActivityLogicSystem.ProgressKey(levelId), new());
            currentLevelWrapper = new LevelWrapper(LogicProcessData.Value, level, levelId);
            ShowBoard(LogicGameMode.Activity);
        });
        return true;
    }

    public static async Task LoadCurrentLevel()
    {
        var wrapper = cachedLevelWrapper ?? new LevelWrapper(normalProgress.Value, await LevelMgr.LoadLevel(currentLevel));

        // Also for a cached level: an event level may have been on the board since.
        LogicProcessData = normalProgress;
        currentLevelWrapper = cachedLevelWrapper = wrapper;
    }

    public static async Task<bool> CheckCanNotEnter()
    {
        await LoadCurrentLevel();
        return currentLevelWrapper?.level == null;
    }

    public static void QuitGame()
    {
        if (DataManager.ProcessData._GameMode == 0)
        {
            UIManager.CloseAll();
            return;
        }
        BehindCurtain(() =>
        {
            bool fromEvent = currentGameMode == LogicGameMode.Activity;
            ShowHome(fromEvent ? () => UIManager.OpenUIAsync(ActivityLogicLevelDialog.Template) : null);
        });
    }

    /// <summary>To the next level of the main line, or where there is none or it can't be loaded, home with a word of why.</summary>
    public static void PlayMainLine()
    {
        if (MainLevel > LastMainLevel)
            BehindCurtain(() => ShowHome(() => UIManager.OpenUIAsync(NoMoreLevels)));
        else
            BehindCurtain(() => Levels.LoadClassicLevel(MainLevel, loaded =>
            {
                if (loaded)
                    ShowMainBoard();
                else
                    ShowHome(ShowLoadFailure);
            }));
    }

    private static async Task EnterNormalLine()
    {
        BQReport.LogicPuzzleLevelpass(1);
        ReportFunnel(2);
        if (!await CheckCanNotEnter())
        {
            BehindCurtain(() => ShowNormalBoard().Forget());
            return;
        }
        UIManager.OpenUIAsync(NoMoreLevels, OpenType.Replace, _ =>
        {
            UIManager.CloseUIByName("GameEntryPopup.prefab");
            // The last page has been won, and nothing is left to do on it.
            if (DataManager.ProcessData._GameMode == GameMode.Logic)
                QuitGame();
        });
    }

    // A newer version of the level may have arrived while the curtain fell.
    private static async Task ShowNormalBoard()
    {
        try
        {
            await LoadCurrentLevel();
        }
        finally
        {
            ShowBoard(LogicGameMode.Normal);
        }
    }

    private static void ShowBoard(LogicGameMode line)
    {
        currentGameMode = line;
        DataManager.ProcessData._GameMode = GameMode.Logic;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game, shown =>
        {
            if (shown)
                LiftCurtain(null);
            else
                Stage.Post(() => ShowHome(ShowLoadFailure));
        });
    }

    private static void ShowMainBoard()
    {
        LeaveLine(GameMode.Classic);
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ => LiftCurtain(() => GameAnalyze.ClickLevel(1, 2)));
    }

    private static void LeaveLine(GameMode next)
    {
        DataManager.ProcessData._GameMode = next;
        cachedLevelWrapper = null;
        currentGameMode = LogicGameMode.None;
    }

    private static void ShowHome(Action? then)
    {
        LeaveLine(0);
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home, _ => LiftCurtain(then));
    }

    private static void BehindCurtain(Action change)
    {
        UIManager.CloseAll();
        UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (_, _) => change());
    }

    private static void LiftCurtain(Action? then) => Tovel.Game.Timer.Schedule(AppThreadController.instance, CurtainSeconds, () =>
    {
        UIManager.CloseUIByName(GameLoadingWindow.Template);
        then?.Invoke();
    });

    private static void ShowLoadFailure() => UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
}
