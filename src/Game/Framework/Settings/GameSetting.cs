namespace VideZozadazor;

/// <summary>What kind of build runs, and the hook that hands logged exceptions to the crash reporter.</summary>
public static class GameSetting
{
    public static int BuildVersion { get; private set; }
    public static bool IsDebugMode { get; private set; }
    public static bool IsAllowDebugSandBoxDispatchEvent { get; set; }

    public static void Init()
    {
        BuildVersion = 1;
        IsAllowDebugSandBoxDispatchEvent = false;
        IsDebugMode = !PlatformUtil.GetAppIsRelease(false);
    }
}
