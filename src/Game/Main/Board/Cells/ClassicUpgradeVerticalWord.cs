namespace Tovel.Game;

/// <summary>The word that runs down through the rows. Solving it gives its letters, but doesn't count towards the win.</summary>
public class ClassicUpgradeVerticalWord : ClassicUpgradeNormalWord
{
    public ClassicUpgradeVerticalWord(BaseCellManager cellManager, BaseQuestionEntity question) : base(cellManager, question) =>
        checkAnswerToCompleteWord = false;

    public override bool IsHorizontal => false;

    public override CheckAnswerResult CheckAnswer(bool lastInputedCell)
    {
        var result = base.CheckAnswer(false);
        if (result == CheckAnswerResult.right)
            ((ClassicUpgradeCellManager)CellManager).CelebrateVerticalWord(this);
        return result;
    }
}
