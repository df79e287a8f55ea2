namespace Tovel.Game;

/// <summary>What the player holds at one moment, under the warehouse's names; the fifth hint is the bee.</summary>
public readonly record struct Holdings(
    int coin, int hint1, int hint2, int hint3, int hint4, int hint5, int crosstovelticket, int trivianightticket,
    int tilelevel_life, int tilelevel_retreat, int tilelevel_magnet, int tilelevel_shuffle)
{
    public static readonly string[] Purse = ["coin", "hint1", "hint2", "hint3", "hint4", "hint5", "crosstovelticket"];
    public static readonly string[] TileProps = ["tilelevel_life", "tilelevel_retreat", "tilelevel_magnet", "tilelevel_shuffle"];
    public static readonly string[] All = [.. Purse, "trivianightticket", .. TileProps];

    /// <summary>The hints and props that count for an event's task: not coins, tickets or lives.</summary>
    public int Helpers => hint1 + hint2 + hint3 + hint4 + hint5 + tilelevel_retreat + tilelevel_magnet + tilelevel_shuffle;

    public int this[string name] => new[]
    {
        coin, hint1, hint2, hint3, hint4, hint5, crosstovelticket, trivianightticket,
        tilelevel_life, tilelevel_retreat, tilelevel_magnet, tilelevel_shuffle,
    }[Array.IndexOf(All, name)];

    public static Holdings Now()
    {
        var data = Player;
        var props = TilePropManager.Instance;
        return new(
            data.Coin.Value, data.Hint1.Value, data.Hint2.Value, data.Hint3.Value, data.Hint4.Value, data.Bee.Value,
            data.EliteTicket.Value, data.TriviaTicket.Value,
            props.GetPropCount(TilePropManager.Life), props.GetPropCount(TilePropManager.Undo),
            props.GetPropCount(TilePropManager.Magnet), props.GetPropCount(TilePropManager.Shuffle));
    }
}
