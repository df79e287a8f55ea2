namespace Tovel.Services;

/// <summary>
/// What the ad service was told about one unit. Words hold for all units; after "reward", "inter", "banner" or a unit's name they
/// hold for that alone, in place of the others: <c>slow 3 reward nofill inter pay 40</c>.
/// </summary>
public sealed record AdConduct(AdType Type, Conduct Conduct)
{
    /// <summary>After this long the service gives up on a network that doesn't answer.</summary>
    private const float TimeLimit = 30;

    public bool FailsToShow => Conduct.Has("fail");
    public string Network => Conduct.Has("exchange") ? "Exchange" : "Local";
    public double Ecpm => Conduct.NumberAfter("pay") ?? Type switch { AdType.Reward => 25, AdType.Inter => 12, _ => 0.5 };

    public AdError? Failure => Conduct switch
    {
        { Offline: true } => new(-1009, "No network"),
        { Never: true } or { Slow: > TimeLimit } => new(-1001, "Timed out"),
        { Refusal: { } code } => new(code, "Refused"),
        _ => Conduct.Has("nofill") ? new(204, "No fill", "No network had an ad.") : null,
    };

    public static AdConduct Of(AdType type, string unit)
    {
        string subject = "";
        var clauses = new Dictionary<string, string> { [subject] = "" };
        foreach (string word in Outside.Get(LocalAdMediation.Service).Split([' ', ','], StringSplitOptions.RemoveEmptyEntries))
        {
            if (Enum.GetValues<AdType>().Any(kind => word.StartsWith(NameOf(kind))))
                clauses[subject = word] = "";
            else
                clauses[subject] += " " + word;
        }
        string words = clauses.GetValueOrDefault(unit) ?? clauses.GetValueOrDefault(NameOf(type)) ?? clauses[""];
        return new(type, Conduct.Parse(words, Web.Reachable));
    }

    public float Seconds(float usual) => Conduct.Never ? TimeLimit : Math.Min(Conduct.Slow ?? usual, TimeLimit);

    private static string NameOf(AdType type) => type.ToString().ToLowerInvariant();
}
