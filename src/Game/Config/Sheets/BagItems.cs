namespace Tovel.Game;

/// <summary>How items are shown.</summary>
public sealed class BagItems : BaseSheet<BagItems_Data>
{
    public BagItems_Data? GetTarget(string id) => dataList.Find(row => row.ID == id);
}

/// <summary>Keyed by the item's number, for coins with a size digit behind it; Sprite lacks its ".png".</summary>
public sealed class BagItems_Data : BaseExcelData
{
    public string ItemID = "";
    public string Sprite = "";
    public string Name = "";
    public string Gsprite = "";
}
