namespace Tovel.Game;

/// <summary>The titles that a player can earn.</summary>
public sealed class Title : BaseSheet<Title_Data>;

/// <summary>A title; next is the following one of its series, or -1.</summary>
public sealed class Title_Data : BaseExcelData
{
    public int id;
    public string Name = "";
    public string resources = "";

    /// <summary>Ends the sentence "Unlock by ".</summary>
    public string introduce = "";

    public int next;
    public string title = "";
    public int scarcity;

    /// <summary>Above 0 the title is only lent for a time.</summary>
    public int limit;

    public string theme = "";
    public string effect = "";
}
