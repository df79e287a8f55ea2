/*
 * Keeps the jigsaw's stored state: the flowers won, the pieces uncovered and the name of the event
 * they belong to. Flowers come in through AddFlower, which the constructor also registers as the
 * inventory's keeper for two flower types, and UnlockOneBlock turns six of them into a random
 * piece and a reward. Spent flowers are not stored but worked out from the uncovered pieces.
 * InitSystem loads the configuration and subscribes to its updates, and LoadConfig clears the
 * progress when an open event has a new name.
 */
using Framework;
using Tovel.Game;

namespace Game.Activity;

/// <summary>
/// The jigsaw: won levels bring flowers, and so many flowers uncover a piece of a picture. No seasonal event opens it; it has a remote value
/// of its own, whose every new name starts it afresh.
/// </summary>
public sealed class SpringActivityManager : ISystem
{
    /// <summary>
    /// Spending is derived as pieces times this cost, so a change also revalues the pieces that
    /// players have already uncovered.
    /// </summary>
    public const int EachTimeCostFlowerCount = 6;

    private const string ReportedEvent = "EVENT_SummerAwakening_2024";
    private const string DefaultEvent = "android_marketingactivitieseventcontrolconfig_default.json";
    private const int PopupFlowers = 18;

    /// <summary>
    /// Played in this order. The sizes add up to 55 pieces, or 330 flowers. They are copied into
    /// the stored data when that is created, so a size changed here doesn't reach progress already
    /// saved. A size also needs a case in JigsawImageContent.cellSize.
    /// </summary>
    public static readonly JigsawImageContent[] JigsawPicConfigs =
    [
        new("Sunlit Meadows", "Summer/6.jpg", 1, "In the dance of light across the meadow, find the rhythm of your own soul."),
        new("Ocean Breeze", "Summer/1.jpg", 4, "Let the ocean's breeze cleanse the mind, just as waves erase footprints on the sand."),
        new("Tropical Paradise", "Summer/3.jpg", 9, "In the shade of the palm, serenity blooms—unhurried, untouched, like timeless wisdom."),
        new("Evening Glow", "Summer/2.jpg", 9, "As the sun sets, let the heart's worries fade with the colors of the evening sky"),
        new("Summer Fruits", "Summer/4.jpg", 16, "In the sweetness of summer fruits, find the taste of sunlight and earth mingling in harmony."),
        new("Starlit Nights", "Summer/5.jpg", 16, "Beneath a canopy of stars, the vast universe whispers, beckoning one to listen in the silence."),
    ];

    // Of a hundred pieces so many bring this; the first picture has a gift of its own.
    private static readonly (int Weight, InventoryType Type, int Count)[] RewardList =
        [(35, InventoryType.Coin, 10), (35, InventoryType.Coin, 15), (30, InventoryType.Bee, 1)];

    private readonly ObjectPrefData<List<SpringActivityData>> pictures = new("LocalData.SpringActivity", []);
    private readonly IntPrefData flowers = new("LocalData.SpringFlower");
    private readonly StringPrefData eventName = new("LocalData.EventName");
    /// <summary>
    /// The flower total when the window last opened by itself. It lives in memory only and starts
    /// from the current total in each session.
    /// </summary>
    private int checkPopupCount;

    public SpringActivityManager() => InventoryData.Keepers[InventoryType.SpringFlower] =
        InventoryData.Keepers[InventoryType.SummerFlower] = (change, _) => AddFlower(change.count, "");

    public static event Action<SpringAwakeningConfig>? OnConfigChangeEvent;

    public event Action? OnCollectFlowerEvent;

    public event Action? OnCostFlowerEvent;

    public static int PictureCount => JigsawPicConfigs.Length;

    public SpringAwakeningConfig ActivityConfig { get; private set; } = new();

    public List<SpringActivityData> JigsawPicLocalData
    {
        get
        {
            // An empty list means a fresh start and is filled on the next read, which is why Begin
            // and ForgetAccount can reset the pictures by storing an empty one.
            if (pictures.Value.Count == 0)
                pictures.Value = [.. JigsawPicConfigs.Select((picture, index) => new SpringActivityData { Index = index, Size = picture.size })];
            return pictures.Value;
        }
    }

    /// <summary>All flowers of this event; spending takes nothing off.</summary>
    public int TotalFlowerData => flowers.Value;

    private int Unlocked => JigsawPicLocalData.Sum(picture => picture.UnlockedSet.Count);

    private int Blocks => JigsawPicLocalData.Sum(picture => picture.Size);

    public override void InitSystem()
    {
        ConfigMgr.onRemoteConfigActivated += LoadConfig;
        LoadConfig();
        // Read after LoadConfig, which may have set the flowers to zero; the former total would
        // put off the next popup.
        checkPopupCount = TotalFlowerData;
        base.InitSystem();
    }

    public override void ForgetAccount()
    {
        pictures.Value = [];
        flowers.Value = 0;
    }

    public SpringFlowerContext GetContext()
    {
        var data = JigsawPicLocalData;
        // Pictures are completed in order, so the number completed is the index of the one in
        // work. When all six are whole the limit keeps it at 5, the last valid index.
        int current = Math.Min(data.Count(picture => picture.IsCompleted), data.Count - 1);
        // With the first picture whole and two pieces of the second uncovered, three pieces have
        // cost 18, so a total of 25 leaves 7 available: enough for one piece, with one flower
        // over.
        return new(EachTimeCostFlowerCount, TotalFlowerData, Blocks * EachTimeCostFlowerCount, TotalFlowerData - Unlocked * EachTimeCostFlowerCount,
            current, data[current].Size, data[current].UnlockedSet.Count);
    }

