namespace Tovel.Game;

/// <summary>The social network's SDK. Its callbacks may come late, twice or never.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    bool AdvertiserTracking { get; set; }

    /// <summary>That of the signed-in user; null while nobody is signed in.</summary>
    SocialToken? Token { get; }

    void Init(Action done);

    /// <summary>Shows the network's own sign-in; <see cref="Token"/> then says how it went.</summary>
    void LogIn(IReadOnlyList<string> permissions, Action done);

    void LogOut();

    void RefreshToken(Action done);

    /// <summary>Asks for a path of the network's data. The answer is JSON, or null after an error.</summary>
    void Get(string path, Action<string?> answered);

    void LogAppEvent(string name);
}

/// <summary>What proves to the network who asks.</summary>
public sealed record SocialToken(string Text, DateTime Expires);
