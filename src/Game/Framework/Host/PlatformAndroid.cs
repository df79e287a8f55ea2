namespace VideZozadazor;

/// <summary>Calls the phone host; a host that is missing or fails gives the caller a default.</summary>
public static class PlatformAndroid
{
    public static IPhoneHost? Host { get; set; }

    public static string GetAppSetId() => Ask(host => host.AppSetId, "");

    public static string GetImeiData() => Ask(host => host.Imei, "");

    public static void CopyTextToClipboard(string text) => Tell(host => host.CopyTextToClipboard(text));

    public static void OpenWithGooglePlay() => Tell(host => host.OpenStorePage());

    public static void OpenSetting() => Tell(host => host.OpenSetting());

    public static void OpenNotificationSetting() => Tell(host => host.OpenNotificationSetting());

    public static bool PushNotificationState() => true;

    public static bool AppIsRelease() => !Device.IsDevelopment;

    internal static T Ask<T>(Func<IPhoneHost, T> question, T fallback)
    {
        var answer = fallback;
        Tell(host => answer = question(host) ?? fallback);
        return answer;
    }

    internal static void Tell(Action<IPhoneHost> order)
    {
        try
        {
            if (Host != null)
                order(Host);
        }
        catch (Exception error)
        {
            Log.Info($"The phone host failed: {error.Message}");
        }
    }
}
