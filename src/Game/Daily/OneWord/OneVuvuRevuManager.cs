namespace Tovel.Game;

/// <summary>Runs the board of one word. That word stays, however late it gets; the next one comes when it is solved.</summary>
public sealed class OneVuvuRevuManager : BoardGameManager<OneWordLevelProgressData>
{
    private OneWordLevel? level;

    public OneWordCellManager Board => (OneWordCellManager)CellManager;

    protected override string ProgressKey => PrefKeys.OneWordLevelProgress;

    private static DailyOneWordSystem OneWord => AppEngine.GetSystem<DailyOneWordSystem>();

    /// <summary>Builds the board behind the curtain, with the word that is due.</summary>
    public static void Enter() => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (curtain, _) =>
    {
        DataManager.ProcessData._GameMode = GameMode.OneWord;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ => TimersManager.SetTimer(0.2f, () => UIManager.CloseUIWindow(curtain)));
    });

    public override void Init()
    {
        level = OneWord.GetCurrentGameLevel();
        if (level == null)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
            return;
        }
        TakeUpProgress(_ => true);
        ProgressData!.CheckLevel(level.QuestionId);
        GameTempData = new OneVuvuRevuCollectData();
        gameMode = GameMode.OneWord;
        base.Init();
    }

    public OneWordLevel GetLevel() => level!;

    public override string GetLevelSeq() => $"{level?.Order}";

    public override string GetLevelID() => level?.QuestionId ?? "";

    public override void ShowGameADVideo()
    {
        if (!OneWord.IsAllCompleted)
            AppEngine.SAdManager.ShowInterstitialByCondition(AdManager.InterstitialCallPlace.OneWordEnter, null, "interstitial");
    }

    /// <summary>The prize comes as the board's progress goes, so that no end of the game can fall between them.</summary>
    public override void EndGame()
    {
        OneWordRewardDialog.Grant(Board.LevelReward(), level!.Answer.Length);
        base.EndGame();
        Store.Flush();
    }
}
