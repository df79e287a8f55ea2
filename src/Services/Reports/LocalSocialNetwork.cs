namespace Tovel.Services;

/// <summary>Stands in for the social network's SDK, whose app events go to the report log. It starts without a network, too.</summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    public const string Service = "social";

    public bool IsInitialized { get; private set; }

    public bool AdvertiserTracking { get; set; }

    public void Init(Action done) => Outside.Answer(Service, _ =>
    {
        IsInitialized = true;
        done();
    });

    public void LogAppEvent(string name) => ReportLog.WriteUnlessRefused(Service, name);
}
