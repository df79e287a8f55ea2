/*
 * Decides whether the ready rewarded video earns the player coins, and how many.
 * TryActivateIncentive takes the video's eCPM, picks a tier within the daily caps and, for the
 * high tier, stores the start of its limited time. The caller reports the end of an offer through
 * RecordTierConsumed, which writes today's date into the stored list that the caps are counted
 * from. TryRestoreT1State picks up a high offer from its stored start. The settings are read on
 * first use and again whenever the remote config is activated.
 */
using System.Globalization;
using Framework;
using Tovel.Game;

namespace Game;

/// <summary>The pet's offer of coins for a video: how many by what the video pays, and how often a day.</summary>
public sealed class EcpmIncentiveSystem : ISystem
{
    private const string DateForm = "yyyy-MM-dd";
    private const double DaysKept = 3;

    private EcpmIncentiveConfig? _config;

    public EcpmIncentiveConfig Config => _config ?? LoadConfig();

    private static LocalData Stored => DataMgr.localData;

    public override void InitSystem()
    {
        ConfigMgr.onRemoteConfigActivated += OnRemoteConfigRefreshed;
        base.InitSystem();
    }

    public override void Shut()
    {
        ConfigMgr.onRemoteConfigActivated -= OnRemoteConfigRefreshed;
        base.Shut();
    }

    /// <summary>A text that can't be read leaves the defaults, which are closed.</summary>
    public EcpmIncentiveConfig LoadConfig() =>
        _config = Json.TryRead(ConfigMgr.GetConfig("EcpmIncentiveConfig").Text, out EcpmIncentiveConfig? read) ? read : new();

    public void OnRemoteConfigRefreshed() => LoadConfig();

    public bool IsFeatureAvailable() => Config.IsOpen && Player.ClassicLevel.Value >= Config.MinLevel;

    public IncentiveTier DetermineIncentiveTier(float ecpm)
    {
        // A high price whose daily cap is used up falls through to the middle tier. With the
        // default settings 30 gives T1, or T2 after three T1 today; 20 gives T2 and 10 gives T3.
        // The hard floor must be exceeded, not just reached, even if the threshold is set below
        // it.
        if (ecpm > Config.HardFloor && ecpm >= Config.HighEcpmThreshold && CheckT1DailyLimit())
            return IncentiveTier.T1_HighValue;
        return ecpm >= Config.MidEcpmThreshold && CheckT2DailyLimit() ? IncentiveTier.T2_MidValue : IncentiveTier.T3_StatusQuo;
    }

    /// <summary>
    /// Counts offers that were used up, not those that were made, so an offer does not touch the
    /// cap until RecordTierConsumed is called.
    /// </summary>
    public bool CheckT1DailyLimit() => CountToday(Stored.T1DisplayDates.Value) < Config.T1DailyCap;

    public bool CheckT2DailyLimit() => CountToday(Stored.T2DisplayDates.Value) < Config.T2DailyCap;

    public void RecordT1Display() => AddToday(Stored.T1DisplayDates);

    public void RecordT2Display() => AddToday(Stored.T2DisplayDates);

    public void ActivateTier(IncentiveTier tier, float ecpm)
    {
        if (tier == IncentiveTier.T1_HighValue)
            Stored.T1IncentiveStartTime.Value = DateMgr.Now;
    }

    public int GetCoinAmount(IncentiveTier tier) => tier switch
    {
        IncentiveTier.T1_HighValue => Config.T1CoinAmount,
        IncentiveTier.T2_MidValue => Config.T2CoinAmount,
        _ => 0,
    };

    /// <summary>Seconds for which the high offer that is running stays.</summary>
    public int GetRemainingTime()
    {
        var start = Stored.T1IncentiveStartTime.Value;
        // MinValue stands for no running offer. Fractions of a second are cut off: of 300 seconds,
        // 1 is left after 299.9 and 0 after 300.
        return start == DateTime.MinValue ? 0 : Math.Max(0, Config.T1DurationSec - (int)(DateMgr.Now - start).TotalSeconds);
    }

    /// <summary>Makes an offer for the video that is ready, if it pays enough.</summary>
    public bool TryActivateIncentive(out IncentiveTier tier, out int coinAmount, out float ecpm)
    {
        (tier, coinAmount, ecpm) = (IncentiveTier.T0_Hidden, 0, (float)AdManager.GetEcpm(AdType.Reward));
        // On this way out the tier is T0_Hidden, while a video that pays too little leaves
        // T3_StatusQuo; both give 0 coins, and the eCPM is filled in either way.
        if (!IsFeatureAvailable() || ecpm <= 0)
            return false;
        tier = DetermineIncentiveTier(ecpm);
        if (tier == IncentiveTier.T3_StatusQuo)
            return false;
        coinAmount = GetCoinAmount(tier);
        ActivateTier(tier, ecpm);
        return true;
    }

    /// <summary>Finds the high offer that was running before; one that has run out is used up.</summary>
    public bool TryRestoreT1State(out int remainingTime)
    {
        remainingTime = GetRemainingTime();
        // Nothing left but a start still stored means that the time ran out unseen. It is counted
        // under today's date, and clearing the start keeps it from being counted again.
        if (remainingTime == 0 && Stored.T1IncentiveStartTime.Value != DateTime.MinValue)
            RecordTierConsumed(IncentiveTier.T1_HighValue);
        return remainingTime > 0;
    }

    /// <summary>Its video was watched, or its time is over.</summary>
    public void RecordTierConsumed(IncentiveTier tier)
    {
        if (tier == IncentiveTier.T2_MidValue)
            RecordT2Display();
        if (tier != IncentiveTier.T1_HighValue)
            return;
        RecordT1Display();
        Stored.T1IncentiveStartTime.Value = DateTime.MinValue;
    }

    private static string Today => DateMgr.Now.ToString(DateForm, CultureInfo.InvariantCulture);

    private static int CountToday(List<string> dates)
    {
        // Counting also tidies the list. A date is read as its midnight, so on Thursday noon
        // Monday's is 3.5 days old and goes, while Tuesday's at 2.5 stays; text that is no date
        // goes too.
        dates.RemoveAll(text => !DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) || (DateMgr.Now - date).TotalDays > DaysKept);
        return dates.Count(text => text == Today);
    }

    /// <summary>
    /// Adds the date even if it is there already, as each repeat is one use. The list is replaced
    /// so that the change passes through Value.
    /// </summary>
    private static void AddToday(ObjectPrefData<List<string>> dates) => dates.Value = [.. dates.Value, Today];
}
