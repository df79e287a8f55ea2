/*
 * Picks squares at random for flying letters, limited by what each word can take. The constructor
 * keeps the eligible squares, links each to the shared HintWord of its words, and groups them by
 * priority. RandomCells goes round the groups and calls Take, which passes each picked square to
 * Drop, so the lists shrink and a later request on the same helper goes on with what is left.
 */
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>
/// Chooses the squares to which letters fly. Squares of a higher priority come first, but never all at once. A word is never sent its last
/// open letter, nor more of them than its clue allows.
/// </summary>
public sealed class FlyCellHelper
{
    /// <summary>What a word can still take.</summary>
    private sealed class HintWord(int allowance)
    {
        public readonly List<HintCell> Cells = [];
        /// <summary>
        /// Read from ValidHintCount once, when the helper is built, then counted down in Take.
        /// </summary>
        public int Allowance = allowance;
    }

    private sealed record HintCell(BaseCell Cell, HintWord? Across, HintWord? Down)
    {
        public IEnumerable<HintWord> Words => new[] { Across, Down }.OfType<HintWord>();
    }

    private readonly Dictionary<BaseWord, HintWord> wordMap = [];

    /// <summary>From the highest priority to the lowest.</summary>
    private readonly List<List<HintCell>> validCells;

    /// <summary>
    /// Percentage of the letters still missing that one group may supply in its turn. Without the
    /// config it is 100, so the highest group fills the request for as long as it has squares.
    /// </summary>
    private static int Share =>
        PreLoadManager.GetPreLoadConfig<FlyLetter>("FlyLetter_Sheet1.asset")?.dataList.FirstOrDefault()?.DailyhintPriorityDistribution ?? 100;

    public FlyCellHelper(IEnumerable<BaseCell> cells)
    {
        // Lazy, and enumerated only once below: Add registers each square with its words, so a
        // second pass would count the squares twice.
        var open = cells.Where(cell => cell is { IsOpen: true, IsPromised: false } && Takes(cell.horizontalWord) && Takes(cell.verticalWord));
        validCells = [.. open.Select(Add).GroupBy(cell => (cell.Cell as ClassicCrossCell)?.HintPriority ?? 0)
            .OrderByDescending(group => group.Key).Select(group => group.ToList())];
    }

    /// <summary>Each request begins at the highest priority again.</summary>
    public List<BaseCell> RandomCells(int count)
    {
        List<BaseCell> taken = [];
        int level = 0;
        while (taken.Count < count && validCells.Exists(cells => cells.Count > 0))
        {
            // With 20 letters missing and a share of 50, the first group gives up to 10, the next
            // up to 5 of the remaining 10. At least 1 is tried, so that a small remainder still
            // moves on.
            int quota = Math.Max(1, XUtils.DivideRound((count - taken.Count) * Share, 100));
            for (; quota > 0 && Take(validCells[level]) is { } cell; quota--)
                taken.Add(cell);
            level = (level + 1) % validCells.Count;
        }
        return taken;
    }

    /// <summary>
    /// A missing word passes too, so a square that lies in one word only is judged by that word.
    /// </summary>
    private static bool Takes(BaseWord? word) => word is not { ValidHintCount: <= 0 };

    private HintCell Add(BaseCell cell)
    {
        var added = new HintCell(cell, WordOf(cell.horizontalWord), WordOf(cell.verticalWord));
        foreach (var word in added.Words)
            word.Cells.Add(added);
        return added;
    }

    private HintWord? WordOf(BaseWord? word)
    {
        if (word == null)
            return null;
        // Squares of the same word must share one HintWord, or its allowance would be counted for
        // each square apart.
        if (!wordMap.TryGetValue(word, out var known))
            wordMap[word] = known = new(word.ValidHintCount);
        return known;
    }

    private BaseCell? Take(List<HintCell> cells)
    {
        while (cells.Count > 0)
        {
            var picked = cells[Chance.Next(cells.Count)];
            // Counted before Drop, while the square is still in its words' lists. If it is the
            // last candidate of either word it is discarded and another is drawn: a word with 3
            // candidates gets 2 at most.
            bool isLast = picked.Words.Any(word => word.Cells.Count == 1);
            Drop(picked);
            if (isLast)
                continue;
            foreach (var word in picked.Words)
                if (--word.Allowance <= 0)
                    word.Cells.ToList().ForEach(Drop);
            return picked.Cell;
        }
        return null;
    }

    private void Drop(HintCell cell)
    {
        validCells.ForEach(cells => cells.Remove(cell));
        foreach (var word in cell.Words)
            word.Cells.Remove(cell);
    }
}
