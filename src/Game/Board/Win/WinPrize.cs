using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

/// <summary>
/// The trophies of a win, granted already: what the player had before, what came, and how much of that was a bonus. A day's crossword brings
/// coins too.
/// </summary>
public sealed record WinPrize(int Before, int Trophies, int HardBonus, int RaceBonus, int Coins)
{
    public const int HardLevelBonus = 20;

    /// <summary>A trophy for each lettered square, and what the events count. A main level's number must have been raised before.</summary>
    public static WinPrize Grant(WinType type, int squares)
    {
        int level = Player.ClassicLevel.Value;
        int hard = type == WinType.MainLevel && Levels.IsHardLevel(level - 1) ? HardLevelBonus : 0;
        int race = type == WinType.DailyCross ? 0 : WinWindow.RaceBonus;
        int coins = type == WinType.DailyTheme ? GrantDailyCoins(RewardLocation.DailyCrossWin) : 0;
        var prize = new WinPrize(Player.Cup.Value, squares + hard + race, hard, race, coins);

        Player.fansNumber.Value += prize.Trophies;
        // A record of an older season joins the running one first, which wipes its counter.
        if (Pass.isInit)
            Pass.InitData();
        if (Pass.Bp_WhetherOpen())
            Player.BattlePass.Value += prize.Trophies;
        if (type == WinType.DailyTheme)
            GrantCups(prize.Trophies, "6", DataManager.ProcessData.newDailyData, RewardLocation.DailyCrossWin);
        else if (type != WinType.DailyCross)
            GrantCups(prize.Trophies, "1", $"{level}", RewardLocation.classic);
        Log.Guard(() => CountForEvents(type == WinType.MainLevel));
        return prize;
    }

    /// <summary>The counter is left to tell it later.</summary>
    public static int GrantDailyCoins(RewardLocation location)
    {
        int coins = AppEngine.GetSystem<RewardABSystem>()._propertyConfig?.dataList.FindLast(row => row.ID == "Daily")?.DefaultCount ?? 0;
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, coins, location, InventoryTrigger.none);
        return coins;
    }

    public static void GrantCups(int count, string position, string? level, RewardLocation location)
    {
        int before = Player.Cup.Value;
        Log.Guard(() => GameAnalyze.LogGetTrophy($"{before}", $"{before + count}", $"{count}", position, level));
        DataManager.Inventory.RewardInventory("", InventoryType.Cup, count, location, InventoryTrigger.none);
    }

    public static void CountForEvents(bool mainLevel)
    {
        EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, mainLevel ? TaskType.Main : TaskType.AnyLevel, 1);
        if (mainLevel && CelebrationSprintSystem.Running is { } sprint && sprint.IsOpen(isInResultPanel: true))
            sprint.OnWinGame(GameMode.Classic);
    }
}
