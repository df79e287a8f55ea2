namespace Tovel.Game;

/// <summary>A level in progress, as every board stores it. Words are kept under their answers.</summary>
public class BoardProgressData : BaseGameProgressData
{
    /// <summary>Play has not begun yet.</summary>
    public bool IsNewRecord = true;

    public Dictionary<string, string> levelData = [];
    public Dictionary<string, int> wordHints = [];
    public Dictionary<string, bool> wordUseHint2 = [];
    public Dictionary<string, string> cellsState = [];
    public int BeeUsedCount;

    /// <summary>The pet's videos that were watched in this level.</summary>
    public int hintCount;

    /// <summary>Row and column of each ball.</summary>
    public List<KeyValuePair<int, int>> ballCells = [];

    /// <summary>Whether an event item has been collected, under its place as JSON.</summary>
    public Dictionary<string, bool> ChristmasCollectCells = [];

    public virtual void CacheMemary(List<BaseWord> words)
    {
        ballCells.Clear();
        foreach (var word in words)
        {
            levelData[word.Answer] = word.StateInfo;
            wordHints[word.Answer] = word.HintCount;
            if (word.IsKeyboardHintUsed)
                wordUseHint2[word.Answer] = true;
            cellsState[word.Answer] = word.CellsState;
            ballCells.AddRange(word.GetBallCells().Select(cell => KeyValuePair.Create(cell.RowIndex, cell.ColIndex)));
        }
    }

    public override string ToString() => Json.Write(this);
}
