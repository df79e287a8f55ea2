namespace Tovel.Services;

/// <summary>The limited gift offer, and the tiers of spending.</summary>
internal static class OfferMessages
{
    private const string Kind = "spending";

    private static readonly float[] TierDollars = [0, 5, 20, 100];

    // There is an offer only while server/config/BusinessGift.json describes one.
    [Answers(ServerCode.BusinessGift)]
    private static BusData Offer(Call call) => BackendFiles.Read<BusData>("config", nameof(ServerCode.BusinessGift)) ?? new();

    [Answers(ServerCode.UserSpent)]
    private static string TakePayment(Call call)
    {
        var spent = SpentBy(call.Account);
        if (call.As<ReqBuyData>().cost is > 0 and var cost)
        {
            spent.dollars += cost;
            BackendFiles.Write(Kind, call.Account.passportId, spent);
        }
        return $"{TierOf(spent)}";
    }

    [Answers(ServerCode.PlayerLayer)]
    private static TagData Layer(Call call) => new() { layered = TierOf(SpentBy(call.Account)) };

    private static Spending SpentBy(Account account) => BackendFiles.Read<Spending>(Kind, account.passportId) ?? new();

    private static int TierOf(Spending spent) => TierDollars.Count(bound => spent.dollars > bound);

    private sealed class Spending
    {
        public float dollars;
    }
}
