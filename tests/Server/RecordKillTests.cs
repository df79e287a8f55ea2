using System.Diagnostics;
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

/// <summary>A class of its own, so that its hundred starts of the game run beside the other tests.</summary>
public class RecordKillTests
{
    const int Wealth = 1_000_000;

    // Four players, killed 25 times each: one after another the starts would take two minutes.
    [Fact]
    public void A_hundred_kills_of_the_game_while_it_buys_and_syncs_lose_nothing() =>
        Parallel.For(0, 4, _ => Play.Engine([BeginRich, .. Enumerable.Repeat(BuyUntilKilled, 25), TheServerAgrees]));

    static string ShownFile => Path.Combine(Store.Folder, "shown");

    static void BeginRich(Driver game)
    {
        game.Load();
        game.Do("call level 9");
        (Player.Coin.Value, Player.Bee.Value) = (Wealth, 0);
        Settled(game);
        game.Keep("account", Login.LoginID.Value + Login.token.Value);
    }

    // Each frame buys a bee for a coin and flips a setting. Every purchase asks for a sync, so some kills fall into an exchange.
    static void BuyUntilKilled(Driver game)
    {
        // Every system runs by now; the home screen would only make each life dearer.
        game.Start();
        GameInitLoadBar.Pause = true;
        game.Until(() => GameMain.GameInitSuccess, 5);
        game.Run(Random.Shared.NextDouble() * 0.3);
        NothingIsLost(game);
        using var shown = PrivateFiles.Open(ShownFile, FileMode.OpenOrCreate);
        var killer = new System.Threading.Thread(() =>
        {
            var until = TimeSpan.FromMilliseconds(Random.Shared.NextDouble() * 60);
            for (var watch = Stopwatch.StartNew(); watch.Elapsed < until;) System.Threading.Thread.Yield();
            game.Kill();
        });
        for (bool first = true; ; first = false)
        {
            DataManager.Inventory.ConsumeInventory(InventoryType.Coin, 1);
            DataManager.Inventory.RewardInventory("", InventoryType.Bee, 1, RewardLocation.shop);
            AppEngine.SGameSettingManager.SelectFirstSolt.Value = Player.Bee.Value % 2 == 1;
            game.Step();
            RandomAccess.Write(shown.SafeFileHandle, BitConverter.GetBytes(Player.Bee.Value), 0);
            if (first) killer.Start();
        }
    }

    static void TheServerAgrees(Driver game)
    {
        game.Load();
        Settled(game);
        NothingIsLost(game);
        Assert.InRange(Player.Bee.Value, 25, Wealth);
        Assert.Equal((Player.Coin.Value, Player.Bee.Value), ((int)Cloud.syncData["coin"]!, (int)Cloud.syncData["bee"]!));
    }

    /// <summary>Every bee that a frame has shown is there and paid for.</summary>
    static void NothingIsLost(Driver game)
    {
        int bees = Player.Bee.Value;
        Assert.InRange(bees, File.Exists(ShownFile) ? BitConverter.ToInt32(File.ReadAllBytes(ShownFile)) : 0, Wealth);
        Assert.Equal((Wealth - bees, bees % 2 == 1), (Player.Coin.Value, AppEngine.SGameSettingManager.SelectFirstSolt.Value));
        Assert.Equal((9, game.Kept<string>("account")), (Player.ClassicLevel.Value, Login.LoginID.Value + Login.token.Value));
        Assert.False(File.Exists(Path.Combine(Store.Folder, "store.db.damaged-1")));
    }
}
