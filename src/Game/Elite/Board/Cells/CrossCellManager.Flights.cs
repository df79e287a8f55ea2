/*
 * PlanFlights runs InitFlyCellMatch and records the chosen targets in the level's progress. The
 * planning groups the squares by letter, collects for each word the squares that may take part,
 * and sets how many letters the word may give and take. LinkUp then lists the possible flights
 * between them, and the heaviest are used one by one. During play, CellFlyOut reads the resulting
 * FlyToCell of the solved words' squares. The overrides in between choose the pools from which the
 * limits are drawn.
 */
namespace Tovel.Game;

/// <summary>
/// Plans, when a level is first opened, which of its letters could fly where: to the same letter in a word that shares no square with their own.
/// Each word gives and takes a limited number. The letters of a solved word still choose their targets by themselves.
/// </summary>
public partial class CrossCellManager
{
    public void InitFlyCellMatch()
    {
        List<TheFlyCrossWord> words = [];
        // A letter stays in only if some square holding it shares no word with the first square of
        // its group.
        var groups = allCells.FindAll(cell => cell.State != CellState.none).GroupBy(cell => cell.Answer).Select(group => group.ToList())
            .Where(group => group.Exists(cell => !cell.IsInSameWord(group[0]))).ToList();
        foreach (var group in groups)
        foreach (var cell in group)
        {
            var receivers = group.FindAll(other => !other.IsInSameWord(cell));
            AddFlyMatchWordCell(ref words, cell, cell.horizontalWord, receivers);
            AddFlyMatchWordCell(ref words, cell, cell.verticalWord, receivers);
        }
        foreach (var word in words)
        {
            // Both limits are capped by the squares taking part: a draw of 4 for a word with 2
            // such squares gives 2.
            word.flyOutCount = Math.Min(word.cells.Count, Draw(GetWordFlyOutProbabilityID(word.word.Index)));
            word.flyInCount = Math.Min(word.cells.Count, word.word.MaxBeFlyToCount);
        }

        var links = LinkUp(words, groups);
        // Weights wait until LinkUp is done, when each word's lists of links are complete.
        links.ForEach(link => link.RefreshWeight());
        // Each flight uses up one letter given and one taken, so the smaller sum bounds the
        // rounds: 5 to give and 3 to take allow at most 3.
        for (int round = Math.Min(words.Sum(word => word.flyOutCount), words.Sum(word => word.flyInCount)); round > 0; round--)
        {
            // Ends early when there are no links, or when even the heaviest has a weight of 0.
            if (links.MaxBy(link => link.weight) is not { weight: not 0 } best)
                break;
            best.UseLink();
        }
    }

    /// <summary>A word takes part with no more squares of a letter than there are others for it to fly to.</summary>
    public static void AddFlyMatchWordCell(ref List<TheFlyCrossWord> matchWordList, BaseCell cell, BaseWord? word, List<BaseCell> toCells)
    {
        if (word == null)
            return;
        // One entry per word, made at its first square. If a listed word already has two squares
        // with E and only two others can receive an E, its third is turned away.
        var known = matchWordList.Find(other => other.word == word);
        if (known == null)
            matchWordList.Add(known = new(word));
        else if (known.cells.Count(other => other.Answer == cell.Answer) >= toCells.Count)
            return;
        known.cells.Add(cell);
    }

    /// <summary>
    /// The pool follows progress: a share of 0.2 gives pool 0, 0.5 gives pool 1, and 0.67 or more
    /// gives pool 2.
    /// </summary>
    protected override int GetWordFlyProbabilityID(int wordIndex) => CompletedShare < 0.34 ? 0 : CompletedShare < 0.67 ? 1 : 2;

    protected override int GetWordFlyOutProbabilityID(int wordIndex) => level?.ProbabilityID ?? 0;

    protected override int GetWordFlyOutMaxCount(int wordIndex, int order) => Draw(GetWordFlyProbabilityID(wordIndex));

    /// <summary>Flies the letters of these words as planned.</summary>
    protected override IEnumerator CellFlyOut(List<BaseWord> words)
    {
        wordList.ForEach(word => word.ResetAutoHintFillCacheCells());
        // A square where two solved words cross comes up twice, and Distinct keeps it from flying
        // twice. Only targets that are open at this moment count.
        var flyers = words.SelectMany(word => word.Cells).Distinct().Where(cell => cell.FlyToCell is { IsOpen: true })
            .Select(cell => MakeFlyer(cell, cell.FlyToCell!)).ToList();
        if (flyers.Count > 0)
            yield return FlyLetters(flyers);
    }

    private static int Draw(int pool) => AppEngine.GetSystem<ProbabilitySystem>().GetProbability($"{pool}");

    private static List<TheFlyCrossLink> LinkUp(List<TheFlyCrossWord> words, List<List<BaseCell>> groups)
    {
        // Entries always have a word, so null finds nothing, and a square in a single word gets no
        // entry for its other direction.
        TheFlyCrossWord? Find(BaseWord? word) => words.Find(other => other.word == word);
        var letters = groups.SelectMany(group => group).ToDictionary(cell => cell, cell => new TheFlyCrossCell(cell, Find(cell.horizontalWord), Find(cell.verticalWord)));
        List<TheFlyCrossLink> links = [];
        foreach (var word in words)
        foreach (var cell in word.cells)
        foreach (var sender in letters.Values.Where(letter => letter.cell.Answer == cell.Answer && !letter.cell.IsInSameWord(cell)))
        {
            // One link for each pair of sender and receiving square in a word. A receiver listed
            // in two crossing words therefore gets a link for each, with that word's own hint
            // order.
            var link = new TheFlyCrossLink(sender, letters[cell], word.word.GetHintOrder());
            word.flyInCellLinks.Add(link);
            foreach (var giver in sender.Words)
                giver.flyOutCellLinks.Add(link);
            links.Add(link);
        }
        return links;
    }

    private void PlanFlights(CrossLevelProgressData progress)
    {
        InitFlyCellMatch();
        // Keyed by row, then column: a letter at row 2, column 5 that flies to row 4, column 1 is
        // stored as flyMap[2][5] = (4, 1). A row without flights gets an empty map.
        for (int row = 0; row < GetRowCount(); row++)
            progress.flyMap[row] = allCells.Where(cell => cell.RowIndex == row && cell.FlyToCell != null)
                .ToDictionary(cell => cell.ColIndex, cell => KeyValuePair.Create(cell.FlyToCell!.RowIndex, cell.FlyToCell.ColIndex));
    }
}
