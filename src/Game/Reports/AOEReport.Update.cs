namespace Tovel.Game;

/// <summary>The events of the forced update.</summary>
public static partial class AOEReport
{
    public static void ForceUpdatePoperUp() => FireBaseSDK.Cloud.LogEvent("UpdatepPoperUp");

    public static void ForceUpdateClickUp() => FireBaseSDK.Cloud.LogEvent("ClickUpdate");
}
