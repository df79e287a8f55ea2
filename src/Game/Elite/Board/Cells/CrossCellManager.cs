/*
 * Builds the crossword from the level that CrossGameManager holds and reports every right or wrong
 * answer to the game's collected data. No word completes by itself: CrossNormalWord withdraws its
 * own completion, and CheckMultiWord does the completing. The single-word hook and the clearing of
 * progress are therefore empty on purpose, the latter because the win is booked elsewhere first.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The board of a crossword of the shelf.</summary>
public sealed partial class CrossCellManager : CrosswordCellManager
{
    private CrossLevelEntity? level;

    /// <summary>
    /// The cast keeps the fraction: 3 of 12 words give 0.25, where whole numbers would give 0.
    /// </summary>
    private double CompletedShare => (double)CompletedWordsCount / wordList.Count;

    public override void Init()
    {
        base.Init();
        // Flights are planned only while the progress holds none, so a level that is taken up
        // again keeps its stored map.
        if (Progress is CrossLevelProgressData { flyMap.Count: 0 } fresh)
            PlanFlights(fresh);
    }

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.CrossCell;

    public override int GetRowCellCount() => level?.SizeCol ?? 0;

    public override int GetRowCount() => level?.SizeRow ?? 0;

    public override bool NewFlyCell() => true;

    public override void OnWordWrong(BaseWord word, string wrongword)
    {
        base.OnWordWrong(word, wrongword);
        GameManager.GameTempData.CrossAnswerWrong(word, wrongword, ReportData.Hint1, ReportData.Hint2, ReportData.Hint3, ReportData.Hint4);
    }

    /// <summary>Words are completed by <see cref="BaseCellManager.CheckMultiWord"/> alone.</summary>
    public override void OnCompleteOneWord(BaseWord word, bool playAni, Action? overCallback)
    {
    }

    public override void OnlyDisplay()
    {
        // CrossQuestionDisplay opens for a word with this mark even where its base class would
        // not.
        foreach (var word in wordList.Cast<CrossNormalWord>())
            word.Display = true;
        base.OnlyDisplay();
    }

    /// <summary>The win window books the win first.</summary>
    public override void ClearLevelProgress()
    {
    }

    public override void DisAppear() => wordList.ForEach(word => word.DisAppear());

    protected override void InitCells()
    {
        // Without a level the board gets no words, and the row and column counts stay 0.
        level = GetGameManager<CrossGameManager>()?.GetLevel();
        if (level == null)
            return;
        LayOut(level.Questions, clue => new CrossNormalWord(this, clue));
        RecoveryLastProgress();
    }

    protected override void OnWordCompleted(List<BaseWord> words)
    {
        GameManager.GameTempData.CrossAnswerRight(words, $"{CompletedWordsCount}", ReportData.Hint1, ReportData.Hint2, ReportData.Hint3, ReportData.Hint4);
        words.ForEach(word => GameManager.GetEntity<CrossQuestionDisplay>()?.OnCompleteOneWord(word));
        base.OnWordCompleted(words);
    }

    /// <summary>A hint or a bee may have put down the last letter of a word that crosses.</summary>
    protected override IEnumerator OnAnswerAniOver(List<BaseWord> words)
    {
        // Such a word has only right letters but is not complete yet, so another check is needed
        // to complete it.
        if (GetNotCompleteWord().Exists(word => word.Cells.TrueForAll(cell => cell.IsRight)))
            CheckMultiWord(curWord);
        // There is nothing to wait for; the yield only makes the method the iterator that its
        // signature asks for.
        yield break;
    }
}
