using System.Collections;
using System.Numerics;

namespace Tovel.Game;

/// <summary>A row of the main board, with its links, its lock and the coins that lie on it.</summary>
public class ClassicUpgradeNormalWord(BaseCellManager cellManager, BaseQuestionEntity question) : BaseNormalWord(cellManager, question)
{
    private const float CoinStep = 0.1f;

    /// <summary>The coins that rating this clue still pays.</summary>
    public int RateRewardCoin { get; set; }

    public int BeeRewardCoin { get; private set; }

    /// <summary>The words that this clue refers to.</summary>
    public List<ClassicUpgradeNormalWord>? LinkWord { get; private set; }

    public bool isLocking { get; set; }
    public ClassicUpgradeQuestion? Question => BaseQuestion as ClassicUpgradeQuestion;

    /// <summary>The squares that carry a letter.</summary>
    public IEnumerable<ClassicUpgradeCell> Squares => ValidCells.Cast<ClassicUpgradeCell>();

    public override void HintComplete(Action? aniOver)
    {
        CheckDelayRewardBeeCoin();
        base.HintComplete(aniOver);
    }

    public override void OnVoiceRight()
    {
        CheckDelayRewardBeeCoin();
        base.OnVoiceRight();
    }

    public override void OnInputCompleteWord() => CheckDelayRewardBeeCoin();

    public override void DisAppear()
    {
        foreach (var (index, cell) in Cells.Index())
            cell.Disappear(index * 0.01f);
    }

    /// <summary>Takes the bees' marks out of the saved state; the coins themselves are paid as their squares are fixed.</summary>
    public void CheckDelayRewardBeeCoin()
    {
        BeeRewardCoin = Cells.Count(cell => cell.BeeCoin);
        Cells.ForEach(cell => cell.BeeCoin = false);
    }

    public void AddLinkWord(ClassicUpgradeNormalWord word)
    {
        LinkWord ??= [];
        if (!LinkWord.Contains(word))
            LinkWord.Add(word);
    }

    public virtual void ShowLinkWords(bool isShow)
    {
        foreach (var square in (LinkWord ?? []).SelectMany(word => word.Squares))
            square.ShowLinkWordCellBG(isShow);
    }

    public void ShowRateRewardCoin()
    {
        PlaySound("coinAppear.wav");
        RateRewardCoin = GetAllCoinPos().Count;
    }

    /// <summary>Shows a coin on every square that can carry one, and tells where those are in the world.</summary>
    public List<Vector2> GetAllCoinPos() => [.. Squares.Where(square => square.SetCoinActive(true)).Select(square => square.Hint2Pos)];

    public IEnumerator HideRateRewardCoin(Action? callback)
    {
        RateRewardCoin = 0;
        yield return Wait.Seconds(CoinStep);
        foreach (var square in Squares)
        {
            square.SetCoinActive(false);
            yield return Wait.Seconds(CoinStep);
        }
        callback?.Invoke();
    }
}
