/*
 * Plays the card quiz through its windows, from the home screen on. One test fails a round three
 * times to see which ways back are offered and what is kept for the replay. The other cuts off the
 * server and checks that the player can try again or leave.
 */
using Tovel.Drive;

namespace Tovel.Tests;

/// <summary>The card quiz.</summary>
public class CardQuizTests
{
    /// <summary>
    /// Looked up anew on each use, so it never holds on to a manager that has left the stage.
    /// Inside this class the name hides the static class Quiz.
    /// </summary>
    private static CardTriviaGameManager Quiz => Stage.Find<CardTriviaGameManager>()!;

    [Fact]
    public void Two_wrong_answers_can_be_mended_the_third_ends_the_round_and_the_level_waits() => Play.Game(game =>
    {
        Enter(game);
        Draw(game);
        var level = Quiz.levelData;
        // One heart mends the first failure. The second then has to be paid with coins, and the
        // third gets no offer.
        Quiz.TriviaRoundData.heartCount = 1;
        Fail(game);
        game.Wait("TriviaFreeResurrectionDialog", 5);
        game.Tap("btnHeart");
        Fail(game);
        game.Wait("TriviaResurrectionDialog", 5);
        game.Tap("btnCoin");
        Fail(game);
        game.Wait("replay", 5);
        // The way back cost 50 of the 500 coins. A stored level of 0 counts as level 1 here.
        Assert.Equal((450, 1), (Player.Coin.Value, Math.Max(1, Player.TriviaLevel.Value)));
        game.Tap("replay");
        Draw(game);
        // It is the same object, so the replay did not fetch or build another level.
        Assert.Same(level, Quiz.levelData);
        Assert.Equal(0, Quiz.TriviaRoundData.FailTimes);
    });

    [Fact]
    public void A_level_that_can_t_be_fetched_is_asked_for_again_or_left() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 100);
        Outside.Set("server", "offline");
        game.Do("call quiz cards");
        game.Wait("NetConnectFailDialog", 15);
        game.Tap("Btn_Retry");
        game.Run(2);
        game.Wait("NetConnectFailDialog", 5);
        Outside.Set("server", "normal");
        game.Tap("Btn_Retry");
        Draw(game);
        game.Tap("TopBar/back");
        game.Tap("Exit");
        game.Wait("Btn_Play", 12);
    });

    private static void Enter(Driver game)
    {
        HomeScreen.Arrive(game, 100);
        Player.Coin.Value = 500;
        game.Do("call quiz cards");
    }

    /// <summary>Turns a card over, and waits until its first question can be answered.</summary>
    private static void Draw(Driver game)
    {
        game.Wait("Draw/Second", 12);
        game.Run(0.5);
        game.Tap("Draw/Second");
        game.Until(() => Stage.Find<TriviaAnswers>() is { Open: true }, 10);
    }

    /// <summary>
    /// Tries again until the wrong answer is taken, for at most 12 seconds, so it can be called
    /// before the question is open.
    /// </summary>
    private static void Fail(Driver game) => game.Until(() => TriviaStage.Answer(false), 12);
}
