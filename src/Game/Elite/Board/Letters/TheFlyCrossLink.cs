/*
 * Rates one possible flight between two squares while flights are planned. The weight starts at
 * -1, for not yet rated, and turns to 0 for good once UpdateValid rules the flight out. UseLink
 * carries it out, whereupon the words at both ends update and weigh their other links again.
 */
namespace Tovel.Game;

/// <summary>A flight that is possible. Those into words of a high priority come first, then those for which there are few others.</summary>
public sealed class TheFlyCrossLink(TheFlyCrossCell fromCell, TheFlyCrossCell toCell, int toWordPriority)
{
    private const int Unused = 1_000_000, PriorityStep = 10_000, Middle = 500, NoWord = 100;

    public readonly TheFlyCrossCell fromCell = fromCell;
    public readonly TheFlyCrossCell toCell = toCell;

    /// <summary>0 once it is no longer possible.</summary>
    public int weight { get; private set; } = -1;

    public bool IsOpen => weight != 0 && !fromCell.isFlyOut && !toCell.isUsed;

    /// <summary>
    /// An unused target outweighs 99 steps of priority. With priority 2, an unused target, and
    /// least spares of 3 out and 1 in, the weight is 1,000,000 + 20,000 + 500 - 3 - 1 = 1,020,496.
    /// </summary>
    public void RefreshWeight()
    {
        if (weight == 0)
            return;
        weight = (toCell.isUsed ? 0 : Unused) + PriorityStep * toWordPriority + Middle
            - Math.Min(SpareOut(fromCell.HWord), SpareOut(fromCell.VWord)) - Math.Min(SpareIn(toCell.HWord), SpareIn(toCell.VWord));
    }

    public void UpdateValid()
    {
        var (from, to) = (fromCell.cell, toCell.cell);
        // A word may not send the same letter twice to one square, and two squares may not swap
        // letters.
        if (fromCell.isFlyOut
            || fromCell.Words.Any(word => word.flyOutCount < 1 || word.FindSameLetterFlyToCells(from).Contains(to))
            || (!toCell.isUsed && toCell.Words.Any(word => word.flyInCount < 1))
            || to.FlyToCell == from)
            weight = 0;
    }

    public void UseLink()
    {
        // Target and flags are set before the words are told, because their links read them when
        // weighed again.
        fromCell.cell.FlyToCell = toCell.cell;
        fromCell.isFlyOut = toCell.isUsed = true;
        foreach (var word in fromCell.Words)
            word.OnCellFlyOut();
        foreach (var word in toCell.Words)
            word.OnCellFlyIn(toCell.cell);
    }

    private static int SpareOut(TheFlyCrossWord? word) => word == null ? NoWord : word.FlyOutMatchCount - word.flyOutCount;

    private static int SpareIn(TheFlyCrossWord? word) => word == null ? NoWord : word.FlyInMatchCount - word.flyInCount;
}
