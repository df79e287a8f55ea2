/*
 * Takes the level that EliteSystem has loaded, ties it to its stored progress and a fresh report,
 * and lets the base start the game. Init does this once, and the getters then serve what it fixed,
 * so a later change of the shelf's current volume does not move the storage key.
 */
namespace Tovel.Game;

/// <summary>Runs the crossword that was taken from the shelf.</summary>
public sealed class CrossGameManager : BoardGameManager<CrossLevelProgressData>
{
    private CrossLevelEntity? _levelEntity;
    private string progressKey = "";
    private string levelSeq = "";

    protected override string ProgressKey => progressKey;

    public override void Init()
    {
        var shelf = AppEngine.GetSystem<EliteSystem>();
        _levelEntity = shelf.level;
        // Leaves before the base starts, as there is no level to key progress or reports by.
        if (_levelEntity == null)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
            return;
        }

        levelSeq = $"{shelf.currentWordID},{shelf.currentLevelID}";
        progressKey = $"cross_{shelf.currentWordID}_{shelf.currentLevelID}_{_levelEntity.ID}";
        bool replay = shelf.IsReplayCurLevel();
        // Progress that was taken up keeps its own flag, so a player who has already answered is
        // not asked again.
        if (!TakeUpProgress(_levelEntity.ID))
            ProgressData!.TipReplay = replay;
        GameTempData = new CrossGameCollectData { levelID = _levelEntity.ID, IsReplay = replay };
        gameMode = GameMode.Elite;
        base.Init();
    }

    public CrossLevelEntity? GetLevel() => _levelEntity;

    /// <summary>The volume and the level: "3,12".</summary>
    public override string GetLevelSeq() => levelSeq;

    public override string GetLevelID() => $"{_levelEntity?.ID}";

    public override int MaxBeeCount() => _levelEntity?.BeeCount ?? 0;

    public override void CheckAnswerTip() => GetEntity<BasePetWithVideo>()?.CheckByTime();
}
