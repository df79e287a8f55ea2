using Scripts_Game.Managers;

namespace Tovel.Sheet;

/// <summary>The hardest cases that the game's data can bring to a screen.</summary>
static class Longest
{
    static readonly Lazy<List<ClassicUpgradeLevel>> levels = new(() => [.. Enumerable.Range(1, Const.TotalLevelCount)
        .Select(level => Json.Read<ClassicUpgradeLevel>(Catalog.Text($"A/{ClassicUpgradeLevelSystem.GetLevelFile(level)}")!)!)]);

    public static int Title => TitleData.config.Values.MaxBy(title => title.Name.Length)!.id;

    public static List<ClassicWorldEntity> Worlds(Visit visit) =>
        visit.Game.Await(AppEngine.GetSystem<ClassicGameSystem>().GetClassicWorldContainer())!.dataList.FindAll(world => !world.IsOpenEnded);

    public static ClassicWorldEntity World(Visit visit) => Worlds(visit).MaxBy(world => world.Name.Length)!;

    /// <summary>The number of the last level that has the most of something.</summary>
    public static int Level(Func<ClassicUpgradeLevel, int> amount) => levels.Value.Index().Reverse().MaxBy(level => amount(level.Item)).Index + 1;
}
