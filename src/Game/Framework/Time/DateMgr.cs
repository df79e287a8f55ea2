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

    private static TimeSpan Shift => TimeSpan.FromDays(AppEngine.STimeHeart.offsetDay.Value)
        + new TimeSpan(AppEngine.STimeHeart.offsetHour.Value, AppEngine.STimeHeart.offsetMinute.Value, 0);
}
