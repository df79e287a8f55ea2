/*
 * Keeps the event's sign-in calendar: which days are signed, how many, and until when the player
 * may go on. Signed days are entries of a dictionary inside GeneralData, while the count and the
 * first day are separate stored values, so a full restart has to clear both. Sign raises the
 * count, marks the day, then grants a progress box that has just filled and the day's own gift.
 * StatusOf turns the same entries into what a day shows.
 */
using System.Globalization;
using Framework;
using static Tovel.Game.MarketingActivityControl;

namespace Tovel.Game;

// The event's sign-in calendar.
public sealed partial class ChristmasSystem
{
    public const int TotalDays = 28;

    private const int LeastSignInDays = 15;
    private const string FirstVersionOfThisCalendar = "4.7.1";

    public static readonly DatePrefData LastSignDay = new("CommonActivity.LastSignDay");
    public static readonly DatePrefData FirstSignDate = new("CommonActivity.FirstSignDate");
    public static readonly DatePrefData CircleDate = new("CommonActivity.CircleDate");
    public static readonly IntPrefData SignDays = new("CommonActivity.SignDays");
    public static readonly IntPrefData CircleIndex = new("CommonActivity.CircleIndex");
    public static readonly BoolPrefData PushTags = new("CommonActivity.PushTags");
    /// <summary>
    /// True until MigrateSignIn has restarted the calendar, which it does at most once.
    /// </summary>
    public static readonly BoolPrefData ResetSignData = new("CommonActivity.ResetSignData", true);

    public Dictionary<string, bool> SignInRewardDic => GeneralData.Value.SevenDaysRewardsDatas;

    /// <summary>The days of the older calendar.</summary>
    public List<MarketingActivitiesSignRewardConfig> ChristmasSignInConfigs => OfPlayer<MarketingActivitiesSignRewardConfig>();

    public List<MarketingActivitiesSign7DayRewardConfig> SignIn7DayConfigs => OfPlayer<MarketingActivitiesSign7DayRewardConfig>();

    public List<MarketingActivitiesSignProgressRewardConfig> SignInProgressConfigs =>
        ConfigMgr.GetAll<MarketingActivitiesSignProgressRewardConfig>() ?? [];

    /// <summary>
    /// Needs 28 entries, all true: 27 signed days, or 28 with one false, are not enough.
    /// </summary>
    public bool IsSignAllComplete => SignInRewardDic.Count == TotalDays && !SignInRewardDic.ContainsValue(false);

    public bool IsCommonSignOpen => ReachOpenLevel(MarketingRelativeSystem.SignIn) && CheckSignInCountDownTime(out _);

    /// <summary>A player who begins late still gets fifteen days.</summary>
    public bool CheckSignInCountDownTime(out DateTime end)
    {
        var ownEnd = DaysAfter(FirstSignDate.Value, LeastSignInDays);
        // The later end wins. Beginning with 5 days of the event left gives the player's own
        // fifteen days; with 20 left, EndDate stands. Before any first day is noted, EndDate holds
        // as well.
        end = FirstSignDate.Value != DateTime.MinValue && ownEnd > EndDate ? ownEnd : EndDate;
        return RunsUntil(end);
    }

    /// <summary>
    /// A day may be stored under either key, so both are tried before it counts as unsigned.
    /// </summary>
    public bool IsSignedOn(DateTime date) =>
        SignInRewardDic.GetValueOrDefault(StoredText.Of(date.Date)) || SignInRewardDic.GetValueOrDefault(RegionalKey(date));

    /// <summary>
    /// The order matters: a signed day is Claimed whatever its date, and today is settled before
    /// the comparison with now. Only unsigned past days reach MissedSigninType, where type 1 asks
    /// for an ad, or for coins once ads are removed.
    /// </summary>
    public SignInRewardStatus StatusOf(DateTime day, DateTime now, MarketingActivitiesSignRewardConfig row) =>
        IsSignedOn(day) ? SignInRewardStatus.Claimed
        : day.Date == now.Date ? SignInRewardStatus.Current
        : day > now ? SignInRewardStatus.Unclaimed
        : row.MissedSigninType switch
        {
            1 => Player.IsRemoveAd.Value ? SignInRewardStatus.SupplementarySignatureCoin : SignInRewardStatus.SupplementarySignatureAD,
            2 => SignInRewardStatus.SupplementarySignatureCoin,
            _ => SignInRewardStatus.Unclaimed,
        };

