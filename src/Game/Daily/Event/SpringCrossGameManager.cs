namespace Tovel.Game;

/// <summary>Runs a crossword of the seasonal event.</summary>
public sealed class SpringCrossGameManager : CrosswordGameManager
{
    private ClassicCrossLevel? _levelEntity;
    private string progressKey = "";

    /// <summary>What the win brought, granted together with the event's item.</summary>
    public WinPrize? Prize { get; private set; }

    public string levelId { get; private set; } = "";

    protected override string ProgressKey => progressKey;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    public override void Init()
    {
        levelId = DataManager.ProcessData.levelId ?? "";
        _levelEntity = Events.GetLevel(levelId);
        if (_levelEntity == null)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
            return;
        }

        progressKey = Events.GetSpringGameRecordKey(levelId);
        TakeUpProgress(_levelEntity.ID);
        GameTempData = new ClassicCrossGameCollectData { levelID = _levelEntity.ID, levelSeq = levelId };
        gameMode = GameMode.Activity;
        GetEntity<SpringCrossTittleBar>()?.Show(int.Parse(levelId) - ChristmasSystem.LevelIdPrefix(Events.CurLevelModeType));
        base.Init();
    }

    public override ClassicCrossLevel? GetLevel() => _levelEntity;

    public override string GetLevelSeq() => levelId;

    public override string GetLevelID() => levelId;

    public override int MaxBeeCount() => 2;

    public override void CheckAnswerTip() => GetEntity<BasePetWithVideo>()?.CheckByTime();

    /// <summary>The level, its item and the prize count as the board's progress goes, so that no end of the game can fall between them.</summary>
    public override void EndGame()
    {
        int level = int.Parse(levelId);
        if (!Events.GetCommonLevelStatus(level))
        {
            Events.SetCommonLevelStatusDic(level, true);
            Events.AddChristmasCollectionItem(level, 1, Events.CurLevelModeType);
            Prize = WinPrize.Grant(WinType.Summer, CellManager.ValidCellCount);
        }
        base.EndGame();
        Store.Flush();
    }
}
