namespace Tovel.Game;

/// <summary>The game's registration with the cloud: push messages, its installation id and event analytics.</summary>
public interface ICloudApp
{
    event Action<string>? TokenReceived;

    event Action<string>? MessageReceived;

    /// <summary>Whether analytics events are taken.</summary>
    bool CollectsEvents { get; set; }

    /// <summary>Whether the device has all that the cloud's services need.</summary>
    Task<bool> CheckDependencies();

    Task<string> GetInstallationId();

    void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null);

    void SetUserProperty(string name, string value);

    void SetUserId(string id);
}
