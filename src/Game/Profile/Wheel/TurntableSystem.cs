/*
 * Tracks how many spins the player has made in the current turn and derives from that count which
 * kind of spin comes next. The count, the end time and the waiting flag are saved preferences; the
 * section is recomputed by CheckState and goes stale when the count changes without it. A spin is
 * bracketed by OnRollStart and OnRollEnd, while UpdateTime, driven by Execute and by the time
 * heartbeat, ends the turn when the countdown reaches zero.
 */
using Config;

namespace Scripts_Game.Managers;

/// <summary>The prize wheel's turns: free spins, then spins for a video, then golden ones from the store, then a wait.</summary>
public sealed class TurntableSystem : ISystem
{
    private readonly IntPrefData rollTimes = new("turntable_day_roll", 0);
    private readonly DatePrefData nextResetTime = new("turntable_next_reset_time", DateTime.MinValue);

    /// <summary>While it is set no countdown runs, and no turn ends.</summary>
    private readonly BoolPrefData newTurnWaiting = new("turntable_new_turn_wait", false);

    private Action<int>? timeListeners;
    private float _deltaTime;

    /// <summary>Hears the seconds left in the turn once a second; 0 while no countdown runs.</summary>
    public event Action<int> OnTimeUpdate
    {
        // Removing before adding keeps a handler that subscribes twice from being called twice.
        add => timeListeners = timeListeners - value + value;
        remove => timeListeners -= value;
    }

    public TurnTableReward_Data? configData { get; private set; }

    public SectionType CurSection { get; private set; }

    /// <summary>The home screen has not yet offered the wheel in this run.</summary>
    public bool canPopup { get; set; }

    public int RewardMultiple => configData?.PayMultiple ?? 0;

    public string PayID => configData?.PayProductID ?? "";

    private static TurntableRewardVideoConfig Video =>
        (TurntableRewardVideoConfig)FireBaseSDK.GetRewardVideoConfig(AdManager.RewardVideoCallPlace.Turntable);

    public override void InitSystem()
    {
        // The flag is saved, so a run that stopped during a spin or between turns would otherwise
        // start with the countdown blocked.
        newTurnWaiting.Value = false;
        canPopup = true;
        AppEngine.STimeHeart.OnTimeUpdate += UpdateTime;
        EventDispatcher.AddEventListener(GlobalEvents.RemoveAD, CheckState);
        configData = PreLoadManager.GetPreLoadConfig<TurnTableReward>("TurnTableReward_rewardv2.asset")?.dataList.FirstOrDefault();
        UpdateTime();
        // UpdateTime picks the section before it may zero the count, so the section is picked
        // again here.
        CheckState();
        base.InitSystem();
    }

    public override void Execute(float deltaTime)
    {
        if ((_deltaTime += deltaTime) <= 1)
            return;
        _deltaTime = 0;
        UpdateTime();
    }

    public void CheckState()
    {
        if (configData is not { } wheel)
            return;
        // Negative until the free and video spins are used up. With 1 free, 2 video and 5 paid
        // spins, a count of 0 gives -3 (free), 1 gives -2 (video), 3 gives 0 (paid) and 8 gives 5
        // (limit). A player without ads goes from free straight to paid.
        int paidSpins = rollTimes.Value - wheel.FreeTimes - wheel.AdFreeTimes;
        if (wheel.TurntableSwitch == 0)
            CurSection = SectionType.none;
        else if (paidSpins >= wheel.PayMaxTimes)
            CurSection = SectionType.limit;
        else if (rollTimes.Value < wheel.FreeTimes)
            CurSection = SectionType.free;
        else
            CurSection = paidSpins >= 0 || Player.IsRemoveAd.Value ? SectionType.pay : SectionType.ad_free;
    }

    public void UpdateTime()
    {
        CheckState();
        // Fractions are cut off, so 59.8 seconds show as 59 and anything under one second counts
        // as over. The clamp turns a past end time into 0.
        int seconds = newTurnWaiting.Value ? 0 : (int)Math.Clamp((nextResetTime.Value - ServerTime).TotalSeconds, 0, int.MaxValue);
        if (seconds == 0 && !newTurnWaiting.Value)
            EndTurn();
        timeListeners?.Invoke(seconds);
    }

    public bool IsReady() => AdManager.HasRewardAd() && Video.IsOpen && Player.ClassicLevel.Value >= Video.BeginLevel;

    /// <summary>
    /// Free spins must pass IsReady just as video spins do; only paid ones need no ad.
    /// </summary>
    public bool IsEnable() => CurSection switch
    {
        SectionType.none or SectionType.limit => false,
        SectionType.pay => true,
        _ => IsReady(),
    };

    public bool CanStartCountDiwnTime() => !newTurnWaiting.Value;

    /// <summary>The spin that makes the wheel golden sets the end of the turn.</summary>
    public void OnRollStart()
    {
        // Counted before CheckState, so the section is that of the next spin. With 1 free and 2
        // video spins, the third spin brings the count to 3 and starts the countdown; later paid
        // spins find an end time still ahead and leave it.
        rollTimes.Value++;
        newTurnWaiting.Value = true;
        CheckState();
        if (CurSection == SectionType.pay && nextResetTime.Value <= ServerTime)
            nextResetTime.Value = ServerTime.AddSeconds(Video.ResetPeriod);
    }

    public void OnRollEnd()
    {
        newTurnWaiting.Value = false;
        AppEngine.GetSystem<NotificationSystem>().SendNotification();
    }

    /// <summary>Draws the slot of a spin; -1 when there can be none.</summary>
    public int RollIndex() => CusRandom.RandomByWeightStr(CurSection switch
    {
        SectionType.free => configData?.NormalProbability,
        SectionType.ad_free => configData?.AdProbability,
        SectionType.pay => configData?.PayProbability,
        _ => null,
    });

    /// <summary>The prizes in the order of the slots.</summary>
    public List<InventoryInfo> GetWheelRewards(bool goldenWheel)
    {
        // Entries read "type,count,subId", with the count defaulting to 1: "2,50|3" gives 50 of
        // type 2 and 1 of type 3. A part that is not a number throws.
        string prizes = (goldenWheel ? configData?.PayReward : configData?.Reward) ?? "";
        return [.. prizes.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(entry => PrizeOf(entry.Split(',')))];
    }

    public void ResetForTest()
    {
        EndTurn();
        nextResetTime.Value = DateTime.MinValue;
        CheckState();
    }

    private static InventoryInfo PrizeOf(string[] parts) =>
        new((InventoryType)int.Parse(parts[0]), parts.Length > 1 ? int.Parse(parts[1]) : 1, parts.ElementAtOrDefault(2));

    private void EndTurn()
    {
        // Raising the flag keeps UpdateTime from ending the turn again on the next tick; OnRollEnd
        // lowers it.
        newTurnWaiting.Value = true;
        rollTimes.Value = 0;
    }
}
