/*
 * Offers the developer options for the main levels and for what the player owns: skins, coins,
 * trophies, ad income, segments and titles. Most properties pass straight through to stored
 * values, while some setters also tell a system to reload or check itself. GroupOf, DateText and
 * SetDate turn stored groups and dates into what the page shows and back. The two wipes share
 * ClearDevice and differ in whether the emptied record is also sent to the server before the game
 * quits.
 */
using System.Globalization;
using Scripts_Game.Managers;

namespace Tovel.Game;

// The main line, and what the player owns.
public sealed partial class SROptions
{
    private const int ManyCoins = 999999;

    private static ClassicUpgradeLevelSystem MainLine => AppEngine.GetSystem<ClassicUpgradeLevelSystem>();

    [Option(Levels, "当前关卡", "The level that the player has reached", Sort = 1, Min = 1)]
    public int CurLevel { get => Player.ClassicLevel.Value; set => Player.ClassicLevel.Value = value; }

    /// <summary>
    /// Without a stored copy of the level this is an empty text.
    /// </summary>
    [Option(Levels, "Version", "The version of the stored copy of that level")]
    public string Version => $"{MainLine.GetCachedLevel(CurLevel)?.Version}";

    [Option(Levels, "显示答案", "The clue line shows the answer", Sort = 2)]
    public bool ShowAnswer { get => Settings.ShowAnswer.Value; set => Settings.ShowAnswer.Value = value; }

    [Option(Levels, "自动填词", "The daily crossword types its answers by itself", Sort = 3)]
    public bool AutoInputLevel { get => Const.UseInput; set => Const.UseInput = value; }

    [Option(Levels, "自动跑关", "Levels play by themselves, without offers and guides", Sort = 3)]
    public bool AutoLevel { get => Const.AutoPlay; set => Const.AutoPlay = value; }

    /// <summary>
    /// The cast drops fractions, so a scale of 1.5 reads as 1.
    /// </summary>
    [Option(Levels, "倍速", "How many times as fast everything runs", Sort = 3, Min = 1, Max = 10, Step = 1)]
    public int GameSpeed { get => (int)Clock.Scale; set => Clock.Scale = value; }

    [Option(Levels, "皮肤ID", "Grants a board skin and wears it", Sort = 4, Min = 1, Max = 7, Step = 1)]
    public int SkinID
    {
        // Falls back to skin 1 when there is no player yet or the stored text is not a number.
        get => int.TryParse(Player?.CurSkinID.Value, out int id) ? id : 1;
        set
        {
            Player.CurSkinID.Value = $"{value}";
            // Wearing a skin does not make it owned, so it is added to the owned ones separately.
            Player.OwnSkinIDs.AppendValue(value);
        }
    }

    [Option(Levels, "词库分组", "The player's group of word lists", Sort = 6)]
    public GroupAB NewModeWordAB
    {
        get => GroupOf(Player.ClassicUpgradeWordAB.Value);
        set
        {
            Player.ClassicUpgradeWordAB.Value = $"{value}";
            // Must follow the assignment, so that the configuration is loaded with the new group
            // in place.
            MainLine.LoadWorldConfig();
        }
    }

    [Option(Data, "正式服", "The game behaves as a release; this page stays", Sort = -997)]
    public bool ForceRelease { get => PlatformUtil.ForceRelease; set => PlatformUtil.ForceRelease = value; }

    [Option(Data, "游戏在线时长(h)", "Hours played", Sort = -996, Min = 0)]
    public float totallTime
    {
        get => OperationPoint.PlayedSeconds / 3600;
        // Hours become seconds: 1.5 is stored as 5400. While no instance exists, the write is
        // dropped.
        set => OperationPoint.instance?.totalTime.Value = value * 3600;
    }

