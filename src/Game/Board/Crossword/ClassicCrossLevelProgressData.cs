namespace Tovel.Game;

/// <summary>A crossword in progress, as it is stored: also which words are done, and which letters are marked wrong.</summary>
public class ClassicCrossLevelProgressData : BoardProgressData
{
    public bool FullOnce;

    /// <summary>A character a square: "1" where the typed letter is marked wrong.</summary>
    public Dictionary<string, string> cellsWrongState = [];

    /// <summary>1 for a solved word.</summary>
    public Dictionary<string, int> wordState = [];

    /// <summary>1 for a word that may have changed since its last check.</summary>
    public Dictionary<string, int> wordCheckState = [];

    public override void CacheMemary(List<BaseWord> words)
    {
        base.CacheMemary(words);
        foreach (var word in words.OfType<ClassicCrossNormalWord>())
        {
            cellsWrongState[word.Answer] = word.WrongStateInfo;
            wordState[word.Answer] = word.IsComplete ? 1 : 0;
            wordCheckState[word.Answer] = word.CanCheck ? 1 : 0;
        }
    }
}
