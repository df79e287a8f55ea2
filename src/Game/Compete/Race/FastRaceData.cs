using System.Diagnostics.CodeAnalysis;

namespace Tovel.Game;

/// <summary>What the device remembers of the race: room, stars, the reward that waits, and the double-star boost.</summary>
public sealed class FastRaceData : IData
{
    private const string RewardedKey = "FastRace_RewardedACID";

    /// <summary>When the current race began on this device.</summary>
    public readonly DatePrefData StartTime = new("FastRaceData_StartTime", Clock.Now);

    /// <summary>Stars were won since the home screen last showed it.</summary>
    public bool showButtonEffect { get; set; }

    /// <summary>The server's last word on the race in this run.</summary>
    public RepFastRaceConfigPacketData? RepFastRaceConfigPacketData { get; set; }

    [MemberNotNullWhen(true, nameof(RepFastRaceConfigPacketData))]
    public bool ConfigInit => RepFastRaceConfigPacketData != null;

    public int ActivityID
    {
        get => Record.GetInt(PrefKeys.FastRaceACID, -1);
        set => Record.SetInt(PrefKeys.FastRaceACID, value);
    }

    /// <summary>0 for none.</summary>
    public int RoomId
    {
        get => Record.GetInt(PrefKeys.FastRaceRoomID);
        set => Record.SetInt(PrefKeys.FastRaceRoomID, value);
    }

    public string RoomGroup
    {
        get => Record.GetString(PrefKeys.FastRaceRoomGroup, "0");
        set => Record.SetString(PrefKeys.FastRaceRoomGroup, value);
    }

    public int Score
    {
        get => Record.GetInt(PrefKeys.FastRaceScore);
        set
        {
            Record.SetInt(PrefKeys.FastRaceScore, value);
            showButtonEffect = true;
        }
    }

    public bool CanGetReward
    {
        get => Record.GetBool(PrefKeys.FastRaceCanGetReward);
        set => Record.SetBool(PrefKeys.FastRaceCanGetReward, value);
    }

    /// <summary>An <see cref="InventoryType"/>.</summary>
    public int rewardID
    {
        get => Record.GetInt(PrefKeys.FastRaceRewardID);
        set => Record.SetInt(PrefKeys.FastRaceRewardID, value);
    }

    public int rewardNum
    {
        get => Record.GetInt(PrefKeys.FastRaceRewardNum);
        set => Record.SetInt(PrefKeys.FastRaceRewardNum, value);
    }

    /// <summary>The player has had the reward of this race, whether or not the server has heard of it.</summary>
    public bool Rewarded => Record.HasKey(RewardedKey) && Record.GetInt(RewardedKey) == ActivityID;

    public FRDStarData doubleStatData
    {
        get => field ??= Json.TryRead(Record.GetString(PrefKeys.FastRaceDoubleStarData), out FRDStarData? stored) ? stored : new();
        set => Record.SetObject(PrefKeys.FastRaceDoubleStarData, field = value);
    }

    public void NewActivityStart(int activityId)
    {
        StartTime.Value = Clock.Now;
        RoomId = 0;
        Score = 0;
        ActivityID = activityId;
        CanGetReward = false;
        if (!ConfigInit)
            return;
        SetBoost(FRDStarData.OnOffer);
        RefreshFRStar();
    }

    public void MarkRewarded()
    {
        CanGetReward = false;
        Record.SetInt(RewardedKey, ActivityID);
    }

    /// <summary>Another account has no part in this one's room, stars and reward.</summary>
    public void ForgetAccount()
    {
        (RoomId, Score, CanGetReward) = (0, 0, false);
        Record.DeleteKey(RewardedKey);
    }

    /// <summary>Offers the boost again after its wait, and ends one whose time is up.</summary>
    public void RefreshFRStar()
    {
        if (!ConfigInit)
            return;
        if ((ServerTime - doubleStatData.lastStartTime).TotalMinutes >= RepFastRaceConfigPacketData.doubleStarCDMins)
            SetBoost(FRDStarData.OnOffer);
        if (doubleStatData.todayState == FRDStarData.Running && (doubleStatData.doubleTime - ServerTime).TotalSeconds < 1)
            TodayDoubleStarEnd();
    }

    public void StartTodayDoubleStar()
    {
        doubleStatData.lastStartTime = ServerTime;
        doubleStatData.doubleTime = ServerTime.AddSeconds(GetMaxTime());
        SetBoost(FRDStarData.Running);
    }

    public void TodayDoubleStarEnd() => SetBoost(FRDStarData.Over);

    /// <summary>The seconds of a boost started now: near the end of the race, all that are left.</summary>
    public int GetMaxTime() => RepFastRaceConfigPacketData is { } config
        ? config.countdown > config.doubleStarSeconds + 60 ? config.doubleStarSeconds : config.countdown
        : 0;

    private void SetBoost(int state)
    {
        doubleStatData.todayState = state;
        Record.SetObject(PrefKeys.FastRaceDoubleStarData, doubleStatData);
    }
}

/// <summary>The state of the double-star boost, in server time.</summary>
public sealed class FRDStarData
{
    public const int NeverOffered = -1, OnOffer = 0, Running = 1, Over = 2;

    public DateTime lastStartTime = DateTime.MaxValue;

    /// <summary>When the running boost ends.</summary>
    public DateTime doubleTime = DateTime.MinValue;

    public int todayState = NeverOffered;
}
