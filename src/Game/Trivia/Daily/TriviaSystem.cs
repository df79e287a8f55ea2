/*
 * Keeps the daily quiz in step with the calendar. CheckStatus is the centre: start, focus, new
 * remote config, a finished download and the timer lead to it; it compares the stored show and
 * round with the player's clock, starts or ends them and sets the next timer. LoadConfig must have
 * run before it. Progress lives in the save object, so a restart goes on from the stored status. A
 * new round begins in NoLevel and turns ReadyToStart once TakeLevel finds its questions. Windows
 * follow through the events and read the rest from the properties.
 */
using Framework;

namespace Trivia;

/// <summary>Where the daily quiz stands. The numbers are stored.</summary>
public enum TriviaStatus
{
    /// <summary>There is no show, or not for this player, or its last round is over.</summary>
    NotOpen = 0,

    /// <summary>The questions of the day have not arrived.</summary>
    NoLevel = 1,

    ReadyToStart = 2,

    /// <summary>A question is due.</summary>
    InProgress = 3,

    /// <summary>The reward of the step waits.</summary>
    AnswerRight = 4,

    /// <summary>Revive, or give up.</summary>
    AnswerWrong = 5,

    /// <summary>The share of the pot waits, for as long as it takes.</summary>
    Success = 6,

    /// <summary>The round is over; the next one begins at midnight.</summary>
    CoolDown = 7,
}

/// <summary>
/// The daily quiz: a show runs for some days, with a round of seven questions on each, against a field of players that shrinks.
/// Days are those of the player's own clock.
/// </summary>
public sealed partial class TriviaSystem
{
    public const int MaxStep = 7;

    private const int MaxDownloads = 3;

    private readonly TriviaSave save = new();
    private readonly TriviaLevelDownloader levelDownloader = new();
    private List<TriviaTimeControlConfig> timeConfigs = [];
    private TriviaRemainingPlayerConfig remainingPlayerConfig = new();
    private TriviaFinalPlayerWeightConfig finalPlayerWeightConfig = new();

    // Waits for the next show, or counts the day down.
    private TimeMgr.Scheduler? scheduler;

    public TriviaSystem()
    {
        // Init runs before anyone can subscribe, so what happens at start is read from
        // CurrentStatus, not learned from an event.
        Init();
        Main.OnApplicationFocusEvent += OnFocus;
        ConfigMgr.onRemoteConfigActivated += OnRemoteConfigActivated;
        Settings.Notification.ValueChanged.Add(CheckNotification);
    }

    public event Action? OnNewIssueStart;
    public event Action? OnIssueEnd;
    public event Action? OnNewRoundStart;
    public event Action? OnRoundEnd;
    public event Action<TimeSpan>? OnRoundRemainingTimeReduce;
    public event Action<TimeSpan>? OnCoolDownTimeReduce;

    public TriviaConfig TriviaConfig { get; private set; } = new();

    public TriviaRewardConfig TriviaRewardConfig { get; private set; } = new();

    public TriviaStatus CurrentStatus
    {
        get => (TriviaStatus)save.CurrentStatus.Value;
        private set => save.CurrentStatus.Value = (int)value;
    }

    public bool IsOpen => CurrentStatus != TriviaStatus.NotOpen;

    public DateTime CurrentIssueStartDate => save.CurrentIssueStartDate.Value;

    public DateTime CurrentIssueEndDate => save.CurrentIssueEndDate.Value;

    /// <summary>
    /// Names the day the round began, which after midnight may be yesterday, until a new round is
    /// set.
    /// </summary>
    public int CurrentRoundId => GetLevelId(save.CurrentRoundStartTime.Value);

    /// <summary>Until the day of the round is over.</summary>
    public TimeSpan RoundRemainingTime
    {
        get
        {
            // The round of 11 March ends at the midnight after it: at 22:30 that leaves 1:30. For
            // a win still unclaimed days later the difference is negative, hence the limit.
            var left = save.CurrentRoundStartTime.Value.Date.AddDays(1) - DateMgr.Now;
            return left > TimeSpan.Zero ? left : TimeSpan.Zero;
        }
    }

    /// <summary>The next round begins when the day of this one is over.</summary>
    public TimeSpan CoolDownRemainingTime => RoundRemainingTime;

