/*
 * Builds the player's tag from parts of fixed order: layer 2 digits, platform 1, spend id 1 by
 * default, then five parts of 2 digits each. GetMostSimilarId compares patterns with that tag
 * place by place, so a part that changes its width or position breaks the patterns. The spend id
 * comes from the server through RequestUserSpent and is stored; the other parts are worked out
 * anew for each tag.
 */
namespace Tovel.Game;

/// <summary>Sums the player up in a tag of 14 digits, by which layered configurations pick their entry.</summary>
public static class UserLayerSystem
{
    public const string InvalidValue = "-1-1";
    public const string DefaultValue = "0";

    /// <summary>
    /// Fits any digit at its place in a pattern.
    /// </summary>
    private const char AnyDigit = '9';

    public static BoolPrefData IsSandbox => field ??= new("isSandbox", false);

    /// <summary>A developer's tag, used while <see cref="IsSandbox"/> is set.</summary>
    public static StringPrefData SandboxUserTag => field ??= new("sandboxUserTag", "");

    /// <summary>
    /// InvalidValue means that the server has given no id yet.
    /// </summary>
    private static StringPrefData userSpendId => field ??= new("ulSpendId", InvalidValue);

    private static UserLayerConfig userLayerConfig => field ??= UserLayerConfig.Load();

    /// <summary>
    /// Reading the property loads the bounds now instead of at the first tag.
    /// </summary>
    public static void Init() => _ = userLayerConfig;

    public static void AfterInit()
    {
        // A request with no cost asks for the id only while none is stored.
        if (userSpendId.Value == InvalidValue)
            RequestUserSpent(0, 0, 0, "");
    }

    public static void RequestUserSpent(int activityId, int giftId, float cost, string group) =>
        GameServer.Post(new ReqBuyData { id = activityId, giftId = giftId, cost = cost, group = group }, answer =>
        {
            // An answer that succeeds but can't be read is reported; after any other failure the
            // stored id simply stays.
            if (answer.Accepted<RepBuyData>()?.data is { } spendId)
                userSpendId.Value = spendId;
            else if (answer.Ok && answer.Read<RepBuyData>() == null)
                CrashReporter.LogException(new FormatException("The answer with the spend id can't be read."));
        });

    public static string GetUserTag() => IsSandbox.Value
        ? SandboxUserTag.Value
        : string.Concat(GetPlayerLayerId(), GetPlatFormId(), GetUserSpendId(), GetPayWillingId(), GetLastPayAfterId(), GetRetentionId(),
            GetLevelId(), GetPropertyId());

    /// <summary>Of the patterns that fit the tag, the first with the fewest wildcards; empty when none fits.</summary>
    public static string GetMostSimilarId(List<string> ids)
    {
        string tag = GetUserTag();
        // The lengths are compared first because Zip stops at the shorter text. Shown with three
        // digits: for the tag 102, both "109" and "192" beat "999" with one wildcard, and the
        // earlier of them wins.
        return ids.Where(id => id.Length == tag.Length && id.Zip(tag, Fits).All(fits => fits)).MinBy(id => id.Count(AnyDigit.Equals)) ?? "";

        static bool Fits(char pattern, char digit) => pattern == digit || (pattern == AnyDigit && char.IsAsciiDigit(digit));
    }

    public static string GetPlayerLayerId() => DataManager.BusinessData.PlayerAFChannel switch
    {
        AFChannel.INSTALL => "11",
        AFChannel.PCH => "12",
        AFChannel.RETENTION => "13",
        AFChannel.VO => "14",
        _ => "10",
    };

    public static string GetPlatFormId() => "2";

    /// <summary>
    /// The marker has four characters and would make the tag too long, so "0" takes its place.
    /// </summary>
    public static string GetUserSpendId() => userSpendId.Value == InvalidValue ? DefaultValue : userSpendId.Value;

    /// <summary>
    /// This part and the next complement each other. Installed 20 days ago and paid 5 days ago
    /// gives "00" and "03"; never paid gives "05" and "00".
    /// </summary>
    public static string GetPayWillingId() => PlayerInfoSystem.Current.GetLastPayDays() >= 0 ? "00" : GetRetentionId();

    public static string GetLastPayAfterId() => PlayerInfoSystem.Current.GetLastPayDays() is >= 0 and var days ? DaysBracket(days) : "00";

    public static string GetRetentionId() => DaysBracket(PlayerInfoSystem.Current.GetPlayerInstallDays());

    /// <summary>
    /// Padded to two digits; a level outside the five ranges gives "06".
    /// </summary>
    public static string GetLevelId() => $"{userLayerConfig.LevelBracket(Player.ClassicLevel.Value):00}";

    public static string GetPropertyId() => $"{userLayerConfig.WealthBracket(XUtils.GetCurrentProperty()):00}";

    /// <summary>
    /// The first case must stay first, or a negative number would fall into "01". Days 15 to 30
    /// give "05".
    /// </summary>
    private static string DaysBracket(int days) => days switch
    {
        < 0 or > 30 => "06",
        <= 1 => "01",
        <= 3 => "02",
        <= 7 => "03",
        <= 14 => "04",
        _ => "05",
    };
}
