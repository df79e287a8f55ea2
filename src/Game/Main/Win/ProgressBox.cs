/*
 * Adds two looks of the chest to a stop; ShowTreasure shows the one for type 0 or 1, and for other
 * numbers hides both before it throws.
 */
namespace Tovel.Game;

/// <summary>The last stop of a chapter: its chest.</summary>
public sealed class ProgressBox : ProgressBase
{
    public Node OrdinaryTreasure = null!;
    public Node ChapterTreasure = null!;

    public static string UnknownTreasure(int treasureType) => $"宝箱奖励类型错误！类型ID为{treasureType}";

    public void ShowTreasure(int treasureType)
    {
        OrdinaryTreasure.Active = treasureType == 0;
        ChapterTreasure.Active = treasureType == 1;
        if (treasureType is not (0 or 1))
            throw new InvalidOperationException(UnknownTreasure(treasureType));
    }
}
