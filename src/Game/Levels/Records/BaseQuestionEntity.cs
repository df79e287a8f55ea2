using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A clue and its answer, as every letter board knows them.</summary>
public class BaseQuestionEntity
{
    public string name = "";

    /// <summary>Unique within a level; links and vertical words refer to it.</summary>
    [JsonPropertyName("id")] public int ID;

    [JsonPropertyName("question")] public string Question = "";
    [JsonPropertyName("answer")] public string Answer = "";
    [JsonPropertyName("category")] public int CategoryID;

    /// <summary>The most letters that may fly into this word; negative means no limit.</summary>
    [JsonPropertyName("maxHt")] public int MaxAutoHint;

    /// <summary>Words with a higher number get flying letters first.</summary>
    [JsonPropertyName("posMode")] public int Priority;

    public List<string> SimiWords = [];

    /// <summary>The lengths of the words of a longer answer: "3,5" for ICE CREAM.</summary>
    public string wordSpit = "";
}
