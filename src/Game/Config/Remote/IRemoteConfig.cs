namespace Tovel.Game;

/// <summary>The outside service through which the operators publish values. A request that goes wrong ends in a faulted task.</summary>
public interface IRemoteConfig
{
    /// <summary>The operators have published new values, which wait for <see cref="Activate"/>.</summary>
    event Action? Updated;

    FetchSettings Settings { get; }

    /// <summary>The defaults, overlaid with the fetched values that were activated.</summary>
    IReadOnlyDictionary<string, ConfigValue> AllValues { get; }

    /// <summary>An unknown key has the empty text.</summary>
    ConfigValue GetValue(string key);

    Task SetDefaults(IReadOnlyDictionary<string, string> defaults);

    Task SetSettings(FetchSettings settings);

    /// <summary>True when the active values have changed.</summary>
    Task<bool> FetchAndActivate();

    Task<bool> Activate();
}

/// <summary>How long a fetch may take, and how long its result serves before the next one.</summary>
public sealed record FetchSettings(TimeSpan Timeout, TimeSpan MinimumInterval);
