using GameMgr = Zumbrile.GameMgr;
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Wins levels for a test, and counts what the player owns.</summary>
static class Wins
{
    public static ClassicWinOptDialog? Window => UIManager.GetWindow<ClassicWinOptDialog>(ClassicWinOptDialog.Template);

    public static string PendingChest => DataManager.PlayerData.playerGetSubWorldReward.Value;

    /// <summary>Coins, the four hints and bees.</summary>
    public static int[] Owned => [.. Kinds.Select(kind => InventoryData.CounterOf(kind)!.Value)];

    /// <summary>What the counter in view says.</summary>
    public static int ShownCoins => int.Parse(CurrencyBallance.coinFlyPos!.Parent!.Below<Label>()!.Text);

    static InventoryType[] Kinds =>
        [InventoryType.Coin, InventoryType.Hint1, InventoryType.Hint2, InventoryType.Hint3, InventoryType.Hint4, InventoryType.Bee];

    /// <summary>These holdings with the chest of that level.</summary>
    public static int[] WithChest(this int[] owned, int level)
    {
        var items = InventoryData.GetRewards(Levels.GetSubWorldRewardId(level));
        Assert.NotEmpty(items);
        return [.. Kinds.Select((kind, i) => owned[i] + items.Where(item => item.type == kind).Sum(item => item.count))];
    }

    /// <summary>Types the level that is being played, up to the frame in which the win window opens; answers its lettered squares.</summary>
    public static int Win(this Driver game)
    {
        game.Solve();
        int squares = Board.ValidCellCount;
        game.Until(() => Window != null);
        return squares;
    }

    public static int WinLevel(this Driver game, int level)
    {
        game.OpenLevel(level);
        return game.Win();
    }

    /// <summary>Waits until the curtain has lifted on another screen.</summary>
    public static void Onward(this Driver game) => game.Until(() => Window == null && UIManager.GetUI(GameLoadingWindow.Template) == null);

    /// <summary>Plays the current level to its end, takes what it brings and checks it; false if it was a world's last and led home.</summary>
    public static bool PlayAndCount(this Driver game)
    {
        int level = Player.ClassicLevel.Value, cups = Player.Cup.Value, fans = Player.fansNumber.Value;
        bool logicIsNew = GameMgr.ZumbrileFirstTimeShowGuide.Value;
        int counted = Player.LogicCurCountingLevel.Value, logicOpen = Player.LogicCurOpenLevel.Value;
        int trophies = game.Win() + (Levels.IsHardLevel(level) ? 20 : 0) + WinWindow.RaceBonus;
        var owned = Owned;
        var chest = Levels.GetSubWorldRewardData(level) is { } row && row.LevelIndex == level ? row : null;
        Assert.Equal((level + 1, cups + trophies, fans + trophies), (Player.ClassicLevel.Value, Player.Cup.Value, Player.fansNumber.Value));

        // A step of the pass that is reached opens before the chapter goes on.
        game.Until(() => Window!.level_box.Node.Active || UIManager.GetUI(BattlePass.Window) != null);
        if (!Window!.level_box.Node.Active)
        {
            PassWindowTests.TakeAll(game);
            owned = Owned;
            game.Tap("TriviaPassDialog/Btn_Close");
            game.Until(() => Window!.level_box.Node.Active);
        }
        if (logicIsNew && !GameMgr.ZumbrileFirstTimeShowGuide.Value)
        {
            game.Wait("GameEntryPopup");
            game.Tap("Skip");
            game.Until(() => UIManager.GetUI("GameEntryPopup.prefab") == null);
        }
        if (chest != null)
        {
            game.Until(() => Window!.UINewRewards.Opened.Shown);
            Assert.Equal(level, Player.RewardLevel.Value);
        }
        bool leadsHome = chest?.NextLevelType == 1;
        game.Tap(chest == null ? Window!.levelBtn.Node : (leadsHome ? Window!.UINewRewards.NextChapterBtn : Window!.UINewRewards.NextLevelBtn).Node);
        game.Onward();

        Assert.Equal(chest == null ? owned : owned.WithChest(level), Owned);
        Assert.Equal(("", leadsHome), (PendingChest, MainSceneDirector.Instance!.IsInHome()));
        // The wins are counted anew whenever they have opened a logic puzzle.
        Assert.Equal(Player.LogicCurOpenLevel.Value > logicOpen ? 0 : counted + 1, Player.LogicCurCountingLevel.Value);
        Assert.Equal(Player.Coin.Value, ShownCoins);
        return !leadsHome;
    }
}
