using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A clue of a main level: a row, or a word that runs down through the rows.</summary>
public class ClassicUpgradeQuestion : PicturedQuestion
{
    public int[]? LinkIDs;

    /// <summary>For a vertical word: the id of its first row, and its column counted from 1.</summary>
    public int[] VPos = [0, 0];

    [JsonIgnore] public bool IsVertical => VPos[0] >= 1;
}
