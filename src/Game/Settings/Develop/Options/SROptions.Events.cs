/*
 * Gives the developer's page its lines for the seasonal event: player group, sign-in, tile
 * pictures, crosswords and logic pages. Option finds these members by their attribute through
 * reflection and reads, sets or runs them on SROptions.Current. Most properties pass straight
 * through to the game's own state, so a change takes effect there at once. The tile lines work in
 * two steps: choose a picture set and a number of pieces, then run an action that uses both.
 */
using Framework;

namespace Tovel.Game;

// The seasonal event, and the picture sets of the tiles.
public sealed partial class SROptions
{
    private const int SignedDays = 11;

    /// <summary>
    /// This choice and the count below live only in memory and serve as input for the tile actions;
    /// setting them grants nothing.
    /// </summary>
    private TileGameSkin tileSkinId = TileGameSkin.Christmas_2025;
    private int tileSkinFragmentCount;

    private static ChristmasSystem Season => SystemManager.ChristmasSystem;

    [Option(Event, "当前活动名称", "The event that runs")]
    public MarketingActivityEnums CurrentEventName => MarketingActivityControl.CurrentEventName;

    /// <summary>
    /// Reading goes through DataMgr while setting writes the player's field, so the line shows what
    /// DataMgr makes of the new number.
    /// </summary>
    [Option(Event, "用户分组", "The player's group: 1 paying, 2 older, 3 new")]
    public int UserGroup { get => DataMgr.UserGroup; set => Player.ActivityUserGroup.Value = value; }

    [Option(Event, "礼包购买力", "What the player is thought to pay for a chain of gifts")]
    public float ActivityBuyValue { get => Season.ChainGiftMaxBuyValue.Value; set => Season.ChainGiftMaxBuyValue.Value = value; }

    /// <summary>
    /// Shares its stored value with ActivityBuyValue, so setting either line changes both.
    /// </summary>
    [Option(Event, "旧链式礼包购买力", "The same, as the older chain asks for it")]
    public float OldActivityChainBuyValue { get => ActivityBuyValue; set => ActivityBuyValue = value; }

    [Option(EventSignIn, "首次签到日", "When the player's calendar began")]
    public string FirstSignTime => DateText(ChristmasSystem.FirstSignDate.Value);

    [Option(EventSignIn, "签到天数", "Days signed in the event")]
    public int SignInDays { get => ChristmasSystem.SignDays.Value; set => ChristmasSystem.SignDays.Value = value; }

    [Option(EventSignIn, "补签次数", "Missed days made up for today")]
    public int SupplementarySignCount
    {
        get => DataMgr.localData.SupplementarySignCount.Value;
        set => DataMgr.localData.SupplementarySignCount.Value = value;
    }

    [Option(EventTiles, "活动tile关卡", "The level of the event's tiles")]
    public int ActivityTileId { get => TileGameManager._curLevelActivity.Value; set => TileGameManager._curLevelActivity.Value = value; }

    /// <summary>
    /// Being an enum, it is stepped through with two buttons on the page, and Option.Set refuses a
    /// value that the enum doesn't define.
    /// </summary>
    [Option(EventTiles, "添加tile skin的Id", "The picture set that the next lines are about")]
    public TileGameSkin TileSkinId { get => tileSkinId; set => tileSkinId = value; }

    [Option(EventTiles, "Tile skin 碎片数量", "How many of its pieces to grant")]
    public int TileSkinFragmentCount { get => tileSkinFragmentCount; set => tileSkinFragmentCount = value; }

    [Option(EventTiles, "tile skin碎片信息", "The pieces that the player has")]
    public string TileSkinFragmentIds =>
        TileMgr.GetOwnedNewTileSkinFragmentIds((int)tileSkinId) is { Count: <= 19 } pieces ? string.Join(", ", pieces) : "full";

    [Option(Event, "输出当前配置", "Writes the event's remote value to the log")]
    public string LogCurrentActivityConfig()
    {
        string config = Json.Write(MarketingActivityControl.CurrentConfig, indented: true);
        Log.Info(config);
        // The console ignores log entries of level Info, so the returned text is what the
        // developer sees there, cut to the console's line length.
        return config;
    }

    [Option(Event, "活动清除数据", "Begins the event anew")]
    public void ActivityClearData()
    {
        // The saved name is emptied first, so that LoadConfig doesn't find the running event's
        // name there.
        MarketingActivityControl.SavedEventName.Value = "";
        MarketingActivityControl.LoadConfig();
    }

    [Option(EventSignIn, "签完前11天", "Signs the first 11 days, and only those")]
    public void Singin11Days()
    {
        // Must precede the loop, which counts its days from FirstSignDate.
        ChristmasSystem.NoteFirstDay();
        // Drops days signed earlier, so that none outside the 11 remain.
        Season.SignInRewardDic.Clear();
        // Runs from day 0 to 10, the first day included: a start on the 5th signs the 5th to the
        // 15th.
        for (int day = 0; day < SignedDays; day++)
            Season.SetChristmasSignInRewardDic(ChristmasSystem.FirstSignDate.Value.Date.AddDays(day), true);
    }

    [Option(EventTiles, "添加tile skin", "Grants the picture set")]
    public void AddTileSkin() => TileMgr.AddSkin((int)tileSkinId);

    [Option(EventTiles, "添加tile skin碎片", "Grants so many of its pieces")]
    public void AddTileSkinFragment()
    {
        // Sets that don't work with pieces get an error in the log and no grant.
        if (TileMgr.IsUsingNewSkinLogic((int)tileSkinId))
            TileMgr.AddSkinFragment((int)tileSkinId, tileSkinFragmentCount);
        else
            Log.Error("当前皮肤不支持碎片系统");
    }

    [Option(EventTiles, "清除所有tile skin", "Takes all picture sets and pieces away")]
    public void ClearAllTileSkin()
    {
        // Whole sets and loose pieces are stored apart, so both have to be replaced.
        Player.OwnedTileSkin.Value = new();
        Player.OwnedTileSkinFragment.Value = new();
    }

    [Option(EventWords, "完成前19关", "Wins the first 19 crosswords of the event")]
    public void Complete19() => CompleteWords(19);

    [Option(EventWords, "完成前39关", "Wins the first 39")]
    public void Complete39() => CompleteWords(39);

    [Option(EventLogic, "完成前19关", "Wins the first 19 logic pages of the event")]
    public void LogicComplete19() => CompleteLogic(19);

    [Option(EventLogic, "完成前39关", "Wins the first 39")]
    public void LogicComplete39() => CompleteLogic(39);

    private static void CompleteWords(int levels)
    {
        // Levels count from 1, so 19 marks levels 1 to 19 and doesn't touch the marks of later
        // ones.
        for (int level = 1; level <= levels; level++)
            Season.SetCommonLevelStatusDic(ChristmasSystem.LevelIdPrefixMode0 + level, true);
        // The collected count is set separately from the marks and has to agree with them.
        Season.SetCurCollectedCount(levels, WordLevelMode.Mode0);
    }

    private static void CompleteLogic(int levels)
    {
        var line = SystemManager.ActivityLogicSystem;
        // The status covers the claim as well, so these pages are marked as already claimed; this
        // loop hands out no reward itself.
        for (int level = 1; level <= levels; level++)
            line.SetLevelStatusDic(ActivityLogicSystem.LevelIdPrefix(WordLevelMode.Mode0) + level, WordLevelMode.Mode0, ActivityLogicLevelStatus.CompletedAndClaimed);
        // Unlocks the other mode whatever the number of levels, for 19 as for 39.
        line.IsUnlockOtherMode.Value = true;
    }
}
