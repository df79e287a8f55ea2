namespace Tovel.Game;

/// <summary>The lives of the tile game. Up to five come back by themselves, one in half an hour.</summary>
public sealed class HeartManager
{
    public const int maxCount = 5;

    /// <summary>Minutes to the next life.</summary>
    public const int cycleTime = 30;

    private const string CountKey = "TileUserHeartCount", DueKey = "TileNextGetFreeHeartTime";

    private HeartManager() => Init();

    public static HeartManager Instance => field ??= new();

    /// <summary>A life was spent.</summary>
    public event Action? ConsumeHeartAction;

    /// <summary>So many lives were added.</summary>
    public event Action<int>? RecoverHeartAction;

    /// <summary>When the next life comes; follows the clock while none is missing.</summary>
    public DateTime GetRewardTime { get; private set; }

    /// <summary>Lives that were won or bought may exceed those that come back.</summary>
    public int Count
    {
        get => PrefUtil.GetInt(CountKey, maxCount);
        set => PrefUtil.SetInt(CountKey, value);
    }

    public bool HeartIsMax
    {
        get
        {
            if (Count < maxCount)
                return false;
            // The stored time only matters while it lies ahead; writing it each second would keep the disk awake.
            if (GetRewardTime > ServerTime)
                PrefUtil.SetDate(DueKey, ServerTime);
            GetRewardTime = ServerTime;
            return true;
        }
    }

    /// <summary>The lives that are due, at most two at a time; the checks that follow bring those of a longer absence.</summary>
    public int IncreaseCount => Count >= maxCount ? 0 : Math.Min((ServerTime - GetRewardTime).Minutes / cycleTime + 1, maxCount - Count);

    public bool ClockIsTicking => ServerTime.AddSeconds(1) < GetRewardTime;

    public void Init()
    {
        GetRewardTime = PrefUtil.GetDate(DueKey, ServerTime);
        TimersManager.SetLoopableTimer(1, CheckTime);
    }

    public void CheckTime()
    {
        if (HeartIsMax)
            return;
        // After a clock was turned back, the next life would be further away than any can be.
        var latest = ServerTime.AddMinutes(cycleTime);
        if (GetRewardTime > latest)
            PrefUtil.SetDate(DueKey, GetRewardTime = latest);
        if (ServerTime <= GetRewardTime)
            return;
        int due = IncreaseCount;
        Count = Math.Min(Count + due, maxCount);
        GetNextTime(false);
        if (due > 0)
            RecoverHeartAction?.Invoke(due);
    }

    public void AddIncreaseCount(int count)
    {
        Count += count;
        RecoverHeartAction?.Invoke(count);
    }

    /// <summary>A life that is on its way already keeps its time.</summary>
    public void Consume()
    {
        Count--;
        if (Count < maxCount)
            GetNextTime(true);
        ConsumeHeartAction?.Invoke();
    }

    public void GetNextTime(bool isNewLoop)
    {
        if (HeartIsMax || ClockIsTicking)
            return;
        GetRewardTime = isNewLoop ? ServerTime.AddMinutes(cycleTime) : GetRewardTime.AddMinutes(IncreaseCount * cycleTime);
        PrefUtil.SetDate(DueKey, GetRewardTime);
    }

    /// <summary>The next account begins with all lives.</summary>
    internal void Forget()
    {
        PrefUtil.DeleteKey(CountKey);
        PrefUtil.DeleteKey(DueKey);
        Init();
    }
}
