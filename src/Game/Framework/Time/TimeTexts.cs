namespace Framework;

/// <summary>The time left as countdowns show it.</summary>
public static class CTools
{
    /// <summary>The two largest units, such as "2d:3h"; under an hour always minutes and seconds.</summary>
    public static string Get00_00BySeconds(long seconds)
    {
        var span = TimeSpan.FromSeconds(seconds);
        return span.Days >= 1 ? $"{span.Days}d:{span.Hours}h"
            : span.Hours >= 1 ? $"{span.Hours}h:{span.Minutes}m"
            : $"{span.Minutes}m:{span.Seconds}s";
    }
}

/// <summary>The time left as the entrances of events show it.</summary>
public static class TimeUtil
{
    public static string FormatTimeSpan(TimeSpan span) =>
        span <= TimeSpan.Zero ? "Finish"
        : span.TotalMinutes < 1 ? $"{span.Seconds}s"
        : CTools.Get00_00BySeconds((long)span.TotalSeconds);
}

/// <summary>The same text under the name that the windows of events know.</summary>
public static class CommonUtil
{
    public static string FormatTimeSpan(TimeSpan span) => TimeUtil.FormatTimeSpan(span);
}
