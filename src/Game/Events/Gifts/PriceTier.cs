namespace Tovel.Game;

/// <summary>Picks among the offers of a chain's link by the most that the player has paid at once.</summary>
public static class PriceTier
{
    private const float TopPrice = 99.99f;

    private static readonly float[] Bounds = [4.99f, 9.99f, 14.99f, 19.99f, 29.99f, 39.99f, 49.99f];

    /// <summary>From 0, for a player who never paid, to 8.</summary>
    public static int Of(float purchasePower) => purchasePower <= 0 ? 0 : 1 + Bounds.Count(bound => purchasePower >= bound);

    /// <summary>The id of the link's reward row or product.</summary>
    public static int Contents(ThreeYearChainGiftConfig link, float purchasePower) => link.PriceSectionReward[Of(purchasePower)];

    /// <summary>The same for the older chains, which keep their last offer for the very top.</summary>
    public static int Contents(CommonChainedGiftPackConfig link, float purchasePower)
    {
        if (purchasePower < TopPrice)
            return link.PriceSectionReward[Of(purchasePower)];
        Log.Error($"A purchase of {purchasePower} lies above every price tier.");
        return link.PriceSectionReward[^1];
    }
}
