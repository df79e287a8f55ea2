namespace Tovel.Content;

/// <summary>How often a careful and a careless player win a level.</summary>
public sealed record TileOdds(TileLevel Level, double Careful, double Careless);

/// <summary>How often players should win: nearly always at first, less from chest to chest, least on hard levels.</summary>
public static class TileCurve
{
    const int Lessons = 10, Games = 100;

    public static TileOdds Aim(TileLevel level)
    {
        double way = Math.Max(0, level.Number - Lessons) / (double)(level.Line.Length - Lessons);
        double careless = level.Number < Lessons ? (level.IsHard ? 0.6 : 0.95) : (level.Number % 5) switch
        {
            4 => 0.3 - 0.25 * way,
            3 => 0.75 - 0.35 * way,
            2 => 0.85 - 0.35 * way,
            1 => 0.95 - 0.3 * way,
            _ => 0.9 - 0.35 * way,
        };
        return new(level, level.IsHard ? 1 - 0.2 * way : 1, careless);
    }

    /// <summary>The same players play the same games each time.</summary>
    public static TileOdds[] Measure(List<TileLevel> levels) =>
        [.. levels.Where(level => level.IsDealt).AsParallel().AsOrdered().Select(level => Measure(level, Games))];

    public static TileOdds Measure(TileLevel level, int games)
    {
        var table = new TileTable(level);
        return new(level, TilePlayer.CarefulWins(table, games), TilePlayer.CarelessWins(table, games));
    }

    public static void Print(TileOdds[] odds)
    {
        foreach (var line in odds.GroupBy(each => each.Level.Line))
        {
            Console.WriteLine($"{line.Key.Name,-9}tiles  floors  pictures  won with care  won without");
            foreach (var (level, careful, careless) in line)
            {
                string bar = new('#', (int)(20 * careless));
                Console.WriteLine($"{level.Number,-9}{level.Letters.Count(),5}{level.Floors.Length,8}{level.Letters.Distinct().Count(),10}" +
                    $"{careful,15:P0}{careless,13:P0}  {bar,-20}  {level.Name}{(level.IsHard ? ", hard" : "")}");
            }
            Console.WriteLine();
        }
    }
}
