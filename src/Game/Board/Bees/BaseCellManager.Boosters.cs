/*
 * Runs the bees and balls of a board as timed routines. UseBee settles how many bees may fly and
 * to which words, has the count bar slide in, and SendBees then starts one BeeFlyTask for each
 * word; the last to land pays for them all and hands control back. CheckTriggerBall starts the
 * flights of the balls, and the words are checked once those have landed.
 */
namespace Tovel.Game;

/// <summary>Bees, which reveal a letter and leave coins, and balls, which fill all squares of their letter.</summary>
public partial class BaseCellManager
{
    private const int BeeOrder = 302;

    public BeeCountBar? _beeCountBar;
    public Template? beePrefab;

    public virtual void UseBee(Action? callback)
    {
        var candidates = GetNotCompleteWord().FindAll(word => !word.CellsState.Contains('1'));
        // With 5 candidates, 1 extra bee, a limit of 1, none used and 3 owned, the allowance is 2,
        // so 2 words are chosen. The count goes to ChooseBeeWords by reference, so an override can
        // still lower it.
        int allowance = GameManager.ExtraBeeCount + GameManager.MaxBeeCount() - GameManager.BeeUsedCount();
        int count = Math.Min(candidates.Count, Math.Min(allowance, Player.Bee.Value));
        var words = count > 0 && count < candidates.Count ? ChooseBeeWords(candidates, ref count) : candidates;
        if (count <= 0 || _beeCountBar == null || beePrefab == null)
        {
            // The callback runs even when no bee flies, so a caller that goes on from there is not
            // left waiting.
            callback?.Invoke();
            return;
        }
        GameManager.GameTempData.hint5num = count;
        _beeCountBar.SlideInOut(count, GameManager.ExtraBeeCount, () => SendBees(words, beePrefab, _beeCountBar.beeImg, callback), null);
    }

    protected virtual List<BaseWord> ChooseBeeWords(List<BaseWord> words, ref int count) => XUtils.RandomFromList(words, count);

    public virtual List<BaseWord> GetInViewWords() => wordList;

    /// <summary>Tells whether balls were placed; this board places none.</summary>
    public virtual void UseBall(Action<bool>? callback) => callback?.Invoke(false);

    /// <summary>Fires the balls among the cells, and tells whether there were any.</summary>
    public bool CheckTriggerBall(List<BaseCell> cells, Action? callback)
    {
        var balls = cells.FindAll(cell => cell.BallFlag);
        if (balls.Count > 0)
            StartRoutine(CellTriggerBall(balls));
        return balls.Count > 0;
    }

    public IEnumerator CellTriggerBall(List<BaseCell> ballCells)
    {
        yield return TriggerBall(ballCells);
        if (ballCells.Count > 0)
            CheckMultiWord();
    }

    public IEnumerator TriggerBall(List<BaseCell> ballCells)
    {
        if (ballCells.Count == 0)
            yield break;
        var loading = ResourceManager.LoadAsync<Template>("CubeFXFly.prefab");
        yield return Wait.Seconds(0.2f);
        yield return loading;
        int most = 0;
        foreach (var ball in ballCells)
        {
            var equals = allCells.FindAll(cell => cell != ball && cell.State != CellState.none && cell.Answer == ball.Answer);
            foreach (var (index, cell) in equals.Index())
                After(0.2f * (index + 1), new TriggerBallFlyTask(ball, cell, loading.Result, effectScale).Run);
            // Flights of different balls overlap, so only the longest row counts: 3 squares start
            // at 0.2, 0.4 and 0.6 seconds, the last lands at 1.6, and the wait ends at 1.65.
            most = Math.Max(most, equals.Count);
        }
        // A frame longer than the last flight, which must have landed.
        yield return Wait.Seconds(0.2f * most + 1.05f);
    }

    private void SendBees(List<BaseWord> words, Template template, Node hive, Action? callback)
    {
        int flying = words.Count;
        foreach (var (index, word) in words.Index())
        {
            var bee = template.Make(scrollContent);
            bee.Order = new DrawOrder(DrawLayer.UI, BeeOrder);
            bee.LayoutPosition = hive.LayoutPosition;
            bee.SetScale(effectScale * (rowCellCount < 10 ? 0.5f : 0.58f));
            StartRoutine(new BeeFlyTask(word, bee, Landed).Run(index * 0.1f));
        }

        void Landed()
        {
            if (--flying > 0)
                return;
            // The bees are paid for here rather than at take-off, so the progress that BeeUsed
            // saves already holds their letters.
            GameManager.BeeUsed(words.Count);
            GameManager.ExtraBeeCount = 0;
            curWord?.FocusFirstCanInputCell();
            callback?.Invoke();
        }
    }
}
