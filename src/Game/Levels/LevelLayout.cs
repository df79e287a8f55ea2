namespace Tovel.Game;

/// <summary>The letters and the grid of a level in the older format; layouts compare by level.</summary>
public class LevelLayout : IComparer<LevelLayout>
{
    public int level;
    public string letter = "";
    public byte row;
    public byte col;
    public string[] answers = [];

    public int Compare(LevelLayout? x, LevelLayout? y) => x == null || y == null ? 0 : x.level - y.level;
}

/// <summary>The layouts of a chapter.</summary>
public sealed class SubWordLayout
{
    public List<LevelLayout> Layouts = [];
}

/// <summary>An item on a square.</summary>
public sealed class ItemInfo
{
    public int type;
    public int row;
    public int col;
}

/// <summary>The items of a level.</summary>
public sealed class ItemLayout
{
    public List<ItemInfo> itemDataList = [];
}
