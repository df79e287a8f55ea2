/*
 * Ties a word to its clue: the question, the hint order and the hint limits are read from the
 * entity whenever they are asked for. CheckAnswer lets the base class judge and solve, then hands
 * a right answer to the board's completion sequence.
 */
namespace Tovel.Game;

/// <summary>A word made from a clue of the level.</summary>
public class BaseNormalWord : BaseWord
{
    /// <summary>Whether a right answer starts the board's completion sequence.</summary>
    protected bool checkAnswerToCompleteWord = true;

    private readonly BaseQuestionEntity clue;

    public BaseNormalWord(BaseCellManager cellManager, BaseQuestionEntity question)
        : base(cellManager, question.Answer, question.SimiWords, CommUtil.GetWordSplit(question.wordSpit))
    {
        BaseQuestion = clue = question;
    }

    /// <summary>
    /// A negative MaxAutoHint means the clue sets no limit. Otherwise this is what remains: 3
    /// allowed and 1 flown in leave 2.
    /// </summary>
    public override int ValidHintCount => clue.MaxAutoHint < 0 ? base.ValidHintCount : clue.MaxAutoHint - HintCount;

    public override int MaxBeFlyToCount => clue.MaxAutoHint < 0 ? clue.Answer.Length : clue.MaxAutoHint;

    public override string GetWordQuestion() => clue.Question ?? "";

    public override string GetDisplayQuestion() => clue.Question ?? "";

    public override int GetHintOrder() => clue.Priority;

    public override CheckAnswerResult CheckAnswer(bool lastInputedCell)
    {
        var result = base.CheckAnswer(lastInputedCell);
        if (result != CheckAnswerResult.right || !checkAnswerToCompleteWord)
            return result;
        // The base check has already solved the word, so a failing completion sequence is only
        // logged and the answer still counts as right.
        try
        {
            CellManager.OnCompleteOneWord(this, true, null);
        }
        catch (Exception error)
        {
            CrashReporter.Log($"cellManager is null=={!CellManager.Exists()}  this is null=={false}");
            CrashReporter.LogException(error);
        }
        return result;
    }
}
