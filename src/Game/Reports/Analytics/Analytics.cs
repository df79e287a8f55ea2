namespace Tovel.Game;

/// <summary>The game's door to the analytics service. When that fails, the event is lost and nothing else.</summary>
public static class Analytics
{
    /// <summary>Each value is a text, a whole number or a real.</summary>
    public static void Send(string name, params (string Name, object? Value)[] parameters) => Try(name, () =>
        FireBaseSDK.Cloud.LogEvent(name, parameters.Length == 0 ? null : parameters.ToDictionary(one => one.Name, one => one.Value ?? "")));

    public static void SetUserProperty(string name, string value) => Try(name, () => FireBaseSDK.Cloud.SetUserProperty(name, value));

    public static void SetUserId(string id) => Try("user id", () => FireBaseSDK.Cloud.SetUserId(id));

    /// <summary>Calls a reporting service, whose failure is no error of the game.</summary>
    internal static void Try(string what, Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Info($"The report \"{what}\" is lost: {error.Message}");
        }
    }
}
