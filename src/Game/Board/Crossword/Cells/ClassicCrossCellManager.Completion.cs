using System.Numerics;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>One letter may finish two words: all that become right together are celebrated once, and send letters into others.</summary>
public partial class ClassicCrossCellManager
{
    private const float LiftSeconds = 0.15f, FlySeconds = 0.66f, RestSeconds = 0.2f;

    private readonly List<BaseWord> newCompleteWords = [];

    /// <summary>Words that were chosen by chance to send letters.</summary>
    private readonly List<BaseWord> flyCellWords = [];

    private CrossFlyHint_Data? curFlyHintData;

    protected virtual string FlyHintSheet => "CrossFlyHint_Classic.asset";

    public override void OnCompleteOneWord(BaseWord word, bool playAni, Action? overCallback)
    {
        if (word is ClassicCrossNormalWord solved)
            NoteOrder(solved);
        if (!playAni)
        {
            base.OnCompleteOneWord(word, playAni, overCallback);
            return;
        }
        newCompleteWords.Add(word);
        if (newCompleteWords.Count > 1)
        {
            (word as ClassicCrossNormalWord)?.RightBQ();
            BookRaceStars([word]);
            return;
        }
        OnWordCompleted([word]);
        // Until the celebration begins, a full board must not end the level.
        GameManager.GameAnimationStart();
        StartRoutine(DoCompleteProcess());
    }

    public override void OnWordWrong(BaseWord word, string wrongword)
    {
        base.OnWordWrong(word, wrongword);
        (word as ClassicCrossNormalWord)?.WrongBQ();
    }

    /// <summary>By the size of the grid; none sends no letters.</summary>
    public CrossFlyHint_Data? GetFlyHintConfig() => curFlyHintData ??= PreLoadManager.GetPreLoadConfig<CrossFlyHint>(FlyHintSheet)?.dataList
        .Find(row => row.Size == Math.Max(GetRowCount(), GetRowCellCount()));

    /// <summary>How many letters a solved word sends: the first words always do, later ones when chance has chosen them.</summary>
    public virtual int GetFlyCellCount(int order, BaseWord word)
    {
        if (GetFlyHintConfig() is not { } config)
            return 0;
        string? range = order < config.Top ? config.TopFlyCount.Split(';').ElementAtOrDefault(order)
            : flyCellWords.Contains(word) ? config.NextFlyCount
            : null;
        return range?.Split(',') is [var least, var most] ? Chance.Next(int.Parse(least), int.Parse(most) + 1) : 0;
    }

    protected override void OnWordCompleted(List<BaseWord> words)
    {
        foreach (var word in words.OfType<ClassicCrossNormalWord>())
            word.RightBQ();
        base.OnWordCompleted(words);
    }

    protected override IEnumerator HintByAnswer(List<BaseWord> words)
    {
        var picker = new FlyCellHelper(allCells);
        List<BaseCell> flyers = [];
        foreach (var word in words.OfType<ClassicCrossNormalWord>())
        {
            if (GetFlyCellCount(word.Order, word) is not (> 0 and var count))
                continue;
            var start = XUtils.RandomOneFromList(word.ValidCells)!;
            foreach (var target in picker.RandomCells(count))
                flyers.Add(MakeFlyer(target, start.TouchBox.Middle));
        }
        if (flyers.Count > 0)
            yield return FlyOutCell(flyers);
    }

    /// <summary>A fixed copy of the target, which waits unseen where it will start.</summary>
    private static BaseCell MakeFlyer(BaseCell target, Vector2 start)
    {
        var flyer = target.Clone();
        flyer.Node.TakesTouches = false;
        flyer.Node.LayoutPosition = start;
        flyer.Node.Alpha = 0;
        flyer.FlyToCell = target;
        return flyer;
    }

    /// <summary>The letters count from the start, so that they are kept even if the game ends while they fly.</summary>
    private IEnumerator FlyOutCell(List<BaseCell> flyers)
    {
        var targets = flyers.ConvertAll(flyer => flyer.FlyToCell!);
        BaseCell.Promise(targets);
        SaveProgress();
        float start = Clock.Time;
        yield return SecondsAfter(start, LiftSeconds);
        foreach (var (flyer, target) in flyers.Zip(targets))
        {
            flyer.Node.Alpha = 1;
            flyer.cellAnimator?.Play("fly");
            flyer.ShowTrailEffect();
            flyer.Node.TweenLayout(target.TouchBox.Middle, FlySeconds).Ease(Curve.OutCubic);
        }
        yield return SecondsAfter(start, LiftSeconds + FlySeconds);
        targets.ForEach(target => target.AutoHintFill());
        PlaySound("AutoHintFill.wav");
        CheckTriggerBall(targets, null);
        yield return SecondsAfter(start, LiftSeconds + FlySeconds + RestSeconds);
        flyers.ForEach(flyer => flyer.Node.Destroy());
    }

    /// <summary>Two frames later, when all that one letter has made right is known.</summary>
    private IEnumerator DoCompleteProcess()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        var words = newCompleteWords.ToList();
        newCompleteWords.Clear();
        StartRoutine(MultiWordCompleteProcess(words, true, null));
        GameManager.GameAnimationEnd();
    }

    private void NoteOrder(ClassicCrossNormalWord word)
    {
        word.Order = CompletedWordsCount - 1;
        word.CanCheck = false;
        if (GetFlyHintConfig() is { } config && word.Order >= config.Top
            && CompletedWordsCount < wordList.Count * config.NextPercent / 100 && Chance.Next(100) < config.NextProbability)
            flyCellWords.Add(word);
    }
}
