namespace Tovel.Game;

/// <summary>Picks the ad unit of one ad type by what the player's first ads have paid; the row "0" serves until then.</summary>
public sealed class Waterfall : BaseSheet<Waterfall_Data>
{
    public const string StartId = "0";
    private const string AnyNetwork = "none";

    /// <summary>The middle of the 20 wide band that an eCPM falls into; the bands of banners are a hundred times finer.</summary>
    public static float PriceGroup(double ecpm, bool banner)
    {
        var scale = banner ? 100 : 1;
        var scaled = (int)(Math.Min(ecpm, 4999) * scale);
        return (float)Math.Clamp(scaled / 20 * 20 + 10, 10, 4990) / scale;
    }

    /// <summary>The id of the row for that network group and price, else of a row for any network, else the starting one.</summary>
    public string IdFor(string? networkGroup, float priceGroup) =>
        (RowFor(networkGroup, priceGroup) ?? RowFor(AnyNetwork, priceGroup))?.ID ?? StartId;

    private Waterfall_Data? RowFor(string? networkGroup, float price) =>
        dataList.Find(row => row.mainwaterflow == networkGroup && row.minvalue <= price && price < row.maxvalue);
}

/// <summary>An ad unit for a network group and for prices from minvalue up to, but without, maxvalue.</summary>
public sealed class Waterfall_Data : BaseExcelData
{
    public float minvalue;
    public float maxvalue;
    public string mainwaterflow = "";
    public string targetid = "";
}
