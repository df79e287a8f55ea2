namespace Tovel.Game;

/// <summary>Runs the crossword of one day. The day stays the one that was chosen, however late it gets.</summary>
public sealed class DailyCrossGameManager : CrosswordGameManager
{
    private ClassicCrossLevel? _levelEntity;
    private string progressKey = "";

    /// <summary>The day as "yyyyMMdd".</summary>
    public string Day { get; private set; } = "";

    /// <summary>What the win brought, granted together with the day's star.</summary>
    public WinPrize? Prize { get; private set; }

    public override string DailyCategory => string.Concat(AppEngine.GetSystem<DailySystem>().GetTodayLevelCategory());

    protected override string ProgressKey => progressKey;

    public override void Init()
    {
        var calendar = AppEngine.GetSystem<NewDailySystem>();
        Day = DataManager.ProcessData.newDailyData ?? "";
        _levelEntity = calendar.GetLevel(Day);
        if (_levelEntity == null)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
            return;
        }

        progressKey = calendar.GetDailyGameRecordKey(Day);
        TakeUpProgress(_levelEntity.ID);
        GameTempData = new ClassicCrossGameCollectData { levelID = _levelEntity.ID, levelSeq = Day, isPay = calendar.isPay ? "1" : "0" };
        gameMode = GameMode.DailyCross;
        GetEntity<DailyCrossTittleBar>()?.Show(Day, IsThemeLevel ? _levelEntity.Theme : null);
        base.Init();
    }

    public override ClassicCrossLevel? GetLevel() => _levelEntity;

    public override string GetLevelSeq() => Day;

    public override string GetLevelID() => _levelEntity?.ID.ToString() ?? Day;

    public override int MaxBeeCount() => 2;

    public override void CheckAnswerTip() => GetEntity<BasePetWithVideo>()?.CheckByTime();

    /// <summary>The star and the prize come as the board's progress goes, so that no end of the game can fall between them.</summary>
    public override void EndGame()
    {
        var calendar = Player.NewDailyData.Value;
        if (calendar.GetDayState(Day) != DayItemState.Complete)
        {
            calendar.MonthStarsAdd(Day[..6], 1);
            calendar.SetDayState(Day, DayItemState.Complete);
            Prize = WinPrize.Grant(WinType.DailyTheme, CellManager.ValidCellCount);
        }
        base.EndGame();
        Store.Flush();
    }
}
