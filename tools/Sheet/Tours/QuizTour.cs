/*
 * Plays the daily quiz from its entrance through a wrong answer, a revival with coins and the
 * steps up to the final reward. AskTheLongest rewrites the first puzzle with the longest texts of
 * a year, and this must happen before the first tap on nextButton shows it. The end of the tour
 * opens the wrong-answer window once more, with no revival allowed.
 */
using Framework;
using Trivia;

namespace Tovel.Sheet;

/// <summary>A round of the daily quiz, with the longest question and the longest answers of a year.</summary>
static class QuizTour
{
    static TriviaSystem Quiz => SystemMgr.TriviaSystem;

    public static void Play(Visit visit)
    {
        visit.GoHome(95);
        visit.Window("TriviaNoLevelDialog");
        visit.Window("TriviaOpenDialog");
        visit.Do("tap Quiz", "tap startButton");
        visit.Picture("TriviaMatchDialog", 4);
        visit.Do("tap maskButton", "wait TriviaDialog");
        visit.Picture("TriviaDialog");
        visit.Do("tap helpButton");
        visit.Picture("TriviaHelpDialog");
        visit.Do("tap TriviaHelpDialog/Close", "run 0.5");

        AskTheLongest();
        visit.Do("tap nextButton");
        visit.Picture("TriviaPuzzleDialog", 6.2);
        visit.Do("call trivia-answer false");
        visit.Picture("TriviaPuzzleWrongDialog", 2);
        visit.Do("field Coin 9876543", "tap useCoinButton", "run 1");
        // The wrong answer above used up no step, so the count starts at 1. After the last step
        // there is no tap on nextButton, as the final reward comes instead.
        for (int step = 1; step <= TriviaSystem.MaxStep; step++)
        {
            visit.Do("call trivia-answer true", "run 3");
            if (step == 4)
                visit.Picture("quiz, jumping", 0);
            if (step < TriviaSystem.MaxStep)
                visit.Do("wait nextButton 15", "tap nextButton", "run 6.2");
        }
        visit.Do("wait TriviaFinalRewardDialog 15");
        visit.Picture("TriviaFinalRewardDialog", 3.5);
        visit.Do("tap claimButton", "run 1", "tap nextButton");
        visit.Picture("TriviaCoolDownDialog");
        // Set before the window opens, so that it comes up without a chance to go on.
        Quiz.TriviaConfig.MaxReviveTimes = 0;
        UIManager.OpenUIAsync("TriviaPuzzleWrongDialog.prefab");
        visit.Picture("quiz, no chance left");
        UIManager.CloseAll();
    }

    static void AskTheLongest()
    {
        // Reads the puzzles of 366 days, from today to 365 days ahead. A day without a file gives
        // null, which OfType drops, so gaps in the data do no harm.
        var all = Enumerable.Range(0, 366).Select(day => Catalog.Text($"TriviaDaily/{TriviaSystem.GetLevelId(Clock.Now.AddDays(day))}.txt"))
            .OfType<string>().SelectMany(text => Json.Read<TriviaLevel>(text)!.AllPuzzles).ToList();
        var shown = Quiz.GetPuzzle(1)!;
        shown.Clue = all.MaxBy(puzzle => puzzle.Clue.Length)!.Clue;
        // The four longest different choices of the year replace the puzzle's own, so clue and
        // choices may come from different puzzles.
        shown.Choices = [.. all.SelectMany(puzzle => puzzle.Choices).Distinct().OrderByDescending(choice => choice.Length).Take(4)];
    }
}
