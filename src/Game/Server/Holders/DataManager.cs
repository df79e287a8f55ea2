/*
 * Hands out one shared holder for each kind of local data, made and initialised on first use. The
 * properties go through Instantiate, which looks in one of two tables: Clear empties one, and the
 * other keeps its holders. After Clear, the next read of a cleared kind makes a new holder, so
 * callers should ask again and not hold on to an old one.
 */
namespace Tovel.Game;

/// <summary>The player's local data: what is not part of the cloud-saved record.</summary>
public static class DataManager
{
    /// <summary>
    /// Emptied by Clear; its holders are then rebuilt on demand.
    /// </summary>
    private static readonly Dictionary<Type, IData> UntilQuit = [];
    /// <summary>
    /// Untouched by Clear, so these holders keep their state in memory.
    /// </summary>
    private static readonly Dictionary<Type, IData> ForGood = [];

    public static InventoryData Inventory => Instantiate<InventoryData>(UntilQuit);
    public static PlayerData PlayerData => Instantiate<PlayerData>(UntilQuit);
    public static DeviceData DeviceData => Instantiate<DeviceData>(UntilQuit);
    public static BusinessData BusinessData => Instantiate<BusinessData>(UntilQuit);
    public static BusinessGiftData businessGiftData => Instantiate<BusinessGiftData>(UntilQuit);
    public static PurchaseData ShopData => Instantiate<PurchaseData>(UntilQuit);
    public static AdvertisementData UserGenAdData => Instantiate<AdvertisementData>(UntilQuit);
    public static IapData IapData => Instantiate<IapData>(UntilQuit);
    public static CupWeeklyData CupWeeklyData => Instantiate<CupWeeklyData>(ForGood);
    public static FastRaceData FastRaceData => Instantiate<FastRaceData>(ForGood);
    public static ProcessData ProcessData => Instantiate<ProcessData>(ForGood);

    public static RepGiftData? GiftData { get; set; }
    public static RepDailySignGiftData? DailySignGiftData { get; set; }

    /// <summary>
    /// Reading a property is enough to create its holder, so this fixes the order in which these
    /// five are initialised.
    /// </summary>
    public static void Init()
    {
        _ = Inventory;
        _ = BusinessData;
        _ = ShopData;
        _ = PlayerData;
        _ = businessGiftData;
    }

    public static void Clear()
    {
        UntilQuit.Clear();
        GiftData = null;
    }

    private static T Instantiate<T>(Dictionary<Type, IData> slots) where T : IData, new()
    {
        if (!slots.TryGetValue(typeof(T), out var holder))
        {
            // Stored before Initilize runs, so that code in there which asks for the same kind
            // gets this holder and does not make another.
            slots[typeof(T)] = holder = new T();
            holder.Initilize();
        }
        return (T)holder;
    }
}
