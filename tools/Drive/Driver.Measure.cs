using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tovel.Drive;

public sealed partial class Driver
{
    int[] pixels = [];
    Meter? meter;
    int measuredFrom;
    bool atPace;

    /// <summary>From now on every frame is painted, as in a window, and timed. At its pace, too, what is made beside the frames has as long as there.</summary>
    public void StartMeasuring(bool atPace = false)
    {
        this.atPace = atPace;
        Painter.Invalidate();
        Paint();
        Work.Finish();
        (meter, measuredFrom) = (new(), Clock.Frame);
    }

    /// <summary>The figures since <see cref="StartMeasuring"/>; without that, of so many seconds from now.</summary>
    public Figures Measure(double seconds = 2)
    {
        if (meter is null)
        {
            StartMeasuring();
            Run(seconds);
        }
        var figures = meter!.Read((Clock.Frame - measuredFrom) * FrameSeconds);
        (meter, atPace) = (null, false);
        return figures;
    }

    void Frame()
    {
        long began = Stopwatch.GetTimestamp();
        meter?.BeginFrame();
        Stage.Frame(FrameSeconds);
        meter?.EndFrame(Paint());
        double left = FrameSeconds - Stopwatch.GetElapsedTime(began).TotalSeconds;
        if (atPace && left > 0) System.Threading.Thread.Sleep(TimeSpan.FromSeconds(left));
    }

    bool Paint()
    {
        int count = Screen.PixelWidth * Screen.PixelHeight;
        if (pixels.Length != count) pixels = GC.AllocateUninitializedArray<int>(count, pinned: true);
        return Painter.Paint(Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0), Screen.PixelWidth * 4).Count > 0;
    }
}
