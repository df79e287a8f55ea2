using System.Globalization;

namespace Tovel.Content;

/// <summary>
/// Proves what the shop claims: PercentMore is what a pack holds beyond the coins that the same money buys in the smallest pack, rounded
/// down to 5.
/// </summary>
public static class PriceRules
{
    const string SmallestPack = "101";
    const int Bee = 25, Ticket = 50, Life = 60, Prop = 40;

    public static List<string> Faults(Tables tables)
    {
        var hints = tables.Sheet("PropertyAB_Android_Prop_A").ToDictionary(row => row["ID"], row => row.Number("Coast"));
        var chests = tables.List("treasurechestconfig").ToDictionary(chest => chest["ID"], chest => chest.Number("CoinCount")
            + chest.Number("FingerCount") * hints["Hint1"] + chest.Number("BulbCount") * hints["Hint2"]
            + chest.Number("LightningCount") * hints["Hint3"] + chest.Number("BeeCount") * Bee);
        // An event's coin is worth what it saves when it buys a Reveal.
        int reveal = tables.List("marketingactivitiesexchangeconfig").Find(good => good["ExchangeRewardId1"] == "11")!.Number("ShellExchangeCount");

        var packs = tables.Sheet("IapProductConfig_Android");
        var smallest = packs.Find(pack => pack["ID"] == SmallestPack)!;
        return [.. packs.Where(pack => pack["PercentMore"] != $"{More(pack)}")
            .Select(pack => $"Product {pack["ID"]} holds {More(pack)} percent more, and claims {pack["PercentMore"]}.")];

        decimal Worth(TableRow pack) => pack.Number("ProductCoins") + pack.Number("ProductHint5") * Bee
            + hints.Where(hint => hint.Key.StartsWith("Hint")).Sum(hint => pack.Number("Product" + hint.Key) * hint.Value)
            + pack.Number("ProductTicket") * Ticket + pack.Number("ProductTileLeft") * Life
            + (pack.Number("ProductTileHint1") + pack.Number("ProductTileHint2") + pack.Number("ProductTileHint3")) * Prop
            + (decimal)pack.Number("ShellCount") * hints["Hint1"] / reveal + chests.GetValueOrDefault(pack["TreasureChestID"]);

        int More(TableRow pack) => Math.Max(0, (int)((Worth(pack) * Price(smallest) / (Worth(smallest) * Price(pack)) - 1) * 20) * 5);
    }

    static decimal Price(TableRow pack) => decimal.Parse(pack["ProductDollarPrice"], CultureInfo.InvariantCulture);
}