    // Who came for quizzes need not play up to it first.
    private int OpenLevel => SDKManager.Channel.Value == (int)ChannelSource.Quiz ? 1 : TriviaConfig.OpenLevel;

    /// <summary>20260311 for 11 March 2026.</summary>
    public static int GetLevelId(DateTime dateTime) => (dateTime.Year * 10000) + (dateTime.Month * 100) + dateTime.Day;

    public void DownLoadLevel(DateTime dateTime) => levelDownloader.StartFetchOnlineLevel(dateTime, MaxDownloads, () =>
    {
        // Questions that arrive late leave a round alone that already has its own.
        if (CurrentStatus == TriviaStatus.NoLevel)
            CheckStatus();
    }).Forget();

    /// <summary>Follows the clock, the player's level and the published shows.</summary>
    public void CheckStatus()
    {
        var now = DateMgr.Now;
        // The first show whose last day is not over, which needs the order by OpenTime made in
        // LoadConfig. Without one, both dates are default and CanOpen says no.
        var window = timeConfigs.Find(window => now <= window.EndTime.Date.AddDays(1));
        var (start, end) = (window?.OpenTime.Date ?? default, window?.EndTime.Date ?? default);

        // Success is left out of both branches, so an unclaimed share outlives midnight and even
        // the show; ClaimFinalReward leads back here afterwards.
        if (CurrentStatus == TriviaStatus.NotOpen && CanOpen(start, end, now))
            StartNewIssue(start, end, now);
        else if (CurrentStatus is not (TriviaStatus.NotOpen or TriviaStatus.Success))
            DoNormalCheck(start, end, now);
        if (CurrentStatus == TriviaStatus.NoLevel)
            TakeLevel(now);

        RunTimer(start - now);
    }

    /// <summary>For developers: goes on from that step.</summary>
    [DevCommand("trivia-step")]
    public static void SetStep(int step) => SystemMgr.TriviaSystem.save.Progress.Value = Math.Clamp(step, 0, MaxStep - 1);

    /// <summary>For developers: forgets all rounds.</summary>
    [DevCommand("trivia-reset")]
    public static void Reset()
    {
        SystemMgr.TriviaSystem.save.Reset();
        SystemMgr.TriviaSystem.Init();
    }

    private static T GetRemote<T>(string key, string defaultText) where T : class
    {
        // A published text that reads as null or throws gives way to the built-in one, whose own
        // errors are not caught.
        try
        {
            if (Json.Read<T>(ConfigMgr.GetConfig(key).StringValue) is { } published)
                return published;
        }
        catch (Exception error)
        {
            Logger.LogException(error);
        }
        return Json.Read<T>(defaultText)!;
    }

    private void Init()
    {
        DownLoadLevel(DateMgr.Now);
        // The config comes before CheckStatus, which needs the shows and the opening level;
        // CheckNotification comes last, as it needs the show's status and dates.
        LoadConfig();
        CheckStatus();
        CheckNotification();
    }

    private void OnFocus(bool focus)
    {
        // Coming back catches up on days that have passed, and CheckStatus sets the timer again
        // that was removed on leaving.
        if (focus)
            CheckStatus();
        else
            TimeMgr.RemoveScheduler(scheduler);
    }

    private void OnRemoteConfigActivated()
    {
        LoadConfig();
        CheckStatus();
    }

    private void LoadConfig()
    {
        TriviaConfig = GetRemote<TriviaConfig>(ConfigMgr.TriviaConfigRemoteConfigKey, TriviaDefaultDefines.TriviaConfigDefault);
        timeConfigs = GetRemote<List<TriviaTimeControlConfig>>(
            ConfigMgr.TriviaTimeControlConfigRemoteConfigKey, TriviaDefaultDefines.TriviaTimeControlConfigDefault);
        remainingPlayerConfig = Json.Read<TriviaRemainingPlayerConfig>(TriviaDefaultDefines.TriviaRemainingPlayerConfigDefault)!;
        TriviaRewardConfig = Json.Read<TriviaRewardConfig>(TriviaDefaultDefines.TriviaRewardConfigDefault)!;
        finalPlayerWeightConfig = Json.Read<TriviaFinalPlayerWeightConfig>(TriviaDefaultDefines.TriviaFinalPlayerWeightConfigDefault)!;
        timeConfigs.Sort((one, other) => one.OpenTime.CompareTo(other.OpenTime));
    }

