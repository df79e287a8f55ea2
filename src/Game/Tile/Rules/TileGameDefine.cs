namespace Tovel.Game;

/// <summary>The measures of a tile board.</summary>
public static class TileGameDefine
{
    public const int Rows = 5, Columns = 12;

    /// <summary>Tiles lie in these columns only; the outer ones are emptied when a level is entered.</summary>
    public const int FirstColumn = 1, PlayedColumns = 9;

    /// <summary>The cells of a floor.</summary>
    public const int ShowItemMaxCount = Rows * Columns;

    /// <summary>The slots of the bar.</summary>
    public const int SelectedItemMaxCount = 7;

    /// <summary>The picks that undo can take back.</summary>
    public const int SaveOperateMaxNum = 6;
}
