namespace Tovel.Services;

/// <summary>
/// Stands in for the attribution service, whose events go to the report log. The install is organic, unless "campaign" holds
/// another answer: <c>{"Network":"adnet","Campaign":"Quiz night (17)"}</c>. It answers at each start, as soon as it can be reached.
/// </summary>
public sealed class LocalAttribution : IAttribution
{
    public const string Service = "attribution";

    private const string Campaign = "campaign";

    private bool answered;

    public void Start(AttributionConfig config)
    {
        Ask(config);
        Outside.Changed += name =>
        {
            if (name == Campaign || (!answered && name is Service or Outside.Network))
                Ask(config);
        };
    }

    public void Track(string token, double? revenue, string? currency)
    {
        var parameters = new Dictionary<string, object?> { ["token"] = token };
        if (revenue != null)
            (parameters["revenue"], parameters["currency"]) = (revenue, currency);
        ReportLog.WriteUnlessRefused(Service, AppSettings.EventTokens.FirstOrDefault(line => line.Value == token).Key ?? token, parameters);
    }

    private void Ask(AttributionConfig config) => Outside.Answer(Service, conduct =>
    {
        if (!conduct.Ok)
            return;
        answered = true;
        config.Changed(Json.TryRead(Outside.Get(Campaign), out AttributionAnswer? told, anyCase: true)
            ? told
            : new AttributionAnswer { Network = "Organic", TrackerName = "Organic" });
    }, usualSeconds: 0.5f);
}
