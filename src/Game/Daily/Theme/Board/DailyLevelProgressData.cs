namespace Tovel.Game;

/// <summary>The day's topic puzzle in progress, as it is stored.</summary>
public sealed class DailyLevelProgressData : BoardProgressData
{
    /// <summary>Whether it belongs to these clues, and not to those of another day.</summary>
    public bool IsMatchCurLevel(List<DailyQuestionEntity> level) =>
        levelData.Count == 0 || (level.Count > 0 && levelData.ContainsKey(BaseWord.Normalise(level[0].Answer)));
}