    [Option(Data, "去除广告", "The player has paid to be rid of ads")]
    public bool RemoveAD
    {
        get => Player.IsRemoveAd.Value;
        set
        {
            Player.IsRemoveAd.Value = value;
            // Granting ends here. Taking the purchase away also resets the field's sync state and
            // has the prize wheel check itself again.
            if (value)
                return;
            Player.IsRemoveAd.ResetSyncChangeState();
            AppEngine.GetSystem<TurntableSystem>().CheckState();
        }
    }

    [Option(Data, "奖杯", "Trophies")]
    public int Cup { get => Player.Cup.Value; set => Player.Cup.Value = value; }

    [Option(Data, "Bp", "Points on the pass")]
    public int BattlePass { get => Player.BattlePass.Value; set => Player.BattlePass.Value = value; }

    [Option(Data, "广告累计收入", "Ad income in dollars since its last threshold")]
    public float AD_INCOME { get => AOEReport.TotalAdIncome.Value; set => AOEReport.TotalAdIncome.Value = value; }

    [Option(Data, "首日广告累计收入", "Ad income of the first day")]
    public float OnlineTimeAdLTV { get => AOEReport.OnlineTimeAdLTV.Value; set => AOEReport.OnlineTimeAdLTV.Value = value; }

    [Option(Data, "24H循环广告收入", "Ad income of this day")]
    public float AdLTV_24h { get => AOEReport.AdLTV_24h.Value; set => AOEReport.AdLTV_24h.Value = value; }

    [Option(Data, "72H循环广告收入", "Ad income of these three days")]
    public float AdLTV_72h { get => AOEReport.AdLTV_72h.Value; set => AOEReport.AdLTV_72h.Value = value; }

    [Option(Data, "168H循环广告收入", "Ad income of this week")]
    public float AdLTV_168h { get => AOEReport.AdLTV_168h.Value; set => AOEReport.AdLTV_168h.Value = value; }

    /// <summary>
    /// The three start times are edited as text. SetDate leaves the stored time alone when the text
    /// is not a date.
    /// </summary>
    [Option(Data, "24H循环广告起始时间", "When the day of the ad income began")]
    public string AdStartTime_24h { get => DateText(AOEReport.AdLTVStartTime_24h.Value); set => SetDate(AOEReport.AdLTVStartTime_24h, value); }

    [Option(Data, "72H循环广告起始时间", "When its three days began")]
    public string AdStartTime_72h { get => DateText(AOEReport.AdLTVStartTime_72h.Value); set => SetDate(AOEReport.AdLTVStartTime_72h, value); }

    [Option(Data, "168H循环广告起始时间", "When its week began")]
    public string AdStartTime_168h { get => DateText(AOEReport.AdLTVStartTime_168h.Value); set => SetDate(AOEReport.AdLTVStartTime_168h, value); }

    /// <summary>
    /// Reading and writing go to different places: the setter fills SandboxUserTag, while the
    /// getter asks GetUserTag. A text written here therefore need not read back until
    /// UserTagCheckBox is on.
    /// </summary>
    [Option(Data, "用户分层", "The player's segment; one written here counts while the next switch is on", Sort = 3)]
    public string UserTag { get => UserLayerSystem.GetUserTag(); set => UserLayerSystem.SandboxUserTag.Value = value; }

    [Option(Data, "虚拟分层", "The segment written here takes the place of the real one", Sort = 3)]
    public bool UserTagCheckBox { get => UserLayerSystem.IsSandbox.Value; set => UserLayerSystem.IsSandbox.Value = value; }

    [Option(Data, "清除本地加服务器存档", "Wipes the player here and on the server, then quits", Sort = -999)]
    public void ClearServerData()
    {
        ClearDevice();
        // Walks a copy of the keys, since DeleteTitle may change the dictionary during the loop.
        foreach (int title in TitleData.titleDic.Keys.ToList())
            TitleData.DeleteTitle(title, null);
        // Emptying the device's storage is not enough here: the fields in memory are reset too,
        // before the sync below takes them to the server.
        foreach (var member in Player.Fields)
            member.Reset(true);
        FBLogin.FBLogout();
        // Comes last, so that the emptied record is what gets synced. The callback ignores its
        // arguments and quits whatever the outcome; quitting earlier could cut the sync short.
        Player.DoSync((_, _) => Stage.RequestQuit(), forceExecute: true);
    }

