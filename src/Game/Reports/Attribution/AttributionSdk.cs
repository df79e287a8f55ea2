namespace Tovel.Game;

/// <summary>The game's door to the attribution service; without one, or when it fails, nothing is reported.</summary>
public static class AttributionSdk
{
    public static IAttribution? Service { get; set; }

    public static void Start(AttributionConfig config) => Analytics.Try("attribution", () => Service?.Start(config));

    /// <summary>An event without a token is not the service's concern.</summary>
    public static void Track(string? token, double? revenue = null, string? currency = null)
    {
        if (!string.IsNullOrEmpty(token))
            Analytics.Try(token, () => Service?.Track(token, revenue, currency));
    }
}
