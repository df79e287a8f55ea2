using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>The C library's heap, in which every sprite lies.</summary>
public static class NativeHeap
{
    const int TrimThreshold = -1, MapThreshold = -3;

    static readonly bool known = OperatingSystem.IsLinux() && !RuntimeInformation.RuntimeIdentifier.Contains("musl");

    /// <summary>For hosts, before anything else. Only Linux's own C library needs it.</summary>
    public static void Tune()
    {
        if (!known) return;
        // Left alone, it learns that large blocks are usual, and every thread that once made a large sprite keeps the room for one.
        mallopt(MapThreshold, 128 << 10);
        mallopt(TrimThreshold, 1 << 20);
    }

    /// <summary>Gives the holes that sprites have left back to the system. It takes milliseconds: call it on another thread.</summary>
    public static void GiveBack()
    {
        if (known) malloc_trim(0);
    }

    [DllImport("libc")]
    static extern int mallopt(int what, int value);

    [DllImport("libc")]
    static extern int malloc_trim(nint leave);
}
