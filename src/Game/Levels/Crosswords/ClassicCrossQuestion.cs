namespace Tovel.Game;

/// <summary>A clue that may refer to others.</summary>
public class ClassicCrossQuestion : CrosswordQuestion
{
    /// <summary>The labels of related clues: "3a;5d".</summary>
    public string RelatedQues = "";

    /// <summary>The tags of related groups of circled squares: "1,2".</summary>
    public string RelatedCircleTag = "";
}
