/*
 * Turns hints into coins for the wealth bracket: 50 coins, one Hint1 and two Hint3 make 450.
 */
namespace Tovel.Game;

public static partial class XUtils
{
    /// <summary>The player's wealth, in coins.</summary>
    public static int GetCurrentProperty()
    {
        var record = Player;
        return record.Coin.Value + 100 * record.Hint1.Value + 150 * (record.Hint2.Value + record.Hint3.Value + record.Hint4.Value);
    }
}
