namespace Tovel.Game;

/// <summary>The categories of the card quiz.</summary>
public sealed class TriviaCategory : BaseSheet<TriviaCategory_Data>;

/// <summary>A category's name.</summary>
public sealed class TriviaCategory_Data : BaseExcelData
{
    public string Category = "";
}
