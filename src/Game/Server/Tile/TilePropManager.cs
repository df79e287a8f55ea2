namespace Tovel.Game;

/// <summary>The lives and props of the tile game, kept on the device.</summary>
public sealed class TilePropManager
{
    public const int Life = 19001, Undo = 19002, Magnet = 19003, Shuffle = 19004;

    private const int PropIdOffset = 18700, FullLives = 5;

    private static readonly string[] Keys = ["TileUserHeartCount", "TileUndoProp", "TileMagnetiteProp", "TileShuffleProp"];

    public static TilePropManager Instance { get; } = new();

    public static void ForgetAccount() => Array.ForEach(Keys, PrefUtil.DeleteKey);

    public int GetPropCount(int propId) => PrefUtil.GetInt(Keys[propId - Life], propId == Life ? FullLives : 0);

    /// <summary>Lives are spent one at a time, whatever the count.</summary>
    public void AddProp(InventoryType inventoryType, int addValue)
    {
        var propId = (int)inventoryType + PropIdOffset;
        PrefUtil.SetInt(Keys[propId - Life], GetPropCount(propId) + (propId == Life ? Math.Max(addValue, -1) : addValue));
    }
}
