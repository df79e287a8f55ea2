using System.Diagnostics;

namespace Tovel.Engine;

/// <summary>What a stretch of frames cost. Times are milliseconds, of the frames that painted something.</summary>
public sealed record Figures(
    int Frames, int Painted, double FrameMedian, double Frame99, double FrameWorst,
    long GarbageBytesPerFrame, double ProcessorPercent, long MemoryMegabytes, long HeapMegabytes);

/// <summary>Measures frames from its making on.</summary>
public sealed class Meter
{
    readonly List<double> painted = [];
    readonly TimeSpan processorAtStart = Environment.CpuUsage.TotalTime;
    long began, garbage;
    int frames;

    public void BeginFrame()
    {
        garbage -= GC.GetAllocatedBytesForCurrentThread();
        began = Stopwatch.GetTimestamp();
    }

    public void EndFrame(bool didPaint)
    {
        garbage += GC.GetAllocatedBytesForCurrentThread();
        if (didPaint) painted.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        frames++;
    }

    /// <summary>The processor's share is that of one core over so many seconds of play.</summary>
    public Figures Read(double seconds)
    {
        double processor = (Environment.CpuUsage.TotalTime - processorAtStart).TotalSeconds;
        painted.Sort();
        double Share(double share) => painted.Count == 0 ? 0 : Math.Round(painted[(int)Math.Ceiling(share * painted.Count) - 1], 2);
        return new(frames, painted.Count, Share(0.5), Share(0.99), Share(1), garbage / Math.Max(1, frames),
            Math.Round(100 * processor / seconds, 1), Environment.WorkingSet >> 20, GC.GetTotalMemory(false) >> 20);
    }
}
