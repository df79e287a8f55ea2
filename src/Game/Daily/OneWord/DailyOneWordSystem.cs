namespace Tovel.Game;

/// <summary>The one-word puzzle: follows the server's timetable by the server's clock, and keeps the rules of the extra puzzles.</summary>
public sealed class DailyOneWordSystem : ISystem
{
    private const int OpensAt = 20;

    /// <summary>Ten days of them.</summary>
    private const int SolvedKept = 30;

    private List<OneWordLevel> _levels = [], _ex_levels = [];
    private OneWordData? configData;
    private float _deltaTime;
    private Action<int>? _OnTimeUpdate;

    /// <summary>Hears the whole seconds until the next puzzle, every second.</summary>
    public event Action<int> OnTimeUpdate
    {
        add => _OnTimeUpdate = _OnTimeUpdate - value + value;
        remove => _OnTimeUpdate -= value;
    }

    /// <summary>The ids that the last one alone can't tell, so that a clock that is turned back brings no word twice.</summary>
    private static string[] Solved
    {
        get => (SolvedField.Value ?? "").Split(',');
        set => SolvedField.Value = string.Join(',', value);
    }

    private static SyncField<string> SolvedField => Player.Field<string>(nameof(PlayerSyncData.oneWordSolved));

    public OneWordLevel? curLevel { get; private set; }

    public DateTime nextLevelTime { get; private set; } = DateTime.MaxValue;

    public bool IsReady => curLevel != null && AppEngine.STimeHeart.IsTimeReal;

    public bool IsUnlocked => Player.ClassicLevel.Value >= OpensAt;

    public bool IsEnable => curLevel != null && IsUnlocked;

    public bool IsCompleted => curLevel != null && (Player.OneWordLastCompleteID.Value == curLevel.QuestionId || Solved.Contains(curLevel.QuestionId));

    /// <summary>The extra puzzle that was unlocked last.</summary>
    public OneWordLevel? ExLevel => Player.OneWordCurExID.Value is { Length: > 0 } id ? _ex_levels.Find(level => level.QuestionId == id) : null;

    /// <summary>An unsolved extra puzzle was unlocked during the current one.</summary>
    public bool IsExLevelEnable =>
        curLevel != null && Player.OneWordExLevelStartID.Value == curLevel.QuestionId
        && ExLevel is { } extra && !IsExLevelCompleted(extra.QuestionId);

    public bool IsAllCompleted => IsCompleted && !IsExLevelEnable;

    /// <summary>A video may unlock a further extra puzzle.</summary>
    public bool CanRefreshExLevel => IsCompleted && GetExLevel() is { } offered && Player.OneWordCurExID.Value != offered.QuestionId;

    public override void InitSystem()
    {
        // Whoever tells the time can tell the timetable too, if it could not be had before.
        AppEngine.STimeHeart.OnTimeUpdate += Load;
        Load();
        base.InitSystem();
    }

    public override void Execute(float deltaTime)
    {
        _deltaTime += deltaTime;
        if (_deltaTime <= 1)
            return;
        _deltaTime = 0;
        UpdateTime();
    }

    /// <summary>Asks for the timetable, unless the one that is held has a puzzle for now and more to come.</summary>
    public void Load()
    {
        FindCurrent();
        if (_levels.Count <= 2 || curLevel == null)
            Ask(new BaseRequestParam(ServerCode.OneWordLib), null);
    }

    public void LoadByTime(long timeStamp) =>
        Ask(new OneWordTimeRequest { sTime = timeStamp }, () => UIManager.ShowMessage("One word loaded successfully!"));

    public void UpdateTime()
    {
        if (curLevel == null)
            FindCurrent();
        int left = curLevel == null ? 0 : (int)(nextLevelTime - ServerTime).TotalSeconds;
        if (curLevel != null && left <= 0)
        {
            FindCurrent();
            // The timetable has run out under a game that was left open for days.
            if (curLevel == null)
                Load();
        }
        _OnTimeUpdate?.Invoke(Math.Max(0, left));
    }

    public int GetUnlockLevel() => configData?.StartLevel ?? OpensAt;

    public bool IsExLevel(string levelId) => _ex_levels.Exists(level => level.QuestionId == levelId);

    public bool IsExLevelCompleted(string id) => Player.OneWordLastCompleteExID.Value.Split(',').Contains(id);

    /// <summary>The extra puzzle on offer: the newest that has opened and is not solved.</summary>
    public OneWordLevel? GetExLevel() => _ex_levels.FindLast(level => level.UtcStartTime() < ServerTime && !IsExLevelCompleted(level.QuestionId));

    /// <summary>What the board plays.</summary>
    public OneWordLevel? GetCurrentGameLevel() => IsExLevelEnable ? ExLevel : curLevel;

    /// <summary>Unlocks the extra puzzle on offer, for a video watched on the board of that puzzle.</summary>
    public void SetExLevelEnable(string levelID)
    {
        if (GetExLevel() is not { } offered)
            return;
        if (!IsExLevel(levelID))
            Player.OneWordExLevelStartID.Value = levelID;
        Player.OneWordCurExID.Value = offered.QuestionId;
    }

    public void CompleteCurLevel(string levelID)
    {
        if (levelID != Player.OneWordCurExID.Value)
        {
            Player.OneWordLastCompleteID.Value = levelID;
            Solved = [.. Solved.TakeLast(SolvedKept - 1), levelID];
            return;
        }
        string[] solved = Player.OneWordLastCompleteExID.Value.Split(',');
        Player.OneWordLastCompleteExID.Value = string.Join(',', (solved.Length >= 11 ? solved[^9..] : solved).Append(levelID));
    }

    private void Ask(BaseRequestParam request, Action? accepted) => WebRequestPostUtility.Instance.PostJson(Const.ServerUrl, answer =>
    {
        if (answer.Accepted<OneWordResponseData>() is not { } reply)
            return;
        if (reply.data != null)
            Adopt(reply.data);
        accepted?.Invoke();
    }, Json.Write(request));

    private void Adopt(OneWordData timetable)
    {
        configData = timetable;
        _levels = [.. timetable.Levels.OrderBy(level => level.UtcStartTime())];
        _ex_levels = [.. timetable.ExLevels.OrderBy(level => level.UtcStartTime()).ThenByDescending(level => level.Order)];
        FindCurrent();
        AppEngine.GetSystem<NotificationSystem>().SendNotification();
        EventDispatcher.TriggerEvent(GlobalEvents.DailyOneWordLoaded);
    }

    // The last entry is never played: it only marks where the one before it ends.
    private void FindCurrent()
    {
        var now = ServerTime;
        int next = _levels.FindIndex(level => level.UtcStartTime() > now);
        (curLevel, nextLevelTime) = next > 0 ? (_levels[next - 1], _levels[next].UtcStartTime()) : (null, DateTime.MaxValue);
    }
}
