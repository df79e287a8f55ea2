namespace Zumbrile.Model;

/// <summary>A logic puzzle: its cells, row by row.</summary>
public sealed class Level
{
    public int id;
    public string name = "";
    public int columns;
    public List<Entry> entries = [];
    public int version;
}

/// <summary>A cell's answer, and the clue to another cell that it shows once solved.</summary>
public sealed class Entry
{
    public string hint = "";
    public bool solved;
    public int position;
    public string solution = "";
    public string title = "";
}
