/*
 * Checks the tile levels and yields a message for each fault, so an empty result means that all
 * checks passed. It looks first at the numbering of each line, then at each level by itself, then
 * at pairs of levels with a similar outline, and last at the measured odds. The odds come from the
 * caller, while the aim they are held against comes from TileCurve. Messages about a level start
 * with its place in the source file.
 */
using Tovel.Game;

namespace Tovel.Content;

/// <summary>Proves of the tile levels that they can be won, that they are as hard as they should be, and that no two look alike.</summary>
public static class TileRules
{
    const double LeastCareful = 0.75, Tolerance = 0.2;
    /// <summary>
    /// Difference drops fractions: outlines that differ in 15 quarters of a tile count as 3 apart
    /// and are reported, while 16 quarters make 4 and pass.
    /// </summary>
    const int LeastDifference = 4;

    public static IEnumerable<string> Faults(List<TileLevel> levels, TileOdds[] odds)
    {
        // The sequences must match in order and length, so a gap, a double number or two levels
        // that changed places are all found.
        foreach (var line in TileLine.All.Where(line => !Enumerable.Range(1, line.Length)
            .SequenceEqual(levels.Where(level => level.Line == line).Select(level => level.Number))))
        {
            yield return $"The line \"{line.Name}\" does not have the levels 1 to {line.Length} in their order.";
        }
        foreach (var level in levels)
        {
            foreach (string fault in Faults(level)) yield return $"{level.Place}: {level.Name} {fault}";
        }
        foreach (var (at, level) in levels.Index())
        {
            // Each level is compared only with those before it, so a pair is reported once, at the
            // later level.
            var outline = Outline(level);
            if (levels.Take(at).FirstOrDefault(other => Difference(outline, Outline(other)) < LeastDifference) is { } twin)
                yield return $"{level.Place}: {level.Name} looks like {twin.Name}";
        }
        foreach (var each in odds)
        {
            // Care has a fixed lower bound, but play without care may miss its aim either way.
            // Level 9 aims at 0.6, so 0.45 passes and 0.35 is reported.
            double aim = TileCurve.Aim(each.Level).Careless;
            string level = $"{each.Level.Place}: {each.Level.Name}";
            if (each.Careful < LeastCareful) yield return $"{level} is won only {each.Careful:P0} of the time with care";
            if (Math.Abs(each.Careless - aim) > Tolerance)
                yield return $"{level} is won {each.Careless:P0} of the time without care; about {aim:P0} is meant";
        }
    }

    static IEnumerable<string> Faults(TileLevel level)
    {
        if (!level.IsDealt) yield return "has tiles without a picture: run \"publish tiles\"";
        foreach (var (letter, count) in level.Letters.CountBy(letter => letter))
        {
            // Tiles leave the bar in threes, so a remainder could never be cleared.
            if (count % 3 != 0) yield return $"has {count} tiles {letter}, which is no multiple of three";
        }
        // TileTable keeps a set of tiles in the bits of a UInt128. A shift by 128 wraps to bit 0,
        // so one more tile would be taken for the first.
        if (level.Letters.Count() > TileTable.MostTiles) yield return $"has more than {TileTable.MostTiles} tiles";
        // They would stick out by half a tile.
        if (level.Floors.Where((_, floor) => floor % 2 == 1).Any(floor => floor[0].Any(IsTile) || floor.Any(row => IsTile(row[^1]))))
            yield return "has tiles in the first row or last column of a floor that stands half a tile higher";
        // The top floor without its dots, in reading order. If nothing is left, the count is 0 and
        // top[0] is not read.
        string top = string.Concat(level.Floors[^1]).Replace($"{TileLevel.Nothing}", "");
        if (level.Number == 1 && top.Count(letter => letter == top[0]) < 3)
            yield return "needs three tiles like the first one on its top floor, for the guide";
    }

    static bool IsTile(char letter) => letter != TileLevel.Nothing;

    /// <summary>What a player sees of the figure, in halves of a tile from its upper left corner.</summary>
    static HashSet<(int, int)> Outline(TileLevel level)
    {
        var halves =
            from floor in level.Floors.Index()
            from row in floor.Item.Index()
            from column in row.Item.Index()
            where IsTile(column.Item)
            let shift = floor.Index % 2
            from half in Enumerable.Range(0, 4)
            select (X: 2 * column.Index + shift + half % 2, Y: 2 * row.Index - shift + half / 2);
        // A tile covers four halves, and the set keeps those that floors share only once. On floor
        // 1, column 2 and row 3 give X 5 to 6 and Y 5 to 6. Moving all to the corner makes the
        // place on the board irrelevant.
        var all = halves.ToHashSet();
        int left = all.Min(half => half.X), top = all.Min(half => half.Y);
        return [.. all.Select(half => (half.X - left, half.Y - top))];
    }

    /// <summary>In tiles.</summary>
    static int Difference(HashSet<(int, int)> a, HashSet<(int, int)> b) => (a.Except(b).Count() + b.Except(a).Count()) / 4;
}
