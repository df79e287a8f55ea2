using Tovel.Game;

namespace Tovel.Content;

/// <summary>
/// Plays a level by the game's own rules, without a prop, and knows only what a player sees: the free tiles, and those of which at least
/// half lies open.
/// </summary>
sealed class TilePlayer
{
    const int Slots = TileGameDefine.SelectedItemMaxCount;

    readonly TileTable table;
    readonly Random random;
    readonly TileBoard board;
    readonly FloorData[] tiles;
    UInt128 left;

    TilePlayer(TileTable table, int seed)
    {
        (this.table, random) = (table, new(seed));
        board = table.Lay();
        tiles = TileTable.TilesOf(board);
        for (int tile = 0; tile < tiles.Length; tile++) left |= Bit(tile);
    }

    /// <summary>The share of games won by somebody who plans each three and digs for it.</summary>
    public static double CarefulWins(TileTable table, int games) => Wins(table, games, player => player.Plan());

    /// <summary>The share of games won by somebody who looks at the free tiles only, and not always well.</summary>
    public static double CarelessWins(TileTable table, int games) => Wins(table, games, player => player.Grab());

    static double Wins(TileTable table, int games, Func<TilePlayer, int> choose) =>
        Enumerable.Range(0, games).Count(seed => new TilePlayer(table, seed).Play(choose)) / (double)games;

    bool Play(Func<TilePlayer, int> choose)
    {
        while (left != 0 && !board.IsBarFull)
        {
            int tile = choose(this);
            if (board.WhetherFreeze(tiles[tile])) throw new InvalidOperationException("The player took a covered tile.");
            board.Pick(tiles[tile]);
            left &= ~Bit(tile);
        }
        return left == 0;
    }

    /// <summary>Goes for the three that leave the fewest strangers in the bar and open the most.</summary>
    int Plan()
    {
        UInt128 plan = 0, seen = Seen();
        double best = double.MaxValue;
        foreach (var (picture, all) in table.Alike)
        {
            int missing = 3 - InBar(picture);
            UInt128 alike = all & seen, wanted = 0, taken = 0;
            if (Count(alike) < missing) continue;
            for (int i = 0; i < missing; i++)
            {
                int next = Cheapest(alike & ~wanted, taken);
                wanted |= Bit(next);
                taken |= Bit(next) | On(next);
            }
            if (board.selectedCount + Count(taken) > Slots) continue;
            double cost = 0.5 * missing + random.NextDouble() / 10 - Opened(taken) / 5.0;
            for (var strangers = taken & ~wanted; strangers != 0; strangers &= strangers - 1)
            {
                int tile = First(strangers);
                cost += (seen & Bit(tile)) != 0 && InBar(table.Pictures[tile]) > 0 ? 1 : 2;
            }
            if (cost < best) (best, plan) = (cost, taken);
        }
        return Free().Where(tile => plan == 0 || (plan & Bit(tile)) != 0)
            .MaxBy(tile => 2 * InBar(table.Pictures[tile]) + Opened(Bit(tile)) + random.NextDouble());
    }

    /// <summary>The tile with the fewest others on it, apart from those that are taken anyway.</summary>
    int Cheapest(UInt128 tiles, UInt128 taken)
    {
        int cheapest = -1, least = int.MaxValue;
        for (; tiles != 0; tiles &= tiles - 1)
        {
            int tile = First(tiles), price = Count((On(tile) | Bit(tile)) & ~taken);
            if (price < least) (cheapest, least) = (tile, price);
        }
        return cheapest;
    }

    int Grab()
    {
        int[] free = [.. Free()];
        random.Shuffle(free);
        double care = random.NextDouble();
        int Find(Func<int, bool> isGood) => Array.FindIndex(free, tile => isGood(table.Pictures[tile]));

        int at = care < 0.95 ? Find(picture => InBar(picture) == 2) : -1;
        if (at < 0 && care < 0.7) at = Find(picture => InBar(picture) == 1);
        if (at < 0 && care < 0.5) at = Find(picture => free.Count(tile => table.Pictures[tile] == picture) > 2);
        return free[Math.Max(at, 0)];
    }

    List<int> Free()
    {
        List<int> free = [];
        for (var tiles = left; tiles != 0; tiles &= tiles - 1)
        {
            if (On(First(tiles)) == 0) free.Add(First(tiles));
        }
        return free;
    }

    /// <summary>The tiles of which two quarters or more lie open.</summary>
    UInt128 Seen()
    {
        UInt128 seen = 0;
        for (var tiles = left; tiles != 0; tiles &= tiles - 1)
        {
            int open = 0;
            foreach (var hiding in table.Hiding[First(tiles)])
            {
                if ((hiding & left) == 0) open++;
            }
            if (open >= 2) seen |= Bit(First(tiles));
        }
        return seen;
    }

    UInt128 On(int tile) => table.Above[tile] & left;

    /// <summary>How many tiles become free when these are gone.</summary>
    int Opened(UInt128 gone)
    {
        UInt128 below = 0;
        for (var tiles = gone; tiles != 0; tiles &= tiles - 1) below |= table.Below[First(tiles)];
        int opened = 0;
        for (below &= left & ~gone; below != 0; below &= below - 1)
        {
            if ((On(First(below)) & ~gone) == 0) opened++;
        }
        return opened;
    }

    int InBar(int picture)
    {
        foreach (var group in board.selectedCountList)
        {
            if (group.iconIndex == picture) return group.itemCount;
        }
        return 0;
    }

    static UInt128 Bit(int tile) => UInt128.One << tile;

    static int First(UInt128 set) => (int)UInt128.TrailingZeroCount(set);

    static int Count(UInt128 set) => (int)UInt128.PopCount(set);
}
