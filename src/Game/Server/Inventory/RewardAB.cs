namespace Tovel.Game;

/// <summary>The bundles that features grant by reward id.</summary>
public sealed class RewardAB : BaseSheet<RewardAB_Data>;

/// <summary>Up to five items, and one more for watching a video; item numbers up to 5 mean none.</summary>
public sealed class RewardAB_Data : BaseExcelData
{
    public string Des = "";
    public int ITEMID1;
    public string SUBID1 = "";
    public int Quantity1;
    public int ITEMID2;
    public string SUBID2 = "";
    public int Quantity2;
    public int ITEMID3;
    public string SUBID3 = "";
    public int Quantity3;
    public int ITEMID4;
    public string SUBID4 = "";
    public int Quantity4;
    public int ITEMID5;
    public string SUBID5 = "";
    public int Quantity5;
    public int VIDEOITEM;
    public int VIDEOQuantity;

    /// <summary>The slots that hold something, in their order.</summary>
    public IEnumerable<(int Item, string SubId, int Count)> Slots()
    {
        (int Item, string SubId, int Count)[] slots =
        [
            (ITEMID1, SUBID1, Quantity1), (ITEMID2, SUBID2, Quantity2), (ITEMID3, SUBID3, Quantity3),
            (ITEMID4, SUBID4, Quantity4), (ITEMID5, SUBID5, Quantity5),
        ];
        return slots.Where(slot => slot.Item > 5 && slot.Count > 0);
    }
}
