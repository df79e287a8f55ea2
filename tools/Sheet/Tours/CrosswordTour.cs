namespace Tovel.Sheet;

/// <summary>The calendar and its crosswords, with the longest clue that the days bring.</summary>
static class CrosswordTour
{
    static ClassicCrossCellManager Board => (ClassicCrossCellManager)Stage.Find<BaseGameManager>()!.CellManager;

    public static void Play(Visit visit)
    {
        visit.GoHome(60);
        visit.Do("clock 2026-12-27T12:00:00", "field Coin 9876543");
        var days = Player.NewDailyData.Value;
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
    }
}
