using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Runs one crossword of the main line.</summary>
public sealed class ClassicCrossGameManager : CrosswordGameManager
{
    private const int PictureLevel = 3, LinkLevel = 5;

    private ClassicCrossLevel? _levelEntity;

    /// <summary>What the win has brought.</summary>
    public WinPrize? Prize { get; private set; }

    protected override string ProgressKey => "ClassicCrossLevelProgress";

    public override void Init()
    {
        DataManager.ProcessData.showGuidePicWord = DataManager.ProcessData.showGuideLinkQues = false;
        _levelEntity = AppEngine.GetSystem<ClassicCrossLevelSystem>().GetLevel(Player.ClassicLevel.Value);
        if (_levelEntity == null)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            return;
        }
        TakeUpProgress(_levelEntity.ID);
        GameTempData = new ClassicCrossGameCollectData { levelID = _levelEntity.ID, levelSeq = GetLevelSeq() };
        gameMode = GameMode.Classic;
        base.Init();
    }

    public override ClassicCrossLevel? GetLevel() => _levelEntity;

    public override string GetLevelSeq() => $"{Player.ClassicLevel.Value}";

    public override string GetLevelID() => _levelEntity?.ID.ToString() ?? GetLevelSeq();

    public override void CheckAnswerTip() => GetEntity<BasePetWithVideo>()?.CheckByTime();

    public override void OnWordChangeFocus(BaseWord word)
    {
        base.OnWordChangeFocus(word);
        if (word.BaseQuestion is not ClassicCrossQuestion clue)
            return;
        var process = DataManager.ProcessData;
        int level = Player.ClassicLevel.Value;
        if (level == PictureLevel && clue.ImageSprite != null && !Player.GuidePicWord.Value)
            Explain(ref process.showGuidePicWord);
        if (level == LinkLevel && _levelEntity!.GetRelatedQues(clue).Count > 0 && !Player.GuideLinkWord.Value)
            Explain(ref process.showGuideLinkQues);
    }

    /// <summary>The next level opens as the board's progress goes, so that no end of the game can fall between them.</summary>
    public override void EndGame()
    {
        if (!CellManager.GameFinished)
            Prize = LevelWin.Claim(CellManager.ValidCellCount);
        base.EndGame();
        Store.Flush();
    }

    /// <summary>The tutorial looks for what is due whenever play goes on, so play rests for a moment.</summary>
    private void Explain(ref bool due)
    {
        if (due)
            return;
        due = true;
        GameAnimationStart();
        After(1, GameAnimationEnd);
    }
}
