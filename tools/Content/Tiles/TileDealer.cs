namespace Tovel.Content;

/// <summary>Gives the tiles of a drawing their pictures, so that careful and careless players win about as often as they should.</summary>
public static class TileDealer
{
    const int Deals = 160, TrialGames = 40;

    /// <summary>Deals the levels that have tiles without a picture; all others stay as they are.</summary>
    public static IEnumerable<TileLevel> Publish(string assets)
    {
        foreach (var level in TileLevel.ReadAll(assets).Where(level => !level.IsDealt))
        {
            var deal = Deal(level);
            string[] lines = File.ReadAllLines(level.File);
            deal.ToString().TrimEnd().Split('\n').CopyTo(lines, level.Row - 1);
            File.WriteAllText(level.File, string.Concat(lines.Select(line => line + "\n")));
            yield return deal;
        }
    }

    static TileLevel Deal(TileLevel level)
    {
        var random = new Random(1000 * level.Line.Length + level.Number);
        var aim = TileCurve.Aim(level);
        var empty = new TileTable(level.With(level.Letters.Select(_ => 'A')));
        var best = Enumerable.Range(0, Deals).Select(_ => level.With(DealOnce(empty, random))).ToArray().AsParallel().AsOrdered()
            .Select(deal => (Deal: deal, Miss: Miss(deal))).MinBy(each => each.Miss);
        return best.Deal;

        double Miss(TileLevel deal)
        {
            var odds = TileCurve.Measure(deal, TrialGames);
            return 2 * Math.Abs(aim.Careful - odds.Careful) + Math.Abs(aim.Careless - odds.Careless);
        }
    }

    /// <summary>
    /// Takes the board down in some order and hands out threes on the way: the more of them are open at a time, the harder it gets.
    /// </summary>
    static char[] DealOnce(TileTable table, Random random)
    {
        char[] letters = new char[table.Count];
        int[] pictures = [.. Enumerable.Range(0, TileLevel.Pictures)];
        random.Shuffle(pictures);
        int kinds = Math.Min(table.Count / 3, random.Next(4, 1 + TileLevel.Pictures)), mostOpen = random.Next(1, 9), threes = 0;
        List<(char Letter, int Missing)> open = [];
        var left = Enumerable.Range(0, table.Count).Aggregate(UInt128.Zero, (set, tile) => set | UInt128.One << tile);
        while (left != 0)
        {
            int[] free = [.. Enumerable.Range(0, table.Count).Where(tile => (left >> tile & 1) != 0 && (table.Above[tile] & left) == 0)];
            int tile = free[random.Next(free.Length)];
            left &= ~(UInt128.One << tile);
            if (threes < table.Count / 3 && (open.Count == 0 || open.Count < mostOpen && random.Next(2) == 0))
                open.Add(((char)('A' + pictures[threes++ % kinds]), 3));
            int at = random.Next(open.Count);
            letters[tile] = open[at].Letter;
            open[at] = (open[at].Letter, open[at].Missing - 1);
            if (open[at].Missing == 0) open.RemoveAt(at);
        }
        return letters;
    }
}
