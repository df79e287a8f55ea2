namespace Tovel.Game;

/// <summary>Prices, first levels and starting amounts of the hints and of coins.</summary>
public sealed class PropertyAB : BaseSheet<PropertyAB_Data>;

/// <summary>Keyed "Hint1" to "Hint4", "Coin" and "Daily"; Coast is the price in coins.</summary>
public sealed class PropertyAB_Data : BaseExcelData
{
    public int Coast;
    public int StartLevel;
    public int DefaultCount;
}
