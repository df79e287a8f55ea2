namespace Tovel.Game;

/// <summary>Runs the puzzle of the day's two topics.</summary>
public sealed class DailyGameManager : BoardGameManager<DailyLevelProgressData>
{
    private List<DailyQuestionEntity> level = [];

    /// <summary>What the win brought, granted together with the day's star.</summary>
    public WinPrize? Prize { get; private set; }

    protected override string ProgressKey => PrefKeys.DailyLevelProgress;

    private static DailySystem Daily => AppEngine.GetSystem<DailySystem>();

    /// <summary>The clues with which the board was built, however late it gets.</summary>
    public List<DailyQuestionEntity> GetLevel() => level;

    public override void Init()
    {
        level = Daily.GetDailyLevel();
        if (level.Count == 0)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            return;
        }

        TakeUpProgress(saved => saved.IsMatchCurLevel(level));
        GameTempData.levelID = Player.ClassicLevel.Value;
        gameMode = GameMode.DailyTheme;
        GetEntity<DailyTittleBar>()?.Show(Daily.GetTodayLevelCategory());
        base.Init();
    }

    public override string GetLevelSeq() => $"{Player.ClassicLevel.Value}";

    public override int MaxBeeCount() => Math.Clamp(level.Count * 4 / 10, 3, 6);

    public override void CheckAnswerTip() => GetEntity<BasePetWithVideo>()?.CheckByTime();

    /// <summary>The star and the prize come as the board's progress goes, so that no end of the game can fall between them.</summary>
    public override void EndGame()
    {
        Daily.TodayWin();
        Prize = DailyWinDialog.Grant(CellManager.ValidCellCount, RewardLocation.DailyWin);
        base.EndGame();
        Store.Flush();
    }
}
