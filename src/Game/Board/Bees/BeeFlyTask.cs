/*
 * Flies one bee as a routine: to the word's last square, back to its first open one, then off the
 * board. BeeFlyCellTask does the work at each square, and the callback at the end lets the sender
 * count landings.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>One bee: it walks a word from its end, drops coins on the way, and reveals the first open letter.</summary>
public sealed class BeeFlyTask(BaseWord word, Node bee, Action completeCallback)
{
    private const float StepSeconds = 0.08f;

    public IEnumerator Run(float delay)
    {
        yield return Wait.Seconds(delay);
        var cells = word.ValidCells;
        PlaySound("beeAppear.wav");
        yield return bee.TweenLocal(Above(cells[^1]), 0.5f).Ease(Curve.OutCubic);

        var first = word.FindFirstCanInputCell() ?? cells[^1];
        // In a word of 5 with the second square open, the bee passes the fifth, fourth and third
        // in that order, gliding for 4 steps, or 0.32 seconds.
        var passed = cells[(cells.IndexOf(first) + 1)..];
        passed.Reverse();
        if (passed.Count > 0)
            bee.TweenLocal(Above(first), StepSeconds * (passed.Count + 1)).Ease(Curve.Linear);
        foreach (var cell in passed)
        {
            new BeeFlyCellTask(cell, cells[cells.IndexOf(cell) - 1]).Run();
            yield return Wait.Seconds(StepSeconds);
        }
        new BeeFlyCellTask(first, null).Run();
        if (passed.Count > 0)
            yield return Wait.Seconds(StepSeconds);

        if (!word.IsComplete)
            word.CheckAnswer(false);
        bee.Get<Animator>()?.Play("hint");
        // Outlasts the 0.7 seconds before the letter is revealed, so the callback finds it in
        // place.
        yield return Wait.Seconds(0.9f);
        yield return bee.TweenLocal(bee.LocalPosition with { X = -600 }, 0.2f).Ease(Curve.Linear);
        bee.Destroy();
        completeCallback();
    }

    private Vector2 Above(BaseCell cell) => bee.Parent!.FromLayout(cell.TouchBox.Middle);
}
