namespace Tovel.Services;

/// <summary>Stands in for the store's review prompt. Offline or refusing, the request fails; told "fail", the prompt does.</summary>
public sealed class LocalStoreReview : IStoreReview
{
    public const string Service = "review";

    public static void Open() => RateDialog.StoreReview = new LocalStoreReview();

    public async Task<bool> RequestReviewFlow() => (await Outside.Wait(Service)).Ok;

    public async Task<bool> LaunchReviewFlow()
    {
        if ((await Outside.Wait(Service)).Has("fail"))
            return false;
        ReportLog.Write(Service, "shown");
        return true;
    }
}
