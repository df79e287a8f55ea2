using System.Text.Json;

namespace Tovel.Content;

/// <summary>The simulated players of a contest: few of them come near its best score, since each one's is that times a chance cubed.</summary>
public sealed class Rivals(Tables tables, string contest)
{
    readonly JsonElement rules = tables.Json("remote/contests.json").GetProperty(contest);

    /// <summary>The coins that a score brings on the average.</summary>
    public Goods Prize(double score)
    {
        int rivals = rules.GetProperty("rivals").GetInt32();
        double better = 1 - Math.Min(1, Math.Cbrt(score / rules.GetProperty("bestScore").GetInt32()));
        var tiers = rules.GetProperty("rewards").EnumerateArray().Select(Tables.RowOf).ToList();
        var prize = default(Goods);
        double chance = Math.Pow(1 - better, rivals);
        for (int ahead = 0; ahead <= rivals; ahead++)
        {
            if (tiers.Find(tier => tier.Number("rank") > ahead) is { } tier)
                prize += Goods.Of(tier.Number("rewardId"), tier.Number("rewardNum")) * chance;
            chance *= better / (1 - better) * (rivals - ahead) / (ahead + 1);
        }
        return prize;
    }
}
