/*
 * Plays through long stretches of levels as a player would. JourneyTests goes from the first level
 * past 300 and finds its way on from the home screen when needed, while LateLevelTests opens a
 * spread of later levels directly. Both leave the playing to PlayAndCount.
 */
using static Tovel.Tests.Boards;
using static Tovel.Tests.Wins;

namespace Tovel.Tests;

public class JourneyTests
{
    [Fact]
    public void A_new_player_types_the_first_300_levels_and_gets_every_reward_once() => Play.Game(game =>
    {
        while (Player.ClassicLevel.Value <= 300)
        {
            if (!game.PlayAndCount())
                PlayOnFromHome(game);
        }
        Assert.Equal(300, Player.RewardLevel.Value);
    });

    /// <summary>Answers whatever the home screen has to say, until Play can be pressed.</summary>
    static void PlayOnFromHome(Driver game)
    {
        // Repeats for up to 60 seconds. An open window comes first: its main buttons are tried
        // before the others, and Any stops at the first that takes the press. Play is pressed only
        // when no window is open and the home screen is idle.
        game.Until(() =>
        {
            if (UIManager.GetTopUI() is { } window)
                window.Node.AllBelow<Button>(hiddenToo: false).OrderByDescending(button => button.IsMain).Any(button => button.Press());
            else if (HomeScreen.Machine.IsIdle() && UIManager.GetUI(GameLoadingWindow.Template) == null)
                game.Find("Btn_Play").Get<Button>()!.Press();
            return MainSceneDirector.Instance!.IsInGame();
        }, 60);
    }
}

public class LateLevelTests
{
    // 64 shares no factor with the chapters' length, so that chests and all kinds of level come up.
    [Fact]
    public void Two_hundred_later_levels_of_every_kind_can_be_won() => Play.Game(game =>
    {
        HashSet<UpgradeLevelMode> kinds = [];
        // Rises in steps of 64 from the last level minus 64 * 199 = 12736 up to the last level
        // itself.
        foreach (int level in Enumerable.Range(0, 200).Select(i => Const.TotalLevelCount - 64 * (199 - i)))
        {
            game.OpenLevel(level);
            kinds.Add(MainLevels.Main.Board.LevelMode!.Value);
            game.PlayAndCount();
        }
        Assert.True(kinds.Count >= 6, string.Join(", ", kinds));
    });
}