    /// <summary>
    /// The last day counts only until its round is done: otherwise the CheckStatus at the end of
    /// OnCompleteRound would start the same show again and forget its rounds.
    /// </summary>
    private bool CanOpen(DateTime start, DateTime end, DateTime now) =>
        TriviaConfig.IsOpen
        && Player.ClassicLevel.Value >= OpenLevel
        && start.Date <= now.Date && now.Date <= end.Date
        && !(now.Date == end.Date && save.CompleteRounds.Value.Contains(GetLevelId(now)));

    private void StartNewIssue(DateTime start, DateTime end, DateTime now)
    {
        save.CurrentIssueStartDate.Value = start;
        save.CurrentIssueEndDate.Value = end;
        save.CompleteRounds.Value = [];
        SetNewRoundData(now);
        OnNewIssueStart?.Invoke();
        RegisterCurrentIssueNotifications(end, now);
    }

    private void DoNormalCheck(DateTime start, DateTime end, DateTime now)
    {
        // The first case that fits is taken: the show is over, another show has begun, or another
        // day has. On the same day of the same show nothing changes.
        if (!CanOpen(start, end, now))
        {
            PayStep();
            CurrentStatus = TriviaStatus.NotOpen;
            save.ClearNotifications();
            OnIssueEnd?.Invoke();
        }
        else if (CurrentIssueStartDate.Date != start)
        {
            PayStep();
            OnIssueEnd?.Invoke();
            StartNewIssue(start, end, now);
        }
        else if (save.CurrentRoundStartTime.Value.Date != now.Date)
        {
            // Must come before SetNewRoundData, which sets the progress to 0: a reward for step 3
            // not yet claimed at midnight is looked up by that progress.
            PayStep();
            OnRoundEnd?.Invoke();
            SetNewRoundData(now);
            OnNewRoundStart?.Invoke();
        }
    }

    private void SetNewRoundData(DateTime now)
    {
        save.CurrentRoundStartTime.Value = now.Date;
        save.InitialPlayerCount.Value = save.RemainingPlayers.Value = PlayersAfter(0);
        save.Progress.Value = 0;
        save.FakePlayerInfos.Value = FakePlayerGenerator.GenerateFakePlayersLocal(MaxFakePlayerToShow);
        save.Rewards.Value = [];
        save.ReviveTimes.Value = save.UseCoinReviveTimes.Value = 0;
        // GetPuzzle must not serve the old day's questions while the new ones are on their way.
        save.CurrentRoundLevelData.Value = null;
        CurrentStatus = TriviaStatus.NoLevel;
        TakeLevel(now);
        if (CurrentStatus == TriviaStatus.NoLevel)
            DownLoadLevel(now);
    }

    /// <summary>
    /// Makes the round ready to start whatever the status was, so callers must be in NoLevel.
    /// </summary>
    private void TakeLevel(DateTime now)
    {
        if (levelDownloader.GetLevel(now) is not { } level)
            return;
        save.CurrentRoundLevelData.Value = level;
        CurrentStatus = TriviaStatus.ReadyToStart;
    }

    private void RunTimer(TimeSpan untilStart)
    {
        // One timer at a time, so the old one goes first. A show that opens in 2 hours is checked
        // once after 7200 s; an unclaimed win after midnight has no timer.
        TimeMgr.RemoveScheduler(scheduler);
        if (!IsOpen && untilStart > TimeSpan.Zero)
            scheduler = TimeMgr.AddScheduler(CheckStatus, (float)untilStart.TotalSeconds, 1, 0);
        else if (IsOpen && RoundRemainingTime > TimeSpan.Zero)
            scheduler = TimeMgr.AddScheduler(Tick, 0, -1, 1);
    }

    private void Tick()
    {
        bool resting = CurrentStatus == TriviaStatus.CoolDown;
        var left = RoundRemainingTime;
        if (left > TimeSpan.Zero)
        {
            (resting ? OnCoolDownTimeReduce : OnRoundRemainingTimeReduce)?.Invoke(left);
            return;
        }
        // Comes before CheckStatus, which sets a timer of its own that would otherwise be removed
        // here.
        TimeMgr.RemoveScheduler(scheduler);
        CheckStatus();
        if (!resting)
            OnIssueEnd?.Invoke();
    }
}
