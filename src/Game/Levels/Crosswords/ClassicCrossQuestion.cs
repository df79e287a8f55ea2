using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A clue of a crossword, and the square where its answer begins.</summary>
public class ClassicCrossQuestion : PicturedQuestion
{
    public int Number;
    public bool Horizontal;
    public int Row;
    public int Col;

    /// <summary>The labels of related clues: "3a;5d".</summary>
    public string RelatedQues = "";

    /// <summary>The tags of related groups of circled squares: "1,2".</summary>
    public string RelatedCircleTag = "";

    [JsonIgnore] public string Seq => Number + (Horizontal ? "a" : "d");
}
