/*
 * Takes the game through the daily crossword calendar and then through two crosswords of the
 * shelf, with pictures on the way. Play sets the clock and fills the calendar first, because the
 * windows opened afterwards are to show that state. Board is looked up again at each read, so it
 * follows the game from one crossword to the next, but it needs a game manager on the stage.
 */
namespace Tovel.Sheet;

/// <summary>The calendar and its crosswords, with the longest clue that the days bring.</summary>
static class CrosswordTour
{
    static BaseCellManager Board => Stage.Find<BaseGameManager>()!.CellManager;

    public static void Play(Visit visit)
    {
        visit.GoHome(60);
        visit.Do("clock 2026-12-27T12:00:00", "field Coin 9876543");
        var days = Player.NewDailyData.Value;
        // The test for 5 comes before the test for 7: days 5, 10, 15, 20 and 25 are NotUnlock, 7,
        // 14 and 21 are Uncomplete, and the other 18 are Complete. The 27th, which is played
        // below, is left as it was.
        for (int day = 1; day < 27; day++)
            days.SetDayState($"202612{day:00}", day % 5 == 0 ? DayItemState.NotUnlock : day % 7 == 0 ? DayItemState.Uncomplete : DayItemState.Complete);
        days.MonthStarsAdd("202612", 17);
        visit.Window("NewDailyChallengeDialog");
        visit.Window("DailyUnLockDialog", 1.2, "20210930");

        visit.Do("call day 20261227");
        visit.Game.Until(() => Stage.Find<DailyCrossGameManager>()?.fsmManager != null, 20, "the crossword");
        visit.Game.UntilPlaying();
        visit.Game.Solve(8);
        visit.Game.Run(3);
        visit.Picture("crossword");
        visit.Window("SeeWrongDialog", 1.2, 100);
        Board.Words.MaxBy(word => word.BaseQuestion!.Question.Length)!.SetSelect(true);
        visit.Picture("longest clue of a crossword");
        visit.GoHome(60);
        visit.Window("NewDailyWinDialog", 1.6, 40);

        OpenShelved(visit, 1, 1);
        visit.Picture("smallest crossword of the shelf");
        OpenShelved(visit, 27, 11);
        visit.Game.Solve(12);
        visit.Game.Run(3);
        // Solve may already have filled the longest word, so the choice is among the words still
        // open. If none were open, MaxBy would give null and the call would throw.
        Board.Words.FindAll(word => !word.IsComplete).MaxBy(word => word.BaseQuestion!.Question.Length)!.SetSelect(true);
        visit.Picture("largest crossword of the shelf");
        Board.Words.Find(word => word.BaseQuestion is PicturedQuestion { HasPicture: true })!.SetSelect(true);
        visit.Picture("picture of a clue on the shelf");
    }

    static void OpenShelved(Visit visit, int volume, int level)
    {
        visit.GoHome(60);
        visit.Do($"call crossword {volume} {level}");
        visit.Game.Until(() => Stage.Find<CrossGameManager>()?.fsmManager != null, 20, "the crossword of the shelf");
        visit.Game.UntilPlaying();
    }
}