    [Option(Data, "清除本地存档", "Wipes the player on this device, then quits", Sort = -998)]
    public void ClearCache()
    {
        // Signing out comes before the wipe, so that anything it stores is wiped too. No sync
        // follows, unlike in ClearServerData.
        FBLogin.FBLogout();
        ClearDevice();
        Stage.RequestQuit();
    }

    /// <summary>
    /// Replaces the amount in the purse and does not add to it.
    /// </summary>
    [Option(Data, "无限金币", "Gives 999,999 coins")]
    public void AddCoin() => SetCoins(ManyCoins);

    [Option(Data, "清零金币", "Takes all coins away")]
    public void RemoveAllCoin() => SetCoins(0);

    [Option(Data, "显示注册信息", "Tells which accounts are signed in")]
    public void ShowAccountInfo()
    {
        const string Words = "设备注册:{0}fb注册{1}ID{2}";
        var login = PlayerLoginSystem.Current;
        // Both texts take the same three arguments in the same order, so a changed placeholder in
        // one needs the same change in the other. The English one serves where the label can't
        // show the Chinese.
        UIManager.ShowMessage(string.Format(Label.CanShow(Words) ? Words : "Device account: {0}, social account: {1}, ID {2}",
            login.PlayerLogin, login.fbOnline.Value, login.LoginID.Value), 5);
    }

    /// <summary>
    /// A null or empty window name both read as "none".
    /// </summary>
    [Option(Data, "礼包信息", "Tells which gift offer is open")]
    public string WinLevel() => DataManager.businessGiftData.Window is { Length: > 0 } offer ? offer : "none";

    [Option(Data, "重置大转盘", "The prize wheel begins a new turn")]
    public void ResetTurntable() => AppEngine.GetSystem<TurntableSystem>().ResetForTest();

    /// <summary>
    /// By that rate a single ad is worth 100 / 1000 = 0.10 dollars.
    /// </summary>
    [Option(Data, "触发广告收入逻辑", "Counts an ad of which a thousand pay 100 dollars")]
    public void TriggerAd() => AOEReport.AD_INCOME(100);

    /// <summary>
    /// Overwrites the whole stored text, which leaves avatar 1 as the single entry.
    /// </summary>
    [Option(Tools, "清除所有头像", "Takes all avatars away but the first")]
    public void ClearAllHead() => Player.OwnHeadIDs.Value = "1";

    [Option(Others, "GetAllTitle", "Grants every title")]
    public void GetAllTitle()
    {
        foreach (int title in TitleData.config.Keys)
            Player.TitleData.Value.AddTitle(title);
    }

    /// <summary>
    /// A player without a stored group counts as A. Other text must be a name or number that the
    /// enum can parse, or this throws; the setters here store the enum's own name, which parses
    /// back.
    /// </summary>
    private static GroupAB GroupOf(string? stored) => string.IsNullOrEmpty(stored) ? GroupAB.A : Enum.Parse<GroupAB>(stored);

    /// <summary>
    /// Uses the same culture as SetDate, so that a text shown here can be edited and read again on
    /// any device.
    /// </summary>
    private static string DateText(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    private static void SetDate(DatePrefData stored, string text)
    {
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date))
            stored.Value = date;
    }

    // The tables write their cached values back at the end, unless they are told too.
    private static void ClearDevice()
    {
        // Copies the keys first, because deleting changes the collection being walked. Deletion
        // goes through Record, which is how the tables learn of it.
        foreach (string key in Store.Keys.ToList())
            Record.DeleteKey(key);
        PrefUtil.DeleteAll();
    }

    private static void SetCoins(int coins)
    {
        Player.Coin.Value = coins;
        // Raised after the value is stored, so that a listener reading the purse finds the new
        // amount.
        EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.refresh);
    }
}
