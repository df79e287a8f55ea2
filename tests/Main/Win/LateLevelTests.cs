namespace Tovel.Tests;

public class LateLevelTests
{
    // 64 shares no factor with the chapters' length, so that chests and all kinds of level come up.
    [Fact]
    public void Two_hundred_later_levels_of_every_kind_can_be_won() => Play.Game(game =>
    {
        HashSet<UpgradeLevelMode> kinds = [];
        foreach (int level in Enumerable.Range(0, 200).Select(i => Const.TotalLevelCount - 64 * (199 - i)))
        {
            game.OpenLevel(level);
            kinds.Add(MainLevels.Main.Board.LevelMode!.Value);
            game.PlayAndCount();
        }
        Assert.True(kinds.Count >= 6, string.Join(", ", kinds));
    });
}
