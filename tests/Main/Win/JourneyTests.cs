/*
 * Plays a new player past level 300 in one run, going through the home screen whenever
 * PlayAndCount returns false.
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
        game.Until(() =>
        {
            // Each poll first tries to close a window; Play is pressed only when none was left,
            // the home screen is idle and nothing is loading.
            if (!Ways.LeaveTopWindow() && HomeScreen.Machine.IsIdle() && UIManager.GetUI(GameLoadingWindow.Template) == null)
                game.Find("Btn_Play").Get<Button>()!.Press();
            return MainSceneDirector.Instance!.IsInGame();
        }, 60);
    }
}
