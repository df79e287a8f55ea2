namespace Tovel.Game;

/// <summary>
/// A word of the shelf's crosswords. It never completes by itself: the board looks for all words that have become right together.
/// </summary>
public sealed class CrossNormalWord : CrosswordWord
{
    public CrossNormalWord(CrossCellManager cellManager, CrossQuestionEntity answerInfo) : base(cellManager, answerInfo) =>
        checkAnswerToCompleteWord = false;

    /// <summary>The coins that bees had left on it when it was solved.</summary>
    public int BeeRewardCoin { get; private set; }

    /// <summary>Solved long ago, and only looked at.</summary>
    public bool Display { get; set; }

    public override CheckAnswerResult CheckAnswer(bool lastInputedCell)
    {
        var result = base.CheckAnswer(lastInputedCell);
        if (result == CheckAnswerResult.right)
            IsComplete = false;
        return result;
    }

    /// <summary>Letters that are being shown as wrong are not erased before the player has seen them.</summary>
    public override bool CheckComplete(bool updateCell) => base.CheckComplete(updateCell && !Cells.Exists(cell => cell.IsMarkedWrong));

    public override void OnInputCompleteWord()
    {
        TakeBeeCoins();
        base.OnInputCompleteWord();
    }

    public override void OnVoiceRight()
    {
        TakeBeeCoins();
        base.OnVoiceRight();
        IsComplete = false;
        CellManager.CheckMultiWord();
    }

    public override void HintComplete(Action? aniOver)
    {
        TakeBeeCoins();
        base.HintComplete(() =>
        {
            aniOver?.Invoke();
            IsComplete = false;
            CellManager.CheckMultiWord(null, playAni: false, skipAniWord: this);
        });
    }

    public override void DisAppear()
    {
        foreach (var (index, cell) in ValidCells.Index())
            cell.Disappear(index * 0.01f);
    }

    private void TakeBeeCoins()
    {
        var marked = Cells.FindAll(cell => cell.BeeCoin);
        BeeRewardCoin = marked.Count;
        marked.ForEach(cell => cell.BeeCoin = false);
    }
}
