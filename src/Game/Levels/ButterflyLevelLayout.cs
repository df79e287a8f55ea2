/*
 * Extends an ordinary layout with collectable items and their numbers, and groups such layouts in
 * a list.
 */
namespace Tovel.Game;

/// <summary>A layout with items to collect.</summary>
public sealed class ButterflyLevelLayout : LevelLayout
{
    public List<ItemInfo> itemDataList = [];
    public int move;
    public int target;
    public int rate;
    public int lowestRate;
    public int generateCount;
    public int maxCount;

    public ButterflyLevelLayout()
    {
    }

    public ButterflyLevelLayout(LevelLayout layout) => ConvertToThis(layout);

    /// <summary>
    /// Assigns just these five fields; itemDataList and the numbers keep what they held, which in a
    /// newly constructed layout is an empty list and zeros.
    /// </summary>
    public void ConvertToThis(LevelLayout layout) =>
        (level, letter, row, col, answers) = (layout.level, layout.letter, layout.row, layout.col, layout.answers);
}

/// <summary>Such layouts of a chapter.</summary>
public sealed class ButterflySubWordLayout
{
    public List<ButterflyLevelLayout> Layouts = [];
}
