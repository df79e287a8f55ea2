using Framework;
using Tovel.Drive;
using Trivia;

namespace Tovel.Tests;

/// <summary>Plays the daily quiz. Tests begin on a Wednesday, the second of its three days.</summary>
static class Quiz
{
    public const int Level = 95;

    public static readonly DateTime Tuesday = new(2026, 3, 10, 10, 0, 0), Wednesday = Tuesday.AddDays(1), Thursday = Tuesday.AddDays(2);

    public static TriviaSystem Show => SystemMgr.TriviaSystem;

    /// <summary>Answers by itself, without a window.</summary>
    public static void Answer(int questions)
    {
        for (int i = 0; i < questions; i++)
        {
            Assert.NotNull(Show.AnswerRight());
            Show.ClaimCurStepReward(Show.StepReward(Show.CurrentProgress));
        }
    }

    /// <summary>From home to the lake.</summary>
    public static void Enter(Driver game)
    {
        HomeScreen.Arrive(game, Level);
        game.Tap("Quiz");
        Start(game);
    }

    /// <summary>From the invitation to the lake.</summary>
    public static void Start(Driver game)
    {
        game.Tap("startButton");
        game.Wait("maskButton");
        game.Tap("maskButton");
        game.Wait("TriviaDialog");
        game.Run(0.5);
    }

    /// <summary>Waits for the next question, and chooses a right or a wrong answer.</summary>
    public static void Choose(Driver game, bool right)
    {
        if (!game.Shows("TriviaPuzzleDialog"))
            game.Tap("nextButton");
        game.Until(() => TriviaPuzzleDialog.Choose(right), 10);
        game.Run(1.5);
    }

    /// <summary>The clock goes on to that time, and the player comes back to the game.</summary>
    public static void GoOnAt(Driver game, DateTime time)
    {
        Clock.SetDate(time);
        Show.CheckStatus();
        game.Until(() => Show.CurrentStatus != TriviaStatus.NoLevel);
    }
}
