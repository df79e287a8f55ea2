namespace Tovel.Game;

/// <summary>The word in progress, and the id of the puzzle that its letters belong to.</summary>
public sealed class OneWordLevelProgressData : BoardProgressData
{
    public string levelId = "";

    /// <summary>Another puzzle begins anew; its bees have been used with the one before.</summary>
    public void CheckLevel(string levelId)
    {
        if (this.levelId == levelId)
            return;
        this.levelId = levelId;
        IsNewRecord = true;
        levelData.Clear();
        wordUseHint2.Clear();
    }
}
