using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A clue of any crossword, and the square where its answer begins.</summary>
public abstract class CrosswordQuestion : PicturedQuestion
{
    public int Number;
    public bool Horizontal;
    public int Row;
    public int Col;

    /// <summary>Its label, also in other clues: "12a" or "3d".</summary>
    [JsonIgnore] public string Seq => Number + (Horizontal ? "a" : "d");
}
