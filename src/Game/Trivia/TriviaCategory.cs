namespace Tovel.Game;

/// <summary>The categories of the quiz shows.</summary>
public sealed class TriviaCategory : BaseSheet<TriviaCategory_Data>;

/// <summary>A category's name and picture.</summary>
public sealed class TriviaCategory_Data : BaseExcelData
{
    public string Category = "";
    public string Picture = "";
}
