/*
 * Compares each source of income that OrdinaryDay works out with a planned number of coins. Faults
 * first gathers the coins and bees of each source, then turns all the bees into one more source,
 * prints the table and returns a sentence for each source that strays too far.
 */
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Holds an ordinary day's income against what the prices were made for, so that no table makes the game rich or poor by accident.</summary>
public static class IncomeRules
{
    const double Tolerance = 0.1;

    public static List<string> Faults(Tables tables, Pack pack, List<Level> levels)
    {
        var day = new OrdinaryDay(tables, pack, levels);
        (string Source, Goods Goods, int Planned)[] sources =
        [
            ("chests", day.Chests(), 103),
            ("videos", day.Videos(), 55),
            ("pass", day.Pass(), 37),
            ("daily gifts", day.DailyGifts(), 25),
            ("event", day.Event(), 24),
            ("quiz", day.Quiz(), 23),
            ("trophy boxes", day.TrophyBoxes(), 22),
            ("daily puzzles", day.DailyPuzzles(), 21),
            ("wheel", day.Wheel(), 13),
            ("one word", day.OneWord(), 10),
            ("cup", day.Cup(), 10),
            ("race", day.Race(), 10),
        ];
        double bees = sources.Sum(source => source.Goods.Bees);
        // The bees are summed before this row joins, and the row holds coins alone, so nothing is
        // counted twice.
        sources = [.. sources, ("bees", new(bees * day.CoinsFromBee), 8)];

        Console.WriteLine($"\nAn ordinary day: {day.Trophies:F0} trophies, {bees:F1} bees, and coins from");
        foreach (var (source, goods, planned) in sources) Console.WriteLine($"  {source,-14}{goods.Coins,6:F1}   planned {planned,3}");
        Console.WriteLine($"  {"all",-14}{sources.Sum(source => source.Goods.Coins),6:F1}   planned {sources.Sum(source => source.Planned),3}\n");
        // The tolerance is a share of the plan: chests planned at 103 may bring 92.7 to 113.3
        // coins, the wheel only 11.7 to 14.3.
        return
        [
            .. sources.Where(source => Math.Abs(source.Goods.Coins / source.Planned - 1) > Tolerance)
                .Select(source => $"An ordinary day brings {source.Goods.Coins:F1} coins from {source.Source}, not {source.Planned}."),
        ];
    }
}
