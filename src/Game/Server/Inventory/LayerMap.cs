namespace Tovel.Game;

/// <summary>Which player layers a test group covers.</summary>
public sealed class LayerMap : BaseSheet<LayerMap_Data>;

/// <summary>One layer of one group; System 1 stands for the rewards.</summary>
public sealed class LayerMap_Data : BaseExcelData
{
    public int System;
    public string Group = "";
    public string LayerID = "";
    public string ExcelName = "";
    public string SheetName = "";
}
