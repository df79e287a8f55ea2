namespace Tovel.Game;

/// <summary>The level in progress, as it is stored. Rows are kept under their answers.</summary>
public sealed class ClassicUpgradeLevelProgressData : BaseGameProgressData
{
    /// <summary>In place of the rewarded row, once its coins have been paid.</summary>
    public const int RateRewardClaimed = 999;

    public Dictionary<string, string> levelData = [];

    /// <summary>Play has not begun yet.</summary>
    public bool IsNewRecord = true;

    public Dictionary<string, int> wordHints = [];
    public Dictionary<string, bool> wordUseHint2 = [];
    public Dictionary<string, string> cellsState = [];

    /// <summary>Counts as all bees that the level allows.</summary>
    public bool BeeUsed;

    public int BeeUsedCount;
    public int RateRewardWordIndex = -1;

    /// <summary>The how-manieth solved word, from 0, gets the coins for a rating.</summary>
    public int RateRewardWordSeq = -1;

    /// <summary>The pet's videos that were watched in this level.</summary>
    public int hintCount;

    public Dictionary<int, Dictionary<int, KeyValuePair<int, int>>> flyMap = [];

    /// <summary>Row and column of each ball.</summary>
    public List<KeyValuePair<int, int>> ballCells = [];

    /// <summary>Whether an event item has been collected, under its place as JSON.</summary>
    public Dictionary<string, bool> ChristmasCollectCells = [];

    public void CacheMemary(List<BaseWord> words)
    {
        ballCells.Clear();
        foreach (var word in words)
        {
            levelData[word.Answer] = word.StateInfo;
            wordHints[word.Answer] = word.HintCount;
            if (word.IsKeyboardHintUsed)
                wordUseHint2[word.Answer] = true;
            cellsState[word.Answer] = word.CellsState;
            ballCells.AddRange(word.GetBallCells().Select(cell => KeyValuePair.Create(word.Index, cell.ColIndex)));
        }
    }

    public override string ToString() => Json.Write(this);
}
