/*
 * Feeds the day's clues to the row board and reports right and wrong answers, with the hint
 * counters, to the game's collected data. The clues come from the game manager, which fills its
 * level before its base Init.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The rows of the day's two topics.</summary>
public sealed class DailyCellManager : RowCellManager
{
    protected override IReadOnlyList<BaseQuestionEntity> RowClues => ((DailyGameManager)GameManager).GetLevel();

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.DailyCell;

    public override void OnWordWrong(BaseWord word, string wrongword)
    {
        base.OnWordWrong(word, wrongword);
        GameManager.GameTempData.DailyAnswerWrong(word, wrongword, ReportData.Hint1, ReportData.Hint2, ReportData.Hint3, ReportData.Hint4);
    }

    protected override void OnWordCompleted(List<BaseWord> words)
    {
        // Reported before the base handles the words, so CompletedWordsCount is read as it stands
        // before that call.
        GameManager.GameTempData.DailyAnswerRight(words, $"{CompletedWordsCount}",
            ReportData.Hint1, ReportData.Hint2, ReportData.Hint3, ReportData.Hint4);
        base.OnWordCompleted(words);
    }

    /// <summary>Rows stand closer than on other boards, for there may be twelve.</summary>
    protected override void InitCells()
    {
        // Must precede base.InitCells for the cells to be laid out with it.
        lineSpace = 10;
        base.InitCells();
    }

    /// <summary>
    /// The cast holds because RowClues supplies only daily entities.
    /// </summary>
    protected override int GetWordFlyOutProbabilityID(int wordIndex) => ((DailyQuestionEntity)wordList[wordIndex].BaseQuestion!).ProbabilityID;

    protected override int GetWordFlyOutMaxCount(int wordIndex, int order) => AppEngine.GetSystem<ProbabilitySystem>().GetProbability($"{Third}");
}
