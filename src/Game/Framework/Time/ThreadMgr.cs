using SynchronizationContext = System.Threading.SynchronizationContext;

namespace Framework;

/// <summary>Lets code on another thread hand work to the main one.</summary>
public static class ThreadMgr
{
    public static SynchronizationContext? UIThread { get; private set; }

    public static void Init() => UIThread = SynchronizationContext.Current;
}
