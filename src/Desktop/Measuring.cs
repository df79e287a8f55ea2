/*
 * The game loop calls BeginFrame and EndFrame around each frame, but nothing is counted until the
 * launcher reports that loading has ended. PictureShown must have been called before the figures
 * are printed, since they need its time. Once the seconds are over, EndFrame prints and asks the
 * stage to quit.
 */
using System.Diagnostics;

namespace Tovel.Desktop;

/// <summary>For --measure: times the start, then so many seconds of whatever is played, prints the figures and quits.</summary>
sealed class Measuring(int seconds)
{
    DateTime? firstPicture, loaded;
    Meter? meter;

    public void PictureShown() => firstPicture = DateTime.UtcNow;

    public void BeginFrame() => meter?.BeginFrame();

    public void EndFrame(bool painted)
    {
        meter?.EndFrame(painted);
        // The meter is made at the end of a frame, so counting begins with the next whole one.
        if (meter is null && Launcher.Loaded) (loaded, meter) = (DateTime.UtcNow, new());
        if (meter is null || (DateTime.UtcNow - loaded!.Value).TotalSeconds < seconds) return;

        var figures = meter.Read(seconds);
        // Counted from the start of the process, so the runtime's own start is included.
        var start = Process.GetCurrentProcess().StartTime.ToUniversalTime();
        Console.WriteLine($"""
            first picture    {(firstPicture!.Value - start).TotalSeconds:0.00} s
            loading ended    {(loaded.Value - start).TotalSeconds:0.00} s
            then, in {seconds} s at {Screen.PixelWidth} x {Screen.PixelHeight}:
            frames           {figures.Frames}, of which {figures.Painted} painted
            a painted frame  {figures.FrameMedian} ms median, {figures.Frame99} ms at the 99th percentile, {figures.FrameWorst} ms at worst
            garbage          {figures.GarbageBytesPerFrame} bytes a frame
            processor        {figures.ProcessorPercent} % of a core
            memory           {figures.MemoryMegabytes} MB, of which {figures.HeapMegabytes} MB are objects
            """);
        Stage.RequestQuit();
    }
}
