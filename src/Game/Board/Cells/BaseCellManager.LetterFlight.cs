using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>Letters of a solved word fly into other words that need them.</summary>
public partial class BaseCellManager
{
    private readonly List<BaseCell> awaitingLetters = [];

    /// <summary>How many letters may fly into the level's words altogether.</summary>
    public int MaxHintSum { get; protected set; }

    public void AppendMaxHint(int maxHint, int len) => MaxHintSum += maxHint < 0 ? len / 2 : maxHint;

    protected virtual int GetWordFlyProbabilityID(int wordIndex) => 1;

    protected virtual int GetWordFlyOutProbabilityID(int wordIndex) => 1;

    protected virtual int GetWordFlyOutMaxCount(int wordIndex, int order) => 3;

    protected virtual IEnumerator CellFlyOut(List<BaseWord> words)
    {
        yield break;
    }

    protected virtual IEnumerator HintByAnswer(List<BaseWord> words)
    {
        foreach (var word in wordList)
            word.ResetAutoHintFillCacheCells();
        // Letters of the word before may still be on their way.
        foreach (var cell in awaitingLetters)
            cell.normalWord?.CacheAutoHintFillCell(cell);
        var targets = new List<BaseCell>();
        var candidates = words.ConvertAll(word => CheckWordFlyOutLetters(word, targets));
        if (targets.Count == 0)
            yield break;

        var flyers = new List<BaseCell>();
        foreach (var (word, sources) in words.Zip(candidates))
        {
            int count = AppEngine.GetSystem<ProbabilitySystem>().GetProbability(GetWordFlyProbabilityID(word.Index).ToString());
            foreach (var source in XUtils.RandomFromList(sources, count))
            {
                var target = targets.Find(cell => cell.AnswerLetter == source.AnswerLetter)!;
                targets.Remove(target);
                try
                {
                    flyers.Add(MakeFlyer(source, target));
                }
                catch (Exception error)
                {
                    Log.Error($"HintByAnswer: Exception in flyCell setup. {error.Message}");
                }
            }
        }
        if (flyers.Count > 0)
            yield return FlyLetters(flyers);
    }

    /// <summary>A copy of <paramref name="source"/> that rises, ready to fly to <paramref name="target"/>.</summary>
    protected static BaseCell MakeFlyer(BaseCell source, BaseCell target)
    {
        var flyer = source.Clone();
        flyer.Node.TakesTouches = false;
        flyer.FlyToCell = target;
        flyer.cellAnimator?.Play("flyup");
        flyer.ShowTrailEffect();
        return flyer;
    }

    /// <summary>Flies the copies to their targets, fixes those, and lets their words check themselves.</summary>
    protected IEnumerator FlyLetters(List<BaseCell> flyers)
    {
        var targets = flyers.ConvertAll(flyer => flyer.FlyToCell!);
        awaitingLetters.AddRange(targets);
        float start = Clock.Time;
        yield return SecondsAfter(start, 0.5f);
        foreach (var (flyer, target) in flyers.Zip(targets))
        {
            // In the content's own measures, since the board may scroll meanwhile.
            var shift = target.TouchBox.Middle - flyer.TouchBox.Middle;
            flyer.Node.TweenLocal(scrollContent.FromLayout(flyer.Node.LayoutPosition + shift), 1).Ease(Curve.OutCubic);
        }
        yield return SecondsAfter(start, 1.5f);
        foreach (var flyer in flyers)
            flyer.cellAnimator?.Play("flydown");
        yield return SecondsAfter(start, 1.65f);
        awaitingLetters.RemoveAll(targets.Contains);
        foreach (var target in targets)
            target.AutoHintFill();
        PlaySound("AutoHintFill.wav");
        CheckTriggerBall(targets, null);
        yield return SecondsAfter(start, 1.85f);
        foreach (var flyer in flyers)
            flyer.Node.Destroy();
        try
        {
            foreach (var target in targets)
                target.AutoHintFillCheckAnswer();
        }
        catch (Exception error)
        {
            Log.Error($"HintByAnswer: Exception in flyCells. {error.Message}");
        }
    }

    /// <summary>
    /// The letters of a solved word that other words can use; their targets are reserved and added to <paramref name="hintCells"/>.
    /// A word's last empty square is always left to the player.
    /// </summary>
    public List<BaseCell> CheckWordFlyOutLetters(BaseWord word, List<BaseCell> hintCells)
    {
        var sources = word.GetUsedCells();
        var matched = new List<BaseCell>();
        foreach (var other in SortHintWords(GetNotCompleteWord()))
        {
            var offered = other.GetAutoHintCanFillCells();
            int emptyLeft = offered.Count(cell => cell.State == CellState.normal);
            int allowance = other.ValidHintCount;
            foreach (var cell in offered)
            {
                var source = sources.Find(letter => letter.AnswerLetter == cell.AnswerLetter);
                bool empty = cell.State == CellState.normal;
                if (allowance <= 0 || source == null || (empty && emptyLeft < 2) || hintCells.Contains(cell))
                    continue;
                if (empty)
                    emptyLeft--;
                allowance--;
                sources.Remove(source);
                matched.Add(source);
                hintCells.Add(cell);
                other.CacheAutoHintFillCell(cell);
            }
        }
        return matched;
    }

    /// <summary>By priority, highest first; equals are shuffled, but the first of them stays last.</summary>
    public static List<BaseWord> SortHintWords(List<BaseWord> words)
    {
        var sorted = new List<BaseWord>();
        foreach (var equals in words.GroupBy(word => word.GetHintOrder()).OrderByDescending(group => group.Key))
        {
            int start = sorted.Count;
            foreach (var word in equals)
                sorted.Insert(start + Chance.Next(sorted.Count - start), word);
        }
        return sorted;
    }
}
