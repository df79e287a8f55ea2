namespace Tovel.Game;

/// <summary>The weekly contest for trophies: the score of the running period, its list, and the result of the one before.</summary>
public sealed class CupWeeklyPlaySystem : ISystem
{
    /// <summary>The time left of a period that is over, or unknown.</summary>
    public const string Finished = "Finished";

    // The rivals go on while the player rests.
    private static readonly TimeSpan ListStands = TimeSpan.FromMinutes(2);

    private Routine? timeLoop;
    private bool inMainHome;
    private int lastPeriod, lastScore = -1, wonLate;
    private DateTime periodEnd = DateTime.MaxValue, lastAsked;

    public CupWeeklyPlaySystem()
    {
        net = new(this);
        InventoryData.Keepers[InventoryType.Cup] = (trophies, _) => AddScore(trophies.count);
    }

    public CupWeeklyPlaySystemNet net { get; }

    /// <summary>Hears the period's time left every second.</summary>
    public Action<string>? TimeAction { get; set; }

    public CupWeeklyRanListInfo? lastWeeklyInfo { get; private set; }

    /// <summary>The tiers, from the first place down.</summary>
    public List<CupWeeklyReward> rewards { get; private set; } = [];

    /// <summary>A result waits to be shown.</summary>
    public bool showRewardDialog { get; set; }

    public CupWeeklyFindData? _CupWeeklyFindData { get; private set; }

    /// <summary>A period runs, and its list can be asked for.</summary>
    public bool HasPeriod => ActivityImg() && Period != 0;

    public string TimeLeft => TimeText(new(GameActivityIng() ? Cup.RepFastRaceConfigPacketData.countdown : 0));

    public bool notReachLevel => Player.ClassicLevel.Value < 1;

    private static CupWeeklyData Cup => DataManager.CupWeeklyData;

    private static int Period => Player.cupMonID.Value;

    public override void InitSystem()
    {
        LoadConfig();
        base.InitSystem();
    }

    public override void LeaveOneHours() => LoadConfig();

    public override void OnEnterUI(GameUI UiToSwitch)
    {
        inMainHome = UiToSwitch == GameUI.Home;
        RefreshFRBtn();
        // A week can end while the game runs, and the next win would be booked on the old one and then wiped.
        if ((inMainHome && Period == 0) || ServerTime >= periodEnd)
            LoadConfig();
        if (rewards.Count == 0)
            GetRewards();
    }

    public bool ActivityImg() => Cup.ConfigInit && !notReachLevel;

    public bool GameActivityIng() => ActivityImg();

    public void LoadConfig() => net.GetConfig();

    public void OnConfigLoad()
    {
        periodEnd = ServerTime.AddSeconds(Cup.RepFastRaceConfigPacketData.countdown);
        if (wonLate > 0 && ServerTime < periodEnd)
        {
            Player.cupMonScore.Value += wonLate;
            wonLate = 0;
        }
        if (Cup.RepFastRaceConfigPacketData.countdown > 0 && Period != 0)
            UpScore(false, null);
        if (Period != Player.cupMonRewardIndex.Value)
            FindResult();
        RefreshFRBtn();
    }

    public void AddScore(int number)
    {
        if (!ActivityImg())
            return;
        if (ServerTime >= periodEnd)
        {
            // The week ended during the level, so this belongs to the next one.
            wonLate += number;
            LoadConfig();
            return;
        }
        Player.cupMonScore.Value += number;
        if (Period != 0)
            UpScore(false, null);
    }

    /// <summary>Uploads the period's whole score, so that one upload makes up for all that failed.</summary>
    public void UpScore(bool getreward, Action<CupWeeklyUploadScoreRepData?>? callback)
    {
        if (notReachLevel)
            return;
        if (Period == 0)
            LoadConfig();
        else
            net.UploadScore(Player.cupMonScore.Value, PlayerInfoSystem.Current.GetPlayerHeadUrl(), callback);
    }

    /// <summary>The last list stands for a while, unless the player's score or the period changes.</summary>
    public void GetRankList(Action<CupWeeklyRanListInfo?>? callback)
    {
        if (lastWeeklyInfo != null && lastScore == Player.cupMonScore.Value && lastPeriod == Period && ServerTime - lastAsked < ListStands)
        {
            callback?.Invoke(lastWeeklyInfo);
        }
        else if (Period == 0)
        {
            LoadConfig();
        }
        else
        {
            net.GetRankList(list =>
            {
                if (list != null)
                    (lastWeeklyInfo, lastScore, lastPeriod, lastAsked) = (list, Player.cupMonScore.Value, Period, ServerTime);
                callback?.Invoke(list);
            });
        }
    }

    public void GetRewards() => net.GetRewards(tiers => rewards = tiers?.OrderBy(tier => tier.rank).ToList() ?? rewards);

    /// <summary>What that place wins; null below the last tier.</summary>
    public CupWeeklyReward? GetRewardInfo(int index) => rewards.Find(tier => tier.rank >= index);

    /// <summary>Grants the reward of the result that was found, once, and tells the server.</summary>
    public void ClaimResult()
    {
        if (_CupWeeklyFindData?.my is not { } mine)
            return;
        showRewardDialog = false;
        if (Cup.HandledID != mine.acId)
        {
            Cup.HandledID = mine.acId;
            if (mine.rewardNum > 0)
            {
                DataManager.Inventory.RewardInventory("", (InventoryType)mine.rewardId, mine.rewardNum, RewardLocation.cupMonthReward,
                    InventoryTrigger.none);
            }
            Store.Flush();
        }
        net.GetReward(mine.acId);
    }

    /// <summary>Results belong to the account: another one must neither get this one's, nor find its own marked as had.</summary>
    public override void ForgetAccount()
    {
        (_CupWeeklyFindData, showRewardDialog, lastWeeklyInfo) = (null, false, null);
        Cup.HandledID = wonLate = 0;
    }

    private static string TimeText(CountDownTime left) =>
        left.TotalSecond < 1 ? Finished : left.Day > 0 ? $"{left.Day:D2}d:{left.Hour:D2}h" : $"{left.Hour:D2}h:{left.Minute:D2}m";

    private void FindResult()
    {
        int asked = Period;
        net.FindReward(result =>
        {
            // Without an answer nothing is noted, so the next configuration asks again.
            if (result == null)
                return;
            if (result.my == null || result.list == null)
                Player.cupMonRewardIndex.Value = asked;
            else if (result.my.acId == Cup.HandledID)
                net.GetReward(result.my.acId);
            else
                Offer(result);
        });
    }

    private void Offer(CupWeeklyFindData result)
    {
        (_CupWeeklyFindData, showRewardDialog) = (result, true);
        HomeTabs.Refresh();
    }

    private void RefreshFRBtn()
    {
        if (inMainHome && ActivityImg())
            timeLoop ??= AppThreadController.instance.StartRoutine(LoopTime());
    }

    private IEnumerator LoopTime()
    {
        while (true)
        {
            if (TimeAction is { } listeners)
                Log.Guard(() => listeners(TimeLeft));
            if (GameActivityIng())
                Cup.RepFastRaceConfigPacketData.countdown--;
            yield return Wait.Seconds(1);
        }
    }
}
