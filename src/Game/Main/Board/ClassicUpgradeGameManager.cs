/*
 * Finds the level for the player's number, takes up its progress, and then follows the play: a
 * change of word moves the highlight of linked words, and a stuck player is told the answer by the
 * pet. Init sets the level, progress and report data before base.Init, since the board reads them
 * while it builds. Without a level it goes to the home screen instead.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Runs one level of the main line, and keeps its progress on the device.</summary>
public class ClassicUpgradeGameManager : BoardGameManager<ClassicUpgradeLevelProgressData>
{
    /// <summary>The wrong answers and the seconds after which the pet tells the answer.</summary>
    private int[] tipConfig = [9999, 99999];

    public ClassicUpgradeLevel? _levelEntity { get; private set; }
    public ClassicUpgradeCellManager Board => GetEntity<ClassicUpgradeCellManager>()!;

    protected override string ProgressKey => PrefKeys.ClassicUpgradeLevelProgress;

    public override void Init()
    {
        int number = Player.ClassicLevel.Value;
        _levelEntity = FindLevel(number);
        if (_levelEntity == null)
        {
            MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
            return;
        }

        TakeUpProgress(_levelEntity.ID);
        GameTempData = new ClassicUpgradeGameCollectData { levelMode = _levelEntity.Mode, levelID = _levelEntity.ID, levelSeq = number };
        // Without a config for this level the initial limits stay, which are so high that the pet
        // hardly ever tells.
        tipConfig = PreLoadManager.GetPreLoadConfig<AnswerTips>("AnswerTips_AnswerTip.asset")?.GetTargetLevelConfig(number) ?? tipConfig;
        gameMode = GameMode.Classic;
        base.Init();
    }

    public override void OnWordChangeFocus(BaseWord word)
    {
        // Compared before the base call, and the old highlight is removed while curWord is still
        // the word being left.
        bool changed = word != curWord;
        if (changed)
            (curWord as ClassicUpgradeNormalWord)?.ShowLinkWords(false);
        var pet = GetEntity<BasePet>();
        pet?.CloseAnswerTip();
        pet?.CloseCellTip();
        base.OnWordChangeFocus(word);
        // A solved word in a themed level doesn't light up its linked row.
        if (changed && !(_levelEntity?.Mode == UpgradeLevelMode.themed && word.IsComplete))
            (word as ClassicUpgradeNormalWord)?.ShowLinkWords(true);
        GetEntity<ClassicUpgradeQuestionRate>()?.OnWordChanged(word);
    }

    public override void CheckAnswerTip()
    {
        var pet = GetEntity<BasePetWithVideo>();
        pet?.CheckByTime();
        var report = GameTempData;
        // Either limit is enough: with [3, 60] the third wrong answer or the 60th second will do.
        // Both counters then start again from 0.
        if (curWord == null || !MayTell(curWord) || (report.WrongTimesForTip < tipConfig[0] && report.WordStayTimeForTip < tipConfig[1]))
            return;
        report.WrongTimesForTip = 0;
        report.WordStayTimeForTip = 0;
        pet?.ShowAnswerTip(curWord.Answer);
    }

    /// <summary>Whether the pet may tell the answer of that word.</summary>
    protected virtual bool MayTell(BaseWord word) => !word.IsComplete;

    protected virtual ClassicUpgradeLevel? FindLevel(int number) => AppEngine.GetSystem<ClassicUpgradeLevelSystem>().GetLevelToOpen(number);

    public override string GetLevelSeq() => $"{Player.ClassicLevel.Value}";

    public override string GetLevelID() => _levelEntity?.ID.ToString() ?? GetLevelSeq();

    public override int GetLevelVersion() => _levelEntity?.Version ?? 0;

    /// <summary>The seconds that the level is expected to take, where it tells.</summary>
    public float? GetLevelTime() => _levelEntity == null ? 0 : _levelEntity.DDA_Config?.ExpectTimeSec_V3;

    /// <summary>
    /// Four tenths of the clues, rounded down and kept within 3 to 6: 12 clues give 4, 5 give 3,
    /// and 20 give 6. Without a level it is 3.
    /// </summary>
    public override int MaxBeeCount() => Math.Clamp((_levelEntity?.Questions.Count ?? 0) * 4 / 10, 3, 6);

    public override int BeeUsedCount()
    {
        // The flag overrides the stored count, which is raised to the maximum before the base
        // method runs.
        if (ProgressData is { BeeUsed: true })
            ProgressData.BeeUsedCount = MaxBeeCount();
        return base.BeeUsedCount();
    }
}
