/*
 * Reads two text files from the assets folder into dictionaries, each at its first use. The hosts,
 * keys and addresses are looked up through Get under the property's own name, so that name must
 * stand in settings.txt with the same spelling and case. A missing line throws when its property
 * is read, not at start. Event codes are looked up more mildly: an unknown event gives null.
 */
namespace Tovel.Game;

/// <summary>Hosts, keys and addresses of this build, from assets/settings.txt ("name = value").</summary>
public static class AppSettings
{
    private const string FileName = "settings.txt";

    /// <summary>
    /// Lazy reads the file once, so an edit shows only after a restart. An exception from the read
    /// is kept as well, and every later access throws it again.
    /// </summary>
    private static readonly Lazy<Dictionary<string, string>> values = new(() => Read(FileName));
    private static readonly Lazy<Dictionary<string, string>> eventTokens = new(() => Read("attribution-tokens.txt"));

    /// <summary>
    /// The key comes from nameof, so renaming a property here or below also changes the line that
    /// it needs in the file.
    /// </summary>
    public static string ApiHost => Get(nameof(ApiHost));
    public static string TestApiHost => Get(nameof(TestApiHost));
    public static string FunctionsHost => Get(nameof(FunctionsHost));
    public static string TestFunctionsHost => Get(nameof(TestFunctionsHost));
    public static string TestRaceHost => Get(nameof(TestRaceHost));
    public static string MessageHost => Get(nameof(MessageHost));
    public static string TestMessageHost => Get(nameof(TestMessageHost));
    public static string FileServer => Get(nameof(FileServer));
    public static string ContentServer => Get(nameof(ContentServer));
    public static string ServerKey => Get(nameof(ServerKey));
    public static string TextKey => Get(nameof(TextKey));
    public static string PatchModule => Get(nameof(PatchModule));
    public static string PatchPublicKey => Get(nameof(PatchPublicKey));
    public static string AttributionToken => Get(nameof(AttributionToken));
    public static string ClickLabelPrefix => Get(nameof(ClickLabelPrefix));
    public static string MediationPlatform => Get(nameof(MediationPlatform));
    public static string AdMediationKey => Get(nameof(AdMediationKey));
    public static string RewardAdUnit => Get(nameof(RewardAdUnit));
    public static string InterAdUnit => Get(nameof(InterAdUnit));
    public static string BannerAdUnit => Get(nameof(BannerAdUnit));
    public static string BiddingAppKey => Get(nameof(BiddingAppKey));
    public static string RewardBidSlot => Get(nameof(RewardBidSlot));
    public static string InterBidSlot => Get(nameof(InterBidSlot));
    public static string BannerBidSlot => Get(nameof(BannerBidSlot));
    public static string SupportMail => Get(nameof(SupportMail));
    public static string WordMail => Get(nameof(WordMail));
    public static string StorePage => Get(nameof(StorePage));
    public static string PrivacyPage => Get(nameof(PrivacyPage));
    public static string ContactPage => Get(nameof(ContactPage));
    public static string RecommendLink => Get(nameof(RecommendLink));
    public static string SocialPage => Get(nameof(SocialPage));
    public static string FanPage => Get(nameof(FanPage));
    public static string DebugHost => Get(nameof(DebugHost));
    public static string DebugPort => Get(nameof(DebugPort));
    /// <summary>
    /// Parts are trimmed and empty ones dropped: "a, b,," gives "a" and "b", and an empty value
    /// gives an empty array. The line itself must still be there, or Get throws.
    /// </summary>
    public static string[] TestDevices => Get(nameof(TestDevices)).Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The codes by which the attribution account knows events, by the events' names.</summary>
    public static IReadOnlyDictionary<string, string> EventTokens => eventTokens.Value;

    public static string? EventToken(string eventName) => EventTokens.GetValueOrDefault(eventName);

    /// <summary>Whether somebody is there, at a page or a mail address: at a ".test" host there is nobody.</summary>
    public static bool IsReal(string address) =>
        address != "" && !(Uri.TryCreate(address, UriKind.Absolute, out var page) ? page.Host : address).EndsWith(".test");

    /// <summary>
    /// Only an absent name gives null and throws; a line "Name =" yields an empty string, which
    /// passes.
    /// </summary>
    private static string Get(string name) =>
        values.Value.GetValueOrDefault(name) ?? throw new InvalidDataException($"{FileName} has no line for {name}.");

    /// <summary>
    /// When a name occurs twice, the later line wins. A file that does not exist throws from
    /// ReadAllLines.
    /// </summary>
    private static Dictionary<string, string> Read(string fileName)
    {
        var read = new Dictionary<string, string>();
        foreach (var line in File.ReadAllLines(Path.Combine(Assets.Folder, fileName)))
        {
            // Cuts at the first "=" only, so "Page = a?b=c" gives the name "Page" and the value
            // "a?b=c". Lines without "=" do not match the two-part pattern and are skipped, as are
            // those whose first character is "#".
            if (!line.StartsWith('#') && line.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var value])
                read[name] = value;
        }
        return read;
    }
}
