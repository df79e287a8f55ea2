/*
 * Takes its place in FireBaseSDK.Cloud, through which it is reached. CheckDependencies answers at
 * once and lets the push token follow by event, while messages arrive through the push command
 * alone. User properties and ids become events too, and go through LogEvent to the report log.
 */
namespace Tovel.Services;

/// <summary>
/// Stands in for the cloud's push messages, installation id and analytics, whose events go to the report log.
/// Told "unavailable", it fails the check of dependencies.
/// </summary>
public sealed class LocalCloudApp : ICloudApp
{
    public const string Service = "cloud", AnalyticsService = "analytics";

    public event Action<string>? TokenReceived;

    public event Action<string>? MessageReceived;

    public bool CollectsEvents { get; set; } = true;

    public static void Open() => FireBaseSDK.Cloud = new LocalCloudApp();

    /// <summary>Delivers a push message.</summary>
    [DevCommand("push")]
    public static void Push(string message) => (FireBaseSDK.Cloud as LocalCloudApp)?.MessageReceived?.Invoke(message);

    public Task<bool> CheckDependencies()
    {
        var available = !Outside.ConductOf(Service).Has("unavailable");
        if (available)
        {
            // The token follows separately, if the conduct is Ok, and goes to whoever listens to
            // TokenReceived at that moment.
            Outside.Answer(Service, conduct =>
            {
                if (conduct.Ok)
                    TokenReceived?.Invoke("local-push-" + Guid.NewGuid().ToString("N"));
            });
        }
        return Task.FromResult(available);
    }

    /// <summary>
    /// Built on the device's id, unlike the push token, which is new at each check.
    /// </summary>
    public async Task<string> GetInstallationId() =>
        (await Outside.Wait(Service)).Ok ? "local-" + Device.Id : throw new IOException("The cloud can't be reached.");

    public void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (CollectsEvents)
            ReportLog.WriteUnlessRefused(AnalyticsService, name, parameters);
    }

    /// <summary>
    /// CollectsEvents silences this too. "level" with "5" is logged as user_property with level =
    /// 5.
    /// </summary>
    public void SetUserProperty(string name, string value) => LogEvent("user_property", new Dictionary<string, object> { [name] = value });

    public void SetUserId(string id) => LogEvent("user_id", new Dictionary<string, object> { ["id"] = id });
}
