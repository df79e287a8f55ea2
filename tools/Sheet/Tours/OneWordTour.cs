/*
 * Pictures the daily word with a short and a very long answer, then solves it and shows the reward
 * and the home screen afterwards. Open writes answer and clue into the current level before it
 * enters the game, so the board is built from them. The current level must therefore exist when
 * Open is called.
 */
namespace Tovel.Sheet;

/// <summary>The one word: the shortest and the longest that its board has room for, what it brings, and the wait for the next.</summary>
static class OneWordTour
{
    const string LongestClue = "What the neighbours call it when your music is loud, but theirs is not";

    static DailyOneWordSystem OneWord => AppEngine.GetSystem<DailyOneWordSystem>();

    public static void Play(Visit visit)
    {
        visit.GoHome(60);
        visit.Picture("home with a new word");
        Open(visit, "CAT", "It says meow and owns the sofa");
        visit.Picture("short word");
        Open(visit, "UNCHARACTERISTICALLY", LongestClue);
        // Types 9 of the 20 letters, so the picture shows the long row partly filled.
        visit.Game.Type("UNCHARACT");
        visit.Picture("long word");
        visit.Window("QuestionRestDialog");
        // The level still holds the long word from the call before, so this enters the same puzzle
        // afresh, without the typed letters, for Solve to finish.
        Open(visit, OneWord.curLevel!.Answer, OneWord.curLevel.Question);
        visit.Game.Solve();
        visit.Game.Wait("OneWordRewardDialog", 20);
        visit.Picture("OneWordRewardDialog", 2);
        visit.Do("tap continueBtn", "run 3");
        visit.Picture("solved word");
        visit.GoHome(24);
        visit.Picture("home between two words");
    }

    static void Open(Visit visit, string answer, string clue)
    {
        (OneWord.curLevel!.Answer, OneWord.curLevel.Question) = (answer, clue);
        OneVuvuRevuManager.Enter();
        visit.Game.Run(2);
        visit.Game.UntilPlaying();
    }
}
