/*
 * Decides which offer a player sees and keeps the sum each account has spent. TakePayment adds to
 * that sum; the tier and the choice of weekend gifts are both read from it.
 */
namespace Tovel.Services;

/// <summary>The limited gift offer, and the tiers of spending.</summary>
internal static class OfferMessages
{
    private const string Kind = "spending";

    /// <summary>
    /// Lower bounds of the tiers, each to be exceeded and not just reached.
    /// </summary>
    private static readonly float[] TierDollars = [0, 5, 20, 100];

    // An offer in server/config/BusinessGift.json holds at once and for everybody.
    [Answers(ServerCode.BusinessGift)]
    private static BusData Offer(Call call) =>
        BackendFiles.Read<BusData>("config", nameof(ServerCode.BusinessGift)) ?? WeekendOffer(call.AccountIfAny) ?? new();

    [Answers(ServerCode.UserSpent)]
    private static string TakePayment(Call call)
    {
        var spent = SpentBy(call.Account);
        // A cost of zero or less is not booked, but still gets the current tier as its answer.
        if (call.As<ReqBuyData>().cost is > 0 and var cost)
        {
            spent.dollars += cost;
            BackendFiles.Write(Kind, call.Account.passportId, spent);
        }
        return $"{TierOf(spent)}";
    }

    [Answers(ServerCode.PlayerLayer)]
    private static TagData Layer(Call call) => new() { layered = TierOf(SpentBy(call.Account)) };

    /// <summary>From 10:00 on the second and on the fourth Saturday of a month until 22:00 on Sunday.</summary>
    private static BusData? WeekendOffer(Account? account)
    {
        // Goes back to the latest Saturday: 0 days on a Saturday, 1 on a Sunday, 6 on a Friday.
        var start = LocalBackend.Now.Date.AddDays(-(((int)LocalBackend.Now.DayOfWeek + 1) % 7)).AddHours(10);
        var end = start.AddHours(36);
        // Days 8 to 14 give 1 and days 22 to 28 give 3, the second and fourth Saturday.
        if (LocalBackend.Now < start || LocalBackend.Now >= end || (start.Day - 1) / 7 is not (1 or 3))
            return null;

        var shipped = Json.Read<WeekendOffers>(Catalog.Text("offers.json"))!;
        // The id comes from the start, so it is the same all weekend: day 45 of 2030 gives
        // 2030045.
        var offer = shipped.offer;
        (offer.id, offer.countdown) = (start.Year * 1000 + start.DayOfYear, Contest.SecondsUntil(end));
        offer.giftList = account != null && SpentBy(account).dollars > 0 ? shipped.giftsForPayers : shipped.gifts;
        return offer;
    }

    private static Spending SpentBy(Account account) => BackendFiles.Read<Spending>(Kind, account.passportId) ?? new();

    /// <summary>
    /// Counts the bounds passed: 0 dollars give tier 0, 5 give 1, 6 give 2 and 150 give 4.
    /// </summary>
    private static int TierOf(Spending spent) => TierDollars.Count(bound => spent.dollars > bound);

    private sealed class Spending
    {
        public float dollars;
    }

    private sealed class WeekendOffers
    {
        public BusData offer = new();
        public BusShopItem[] gifts = [], giftsForPayers = [];
    }
}
