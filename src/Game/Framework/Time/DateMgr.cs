namespace Framework;

/// <summary>The game's clocks, with the shift that a developer can set.</summary>
public static class DateMgr
{
    /// <summary>The server's clock.</summary>
    public static DateTime UtcNow => ServerTime;

    /// <summary>The device's local time.</summary>
    public static DateTime Now => Clock.Now + Shift;

    public static DateTimeOffset OffsetUtcNow => new DateTimeOffset(Clock.UtcNow.Ticks, TimeSpan.Zero) + Shift;

    public static DateTimeOffset OffsetNow => OffsetUtcNow.ToLocalTime();

    /// <summary>For a moment on the player's own wall clock, as events are published.</summary>
    public static long ToUnixSeconds(DateTime local) =>
        (long)(local - DateTime.UnixEpoch - TimeZoneInfo.Local.GetUtcOffset(local)).TotalSeconds;

    private static TimeSpan Shift => TimeSpan.FromDays(AppEngine.STimeHeart.offsetDay.Value)
        + new TimeSpan(AppEngine.STimeHeart.offsetHour.Value, AppEngine.STimeHeart.offsetMinute.Value, 0);
}
