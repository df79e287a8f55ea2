using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The season's pass: a free and a paid track of rewards over the trophies won, and a repeating box behind them.</summary>
public sealed partial class BattlePassSystem : ISystem
{
    private const int LastLockedLevel = 18;
    private const int FreeStep = 0, PaidStep = 1;
    private const double PauseBetweenQuestions = 10;
    private const string CoinsInstead = "10,-1,500";

    public readonly List<BPConfigData> freeReward = [], payReward = [];

    /// <summary>The avatar or frame that the paid track has just granted, until the report has read it.</summary>
    public string getHeadFrame = "";

    private double nextQuestion;
    private bool started;

    public BattlePassConfig? config { get; private set; }

    /// <summary>The player's layer of the season.</summary>
    public BattlePass_configData? data { get; private set; }

    public BPConfigData? infiniteBox { get; private set; }

    /// <summary>A season has been loaded.</summary>
    public bool isInit { get; private set; }

    private static BattlePassData Progress => Player.BattlePassData.Value;

    private InitData? Season => config?.data?.init;

    public static List<InventoryInfo> GetRewards(string? rewardText) => InventoryData.ReadRewards(rewardText);

    /// <summary>The different kinds of item in these texts, each with a count of 0.</summary>
    public static List<InventoryInfo> KindsOf(params IEnumerable<string> rewardTexts) =>
    [
        .. rewardTexts.SelectMany(GetRewards).DistinctBy(item => (item.type, item.subId))
            .Select(item => new InventoryInfo(item.type, 0, item.subId)),
    ];

    public BattlePassSystem() => InventoryData.Granted += NoteStep;

    public override void InitSystem()
    {
        started = true;
        Log.Guard(OnConfigLoaded);
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
        base.InitSystem();
    }

    // For the reports: which step was rewarded.
    private void NoteStep(RewardLocation source, int id)
    {
        int? StageOf(List<BPConfigData> track) => track.Find(step => step.id == id.ToString()) is { } step ? GetCurrentStage(step.trophy) : null;

        var notes = BQRewardSuppData.data;
        if (source == RewardLocation.TravelPassPay)
            notes.bp_pay_step_N = StageOf(payReward) ?? -1;
        else if (source == RewardLocation.TravelPassFree)
            notes.bp_free_step_N = StageOf(freeReward) ?? notes.bp_free_step_N;
    }

    public override void Shut()
    {
        base.Shut();
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, OnPurchaseSucceed);
    }

    // A season can end while the game runs, and trophies count for nothing until the next one is known.
    public override void OnEnterUI(GameUI UiToSwitch)
    {
        if (Season?.type == 1 && IsOutofDeadine())
            WebConfigMgr.Refresh<BattlePassConfig>();
    }

    public bool Bp_WhetherOpen() => UnlockLevel() && Season?.type == 1 && !IsOutofDeadine();

    public bool UnlockLevel() => Player.ClassicLevel.Value > LastLockedLevel;

    public bool IsOutofDeadine() => Season?.showTime < AppEngine.STimeHeart.CurTimeStamp;

    /// <summary>For windows that see the season's end: one question at a time, and a pause after each answer.</summary>
    public void AskForNextSeason()
    {
        if (Clock.RealTime < nextQuestion)
            return;
        nextQuestion = double.MaxValue;
        WebConfigMgr.Refresh<BattlePassConfig>((_, _) =>
        {
            nextQuestion = Clock.RealTime + PauseBetweenQuestions;
            EventDispatcher.TriggerEvent(GlobalEvents.BattlePassState);
        });
    }

    /// <summary>Takes the season from its record; a newer season than the player's begins from nothing.</summary>
    public void OnConfigLoaded()
    {
        // The stored copy is read before the player's record is.
        if (!started)
            return;
        config = WebConfigMgr.Get<BattlePassConfig>();
        if (config.data == null)
            return;
        JoinSeason();

        freeReward.Clear();
        payReward.Clear();
        infiniteBox = null;
        isInit = true;
        data = config.data.GetLayerData();
        if (data == null)
            return;
        freeReward.AddRange(data.list.Where(step => step.paid == FreeStep));
        payReward.AddRange(data.list.Where(step => step.paid == PaidStep));
        infiniteBox = data.list.FindLast(step => step.paid is not (FreeStep or PaidStep));
        foreach (var step in payReward.Where(step => !Progress.ownedList.Contains(step.id)))
            step.rewardId = string.Join(';', step.rewardId.Split(';').Select(entry => IsOwnedHead(InventoryData.ReadRewards(entry).FirstOrDefault()) ? CoinsInstead : entry));
        InitData();
    }

    /// <summary>Marks the reached steps claimable, and unmarks those that the season doesn't have.</summary>
    public void InitData()
    {
        // A record that was replaced since the season was loaded may be of an older one, and would lose what it wins from here on.
        JoinSeason();

        foreach (var step in Progress.IsPay ? payReward.Concat(freeReward) : freeReward)
        {
            if (step.trophy <= Player.BattlePass.Value && !Progress.rewardList.Contains(step.id) && !Progress.ownedList.Contains(step.id))
                Progress.AddRewardID(step.id);
        }
        Progress.rewardList.FindAll(id => GetBpData(id) == null).ForEach(Progress.RemoveRewardID);
    }

    /// <summary>Only the store's success opens the paid track.</summary>
    public void OnPurchaseSucceed(IapProductConfig_Data product)
    {
        if (!product.ProductID.Contains("battlepass"))
            return;
        OpenPaidTrack();
        Store.Flush();
        EventDispatcher.TriggerEvent(GlobalEvents.BattlePassState);
    }

    public void OpenPaidTrack()
    {
        Progress.IsPay = true;
        InitData();
    }

    // An older season than the record's is a device that is behind, and must not wipe what was won and bought elsewhere.
    private void JoinSeason()
    {
        if (Season is not { } season)
            return;
        if (season.id > Player.BattlePassId.Value)
        {
            bool stillPaid = Progress.IsPay && Progress.SeasonEnd >= AppEngine.STimeHeart.CurTimeStamp;
            if (Player.BattlePassId.Value != 0)
                Progress.IsNewSeason = true;
            Player.BattlePassId.Value = season.id;
            Progress.ClearRewardList();
            Progress.IsPay = stillPaid;
            Player.BattlePass.ResetLastValue();
        }
        if (season.type == 1 && season.id == Player.BattlePassId.Value && season.showTime != Progress.SeasonEnd)
            Progress.SeasonEnd = season.showTime;
    }

    private static bool IsOwnedHead(InventoryInfo? item) => item?.type switch
    {
        InventoryType.HeadPortrait => AppEngine.GetSystem<HeadSystem>().IsHeadOwned(item.subId),
        InventoryType.HeadFrame => AppEngine.GetSystem<HeadSystem>().IsHeadFrameOwned(item.subId),
        _ => false,
    };
}
