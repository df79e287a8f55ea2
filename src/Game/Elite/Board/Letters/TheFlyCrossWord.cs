namespace Tovel.Game;

/// <summary>What a word can still give away and receive while flights are planned.</summary>
public sealed class TheFlyCrossWord(BaseWord word)
{
    public readonly BaseWord word = word;
    public readonly List<BaseCell> cells = [];
    public readonly List<TheFlyCrossLink> flyInCellLinks = [];
    public readonly List<TheFlyCrossLink> flyOutCellLinks = [];
    public int flyOutCount;
    public int flyInCount;

    private readonly HashSet<BaseCell> flyInCells = [];

    /// <summary>Open flights out of the word; of two squares with the same letter only the first counts.</summary>
    public int FlyOutMatchCount
    {
        get
        {
            Dictionary<char, BaseCell> counted = [];
            return flyOutCellLinks.Count(link => link.IsOpen
                && (counted.TryAdd(link.fromCell.cell.AnswerLetter, link.fromCell.cell) || counted[link.fromCell.cell.AnswerLetter] == link.fromCell.cell));
        }
    }

    public int FlyInMatchCount => flyInCellLinks.Count(link => link.IsOpen);

    /// <summary>Where the word's other squares with this letter fly to.</summary>
    public IEnumerable<BaseCell> FindSameLetterFlyToCells(BaseCell cell) =>
        from link in flyOutCellLinks
        let other = link.fromCell.cell
        where other != cell && other.AnswerLetter == cell.AnswerLetter && other.FlyToCell != null
        select other.FlyToCell;

    public void OnCellFlyOut()
    {
        flyOutCount--;
        Weigh(flyOutCellLinks);
    }

    public void OnCellFlyIn(BaseCell cell)
    {
        if (!flyInCells.Add(cell))
            return;
        flyInCount--;
        Weigh(flyInCellLinks);
    }

    private static void Weigh(List<TheFlyCrossLink> links)
    {
        foreach (var link in links)
        {
            link.UpdateValid();
            link.RefreshWeight();
        }
    }
}
