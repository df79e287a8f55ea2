/*
 * Estimates the server's time by keeping its difference from the device's UTC clock. Init asks the
 * server at the start, and Execute calls it again after every 600 seconds of frame time. Ask
 * stores the new difference, or counts an error and leaves the old one in force. ServerTime, the
 * time stamp and the subtraction all derive from that difference plus the developer's shift.
 */
namespace Tovel.Game;

/// <summary>The game's "now": the device's clock, corrected by the server's, which the player cannot move.</summary>
public sealed class TimeHeart : IModule
{
    public sealed class ServerTimeInt
    {
        public long time;
    }

    private const float HeartCd = 600;

    private float _heartCd;
    /// <summary>
    /// Starts at 1, so that the time does not count as real before the first good answer.
    /// </summary>
    private int ErrorTimes = 1;
    private TimeSpan fixUTCTime;

    // A developer's shift of the game's clock.
    public DoublePrefData offsetDay { get; } = new("offsetServerTime", 0);
    public IntPrefData offsetHour { get; } = new("offsetServerHour", 0);
    public IntPrefData offsetMinute { get; } = new("offsetServerMinute", 0);

    public Action? OnTimeUpdate { get; set; }

    public DateTime ServerTime => (Clock.UtcNow + fixUTCTime).AddDays(offsetDay).AddHours(offsetHour).AddMinutes(offsetMinute);
    public DateTimeOffset OffsetUtcNow => new(ServerTime.Ticks, TimeSpan.Zero);
    public long CurTimeStamp => XUtils.UTCDateTimeToTimeStamp(ServerTime);

    /// <summary>Whether the last request for the server's time succeeded.</summary>
    public bool IsTimeReal => ErrorTimes == 0;

    public TimeSpan SubtractTimeStamp(long timeStamp) => XUtils.TimeStampToUTCDateTime(timeStamp) - ServerTime;

    public override void Init()
    {
        _heartCd = 0;
        AyncTime();
    }

    public override void Execute(float deltaTime)
    {
        _heartCd += deltaTime;
        if (_heartCd >= HeartCd)
            Init();
    }

    public void Refresh(Action? onRefresh = null)
    {
        // Within a second of the last reset of the counter no new request is made, and the
        // callback runs at once with the time already known.
        if (_heartCd > 1)
        {
            _heartCd = 0;
            AyncTime(onRefresh);
        }
        else
        {
            onRefresh?.Invoke();
        }
    }

    public void AyncTime(Action? callback = null) => Ask(callback).Forget();

    public void TimeGetError(string? error = null)
    {
        ErrorTimes++;
        Log.Info($"The server's time is not known: {error}");
    }

    private async Task Ask(Action? callback)
    {
        var answer = await Web.PostJson(Const.ServerUrl, Json.Write(new BaseRequestParam(ServerCode.ServerTime)));
        if (answer.Accepted<BaseResponseData<ServerTimeInt>>()?.data is { } data)
        {
            // With the server at 12:00:10 and the device at 12:00:00 this is +10 seconds. The
            // developer's shift is left out here, or it would cancel itself in ServerTime.
            fixUTCTime = XUtils.TimeStampToUTCDateTime(data.time) - Clock.UtcNow;
            ErrorTimes = 0;
            Log.Guard(() => OnTimeUpdate?.Invoke());
        }
        else
        {
            TimeGetError(answer.Ok ? "the answer holds none" : answer.Error);
        }
        // Called after success and failure alike; a caller that needs to know which checks
        // IsTimeReal.
        callback?.Invoke();
    }
}
