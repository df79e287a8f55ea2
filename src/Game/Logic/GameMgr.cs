using Framework;

namespace Zumbrile;

/// <summary>Runs the logic puzzles: which are unlocked, the way in and out, and the books of a level.</summary>
public static partial class GameMgr
{
    private const int LastLevelOfRepeatedOffers = 25;

    public static readonly IntPrefData ZumbrileLife = new("LocalData.ZumbrileLife", 5);
    public static readonly BoolPrefData ZumbrileFirstTimeShowGuide = new("LocalData.ZumbrileShowGuide", true);
    public static readonly IntPrefData ZumbrileShowGuideLevel = new("LocalData.ZumbrileShowGuideLevel");

    /// <summary>The last two answers to the offer of a level, oldest first: true for play, false for skip.</summary>
    public static readonly ObjectPrefData<List<bool>> ZumbrileLastTwoChoice = new("LocalData.ZumbrileLastTwoChoice", []);

    private static readonly ObjectPrefData<LogicProcessData> normalProgress = new("Zumbrile.GameMgr.LogicProcessData", new());

    private static bool isSetUp;

    /// <summary>The saved progress of the level on the board.</summary>
    public static ObjectPrefData<LogicProcessData> LogicProcessData { get; private set; } = normalProgress;

    public static LifeMgr lifeMgr { get; } = new();

    public static LevelWrapper? cachedLevelWrapper { get; set; }

    public static LevelWrapper? currentLevelWrapper { get; private set; }

    public static LogicGameMode currentGameMode { get; set; }

    /// <summary>When the board was last shown, by the server's clock.</summary>
    public static DateTime enterTime { get; set; }

    public static LogicPuzzleConfig Config => ConfigMgr.Get<LogicPuzzleConfig>() ?? new();

    public static List<LevelUnlockConfig>? unlockConfigs => ConfigMgr.GetAll<LevelUnlockConfig>();

    public static int currentLevel => Player.LogicCurLevel.Value;

    public static int wrongCount => LogicProcessData.Value.wrongCount;

    /// <summary>The id of the level on the board; null without one.</summary>
    public static int? LoadedLevelId => currentLevelWrapper?.levelId;

    private static int MainLevel => Player.ClassicLevel.Value;

    public static void SetUp()
    {
        if (isSetUp)
            return;
        isSetUp = true;
        enterTime = ServerTime;
        lifeMgr.Init();

        // The free level is given once, not at every start that finds the player on that main level.
        bool hadFreeLevel = MainLevel == Config.BeginLevel && Player.LogicCurOpenLevel.Value > 1;
        if (Player.LogicCurOpenLevel.Value == -1)
            Player.LogicCurOpenLevel.Value = currentLevel;
        if (Player.LogicOpenMainLevel.Value == -1)
            Player.LogicOpenMainLevel.Value = MainLevel;
        if (!hadFreeLevel)
            CheckUnlock();
        EventDispatcher.AddEventListener<Cell>(GlobalEvents.OnZumbrileInit, OnCellInit);
        EventDispatcher.AddEventListener<Cell, bool>(GlobalEvents.OnZumbrileCheck, OnCellChecked);
    }

    public static bool CanPlay() => currentLevel <= Player.LogicCurOpenLevel.Value && MainLevel >= Config.BeginLevel;

    /// <summary>Turns counted main wins into logic levels; reaching the first level of the mode opens one for free.</summary>
    public static void CheckUnlock()
    {
        var config = Config;
        var open = Player.LogicCurOpenLevel;
        bool enoughWins = Player.LogicCurCountingLevel.Value >= config.MainLevelsToUnlock;
        if (enoughWins ? MainLevel < config.BeginLevel : MainLevel != config.BeginLevel)
            return;

        int unlocked = enoughWins ? open.Value + config.LogicLevelsUnlocked : Math.Max(open.Value, 1) + 1;
        open.Value = unlocked == 1 ? 2 : unlocked;
        Player.LogicCurCountingLevel.Value = 0;
    }

    /// <summary>Whether a logic level is offered after this main win; a yes counts as an offer made.</summary>
    public static bool CheckPopup()
    {
        if (!Config.IsOpen || !CanPlay())
            return false;

        bool first = ZumbrileFirstTimeShowGuide.Value;
        if (!first && (MainLevel > LastLevelOfRepeatedOffers || Player.LogicCurCountingLevel.Value != 0))
            return false;

        bool offer = first || (ZumbrileShowGuideLevel.Value != MainLevel && !TwoFalse(ZumbrileLastTwoChoice.Value));
        ZumbrileFirstTimeShowGuide.Value = false;
        ZumbrileShowGuideLevel.Value = MainLevel;
        return offer;
    }

    public static bool TwoFalse(List<bool> list) => list is [false, false];

    /// <summary>The main wins that the next unlock still needs.</summary>
    public static int GetDifferenceToNextKey() => Config.MainLevelsToUnlock - Player.LogicCurCountingLevel.Value;

    public static int GetHintCoin() => Config.IngameRewardCoinCount;

    public static int GetLifeCoin() => Config.CostCoinCount;

    public static int GetReviveCoin() => Config.RetryCoinCount;

    /// <summary>Pays with coins. A player without enough of them comes to the shop, and gets nothing.</summary>
    public static bool Buy(int price, BQConsumeLocation source, Action goods)
    {
        if (Player.Coin.Value < price)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
            return false;
        }
        BQItemConsum.data.consumeSource = source;
        BQReport.ItemConsume(() =>
        {
            DataManager.Inventory.ConsumeInventory(InventoryType.Coin, price, triggerAni: InventoryTrigger.playAni);
            goods();
        });
        return true;
    }

    public static LevelWrapper? GetCurrentLevel() => currentLevelWrapper;

    [DevCommand("logic-clear")]
    public static void SOR_ClearCurrentLevel()
    {
        cachedLevelWrapper = null;
        LogicProcessData.Value = new();
    }

    internal static void ReportFunnel(int step) => ReportMgr.EventFunnelEvent("LogicPuzzle", step);
}