    /// <summary>
    /// Takes a day's gift, and that of the box which it fills. All is granted in this frame, so a kill leaves either all of it or none.
    /// </summary>
    public CommonRewardData Sign(DateTime day, MarketingActivitiesSignRewardConfig row)
    {
        // Counted on every call, so call Sign only for a day that isn't signed yet. It comes
        // before the search for a box: going from 6 to 7 fills the box whose Day is 7.
        SignDays.Value++;
        SetChristmasSignInRewardDic(day, true);
        if (SignInProgressConfigs.Find(box => box.Day == SignDays.Value) is { } full)
            GiftOf(full).Grant();
        // Only the day's own gift is returned; a caller that wants to show the box's gift can
        // build it with GiftOf.
        return new CommonRewardData { Tittle = ActivityRewardTitle, rewardList = row.Items(), RewardSource = RewardLocation.ActivitySignInNew }.Grant();
    }

    public static CommonRewardData GiftOf(MarketingActivitiesSignProgressRewardConfig box) => new()
    {
        Tittle = ActivityRewardTitle,
        rewardList = InventoryData.GetRewards($"{box.RewardID}"),
        RewardSource = RewardLocation.ActivitySignInNew,
    };

    /// <summary>The player's own fifteen days begin when the calendar first opens.</summary>
    public static void NoteFirstDay()
    {
        // MinValue means not begun, so later calls leave the first day alone until the calendar
        // restarts.
        if (FirstSignDate.Value == DateTime.MinValue)
            FirstSignDate.Value = DateMgr.Now.Date;
    }

    /// <summary>The key is the same in every region, so that moving makes no day claimable again.</summary>
    public void SetChristmasSignInRewardDic(DateTime date, bool claimed)
    {
        NoteFirstDay();
        // Removed before the new key is written, so a day has one entry and IsSignAllComplete
        // doesn't count it twice. If both keys are the same text, the next step puts it back.
        SignInRewardDic.Remove(RegionalKey(date));
        SignInRewardDic[StoredText.Of(date.Date)] = claimed;
        GeneralData.Save();
        if (claimed)
            AppEngine.GetSystem<NotificationSystem>().SignedIn(date);
    }

    /// <summary>
    /// Leaves the signed days themselves, which go when GeneralData is cleared.
    /// </summary>
    public void ResetSigninData()
    {
        LastSignDay.Value = DateTime.MinValue;
        RestartCalendar();
    }

    private static List<T> OfPlayer<T>() where T : MarketingActivitiesSignRewardConfig =>
        ConfigMgr.GetAll<T>()?.FindAll(row => row.ConfigID == ConfigMgr.CurUserGroupConfig?.DailySignlevelConfigID) ?? [];

    private static string RegionalKey(DateTime date) => date.Date.ToString(CultureInfo.CurrentCulture);

    private static void RestartCalendar()
    {
        SignDays.Value = 0;
        FirstSignDate.Value = DateTime.MinValue;
        CircleIndex.Value = 0;
        CircleDate.Value = DateTime.MinValue;
    }

    private void MigrateSignIn()
    {
        // The first entry of the queue decides; a missing queue is read as empty text instead of
        // failing.
        var firstVersion = (Player.AppVersionQueue.Value ?? "").Split('|')[0];
        if (!ResetSignData.Value || SyncDataAccesser.CompareVer(firstVersion, FirstVersionOfThisCalendar) >= 0)
            return;
        ResetSignData.Value = false;
        RestartCalendar();
        SignInRewardDic.Clear();
        // The signed days are part of GeneralData, so clearing them lasts only once that record is
        // saved.
        GeneralData.Save();
    }
}
