namespace Tovel.Game;

/// <summary>The door to the lives and props of the tile game, which the device keeps.</summary>
public sealed partial class TilePropManager
{
    public const int Life = 19001, Undo = 19002, Magnet = 19003, Shuffle = 19004;

    /// <summary>From the type of an item to the id of its prop.</summary>
    private const int PropIdOffset = 18700;

    private static readonly string[] Keys = ["TileUndoProp", "TileMagnetiteProp", "TileShuffleProp"];

    public static TilePropManager Instance { get; } = new();

    public static int UNDO_COUNT => Instance.GetPropCount(Undo);
    public static int MAGNETITE_COUNT => Instance.GetPropCount(Magnet);
    public static int SHUFFLE_COUNT => Instance.GetPropCount(Shuffle);

    public static void ForgetAccount()
    {
        HeartManager.Instance.Forget();
        Array.ForEach(Keys, PrefUtil.DeleteKey);
    }

    public static bool IsTileProp(int propId) => propId is >= Life and <= Shuffle;

    public int GetPropCount(int propId)
    {
        if (propId == Life)
            return HeartManager.Instance.Count;
        if (IsTileProp(propId))
            return PrefUtil.GetInt(Keys[propId - Undo]);
        Log.Error($"{propId} is not tile prop");
        return 0;
    }

    public void AddProp(InventoryType inventoryType, int addValue) => AddProp((int)inventoryType + PropIdOffset, addValue);

    /// <summary>Lives are spent one at a time, whatever the count.</summary>
    public void AddProp(int propId, int addValue)
    {
        if (propId == Life && addValue > 0)
            HeartManager.Instance.AddIncreaseCount(addValue);
        else if (propId == Life && addValue < 0)
            HeartManager.Instance.Consume();
        else if (propId != Life && IsTileProp(propId))
            PrefUtil.SetInt(Keys[propId - Undo], GetPropCount(propId) + addValue);
    }
}