    /// <summary>How many more flowers there is a use for.</summary>
    public int GetCanCollectFlowerCount() => Blocks * EachTimeCostFlowerCount - TotalFlowerData;

    public bool IsJigsawFinish() => JigsawPicLocalData.TrueForAll(picture => picture.IsCompleted);

    /// <summary>After a main level, the player's level is already the next one.</summary>
    public bool IsThemedPuzzleFlowerAvailable(bool isMainLevel) =>
        GetCanCollectFlowerCount() >= 1 && Player.ClassicLevel.Value >= ConfigMgr.CurUserGroupConfig?.JigsawPuzzleOpenLevel + (isMainLevel ? 1 : 0);

    public void AddFlower(int num, string source)
    {
        flowers.Value += num;
        OnCollectFlowerEvent?.Invoke();
        Report();
    }

    /// <summary>Uncovers one piece of the current picture and grants what lies under it, then tells which and what.</summary>
    public void UnlockOneBlock(Action<int, List<InventoryInfo>>? callback)
    {
        // Taken before the change and used throughout: a piece that completes its picture moves
        // the current index on, and the choice of reward below must still go by the picture that
        // was in work.
        var before = GetContext();
        if (!before.CanUnlock)
            return;
        var picture = JigsawPicLocalData[before.curPicIndex];
        // Drawing from the covered pieces alone means no draw hits an uncovered one. CanUnlock
        // guarantees that at least one is left.
        var covered = Enumerable.Range(0, picture.Size).Except(picture.UnlockedSet).ToList();
        int block = covered[Dice.Next(covered.Count)];
        picture.UnlockedSet.Add(block);
        picture.IsCompleted = picture.UnlockedSet.Count == picture.Size;
        // The list was changed in place, without passing through the setter, so it has to be saved
        // explicitly.
        pictures.Save();

        // The first picture has a single piece, so its fixed gift comes once in a run through the
        // pictures.
        List<InventoryInfo> items = before.curPicIndex == 0 ? [new(InventoryType.Coin, 50), new(InventoryType.Bee, 2)] : [DrawReward()];
        foreach (var item in items)
        {
            DataManager.Inventory.RewardInventory("", item.type, item.count, RewardLocation.Jigsaw);
            if (item.type == InventoryType.Bee)
                EventDispatcher.TriggerEvent("RefreshItems", item.type, item.count);
        }
        // Comes before the callback, so the piece and its reward are booked before anything is
        // shown to the player.
        Store.Flush();
        callback?.Invoke(block, items);
        OnCostFlowerEvent?.Invoke();
        Report();
    }

    /// <summary>Opens the window after every eighteen flowers, and says whether it did.</summary>
    public bool CheckActivityPopup()
    {
        if (!MarketingActivityControl.Instance.IsSystemOpen(MarketingRelativeSystem.Jigsaw) || TotalFlowerData - checkPopupCount < PopupFlowers)
            return false;
        // The mark moves to the present total, not by eighteen: a popup at 25 flowers makes the
        // next one due at 43.
        checkPopupCount = TotalFlowerData;
        ShowWindow();
        return true;
    }

    public void ShowWindow() => UIManager.OpenUIAsync(SpringActivityPanel.Window);

    private static InventoryInfo DrawReward()
    {
        // Each weight that the roll passes is taken off it. A 20 is below 35 and gives ten coins;
        // 50 becomes 15 and gives fifteen coins; 80 becomes 45, then 10, and gives a bee.
        int roll = Dice.Next(100);
        foreach (var (weight, type, count) in RewardList)
        {
            if (roll < weight)
                return new(type, count);
            roll -= weight;
        }
        throw new InvalidOperationException("The weights of the rewards don't make a hundred.");
    }

    private void Report() => BQReport.EventProgressInfo(ReportedEvent, 0, Unlocked, TotalFlowerData);

    /// <summary>One that can't be read leaves all as it is.</summary>
    private void LoadConfig()
    {
        string text = FireBaseSDK.GetString("SpringAwakeningConfig");
        // An empty text means the default file, and a default that yields nothing means a
        // configuration with its initial values.
        if (text == "")
            ActivityConfig = ConfigMgr.LoadFromJson<SpringAwakeningConfig>(DefaultEvent)?.FirstOrDefault() ?? new();
        else if (Json.TryRead(text, out SpringAwakeningConfig? config, anyCase: true) && config != null)
            ActivityConfig = config;
        else
        {
            Log.Warning("The remote value SpringAwakeningConfig can't be read and is passed over.");
            return;
        }
        // The name is compared with the stored one, so loading the same event again keeps the
        // progress, and a closed event clears nothing. Begin runs before the listeners are told,
        // so they find the new state.
        if (ActivityConfig.IsOpen && ActivityConfig.EventName != eventName.Value)
            Begin();
        OnConfigChangeEvent?.Invoke(ActivityConfig);
    }

    /// <summary>
    /// Reaches beyond the jigsaw: the player's activity group, the buying sequence and the activity
    /// gifts start over with it.
    /// </summary>
    private void Begin()
    {
        eventName.Value = ActivityConfig.EventName;
        pictures.Value = [];
        flowers.Value = 0;
        Player.ActivityUserGroup.Value = 0;
        Player.CommonUserSyncData.Value.ClearBuySeq();
        TileGameManager.ClearActivityGifts();
    }
}
