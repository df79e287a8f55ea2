using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>The C library's heap, in which every sprite lies.</summary>
public static class NativeHeap
{
    const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>For hosts, before anything else. Only Linux's own C library needs it.</summary>
    public static void Tune()
    {
        if (!OperatingSystem.IsLinux() || RuntimeInformation.RuntimeIdentifier.Contains("musl")) return;
        // Left alone, it learns that large blocks are usual, and every thread that once made a large sprite keeps the room for one.
        mallopt(MapThreshold, 128 << 10);
        mallopt(TrimThreshold, 1 << 20);
    }

    [DllImport("libc")]
    static extern int mallopt(int what, int value);
}
