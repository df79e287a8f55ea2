using System.Diagnostics;

namespace Tovel.Game;

/// <summary>A stopwatch for exchanges with a server; each reading is the total in milliseconds.</summary>
public static class NETSubTimeUtils
{
    private static Stopwatch timewatch = new();

    public static void StopWatchStart() => timewatch = Stopwatch.StartNew();

    public static long StopWatchRecord() => timewatch.ElapsedMilliseconds;

    public static long StopWatchStop()
    {
        timewatch.Stop();
        return timewatch.ElapsedMilliseconds;
    }
}
