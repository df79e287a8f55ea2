namespace Scripts.Utility;

/// <summary>A number of seconds, split up for the text of a countdown.</summary>
public sealed class CountDownTime(int seconds = 0)
{
    public const int DaySeconds = 86400;
    public const int HourSeconds = 3600;
    public const int MinuteSeconds = 60;

    public int TotalSecond { get; private set; } = seconds;
    public int Day => TotalSecond / DaySeconds;
    public int TotalHour => TotalSecond / HourSeconds;
    public int Hour => TotalSecond % DaySeconds / HourSeconds;
    public int TotalMinute => TotalSecond / MinuteSeconds;
    public int Minute => TotalSecond % HourSeconds / MinuteSeconds;
    public int Second => TotalSecond % MinuteSeconds;

    public void SetSeconds(int seconds) => TotalSecond = seconds;

    public void Reduce() => TotalSecond = Math.Max(0, TotalSecond - 1);

    public string ToDoubleDigitString() => TotalSecond >= DaySeconds ? ToString() : ToHourString();

    /// <summary>Hours and minutes, however many hours there are; in the last one minutes and seconds.</summary>
    public string ToHourString() => TotalHour > 0 ? $"{TotalHour:D2}h:{Minute:D2}m" : $"{Minute:D2}m:{Second:D2}s";

    public override string ToString() => Day > 0 ? $"{Day}d:{Hour}h" : $"{TotalHour}:{Minute:D2}:{Second:D2}";
}
