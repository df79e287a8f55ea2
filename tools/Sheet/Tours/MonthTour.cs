/*
 * Shows the reward track of the daily topics as the month's stars grow from a fresh start to 28.
 * The clock is set before the home screen and the daily check, so that both work with the same
 * September day.
 */
namespace Tovel.Sheet;

/// <summary>The month of the daily topics: begun, with stars on their way, claimed and full.</summary>
static class MonthTour
{
    const string Track = "DailyChallengeRewardDialog";

    public static void Play(Visit visit)
    {
        visit.Do("clock 2026-09-22T12:00:00");
        visit.GoHome(60);
        AppEngine.GetSystem<DailySystem>().CheckDailyInfo();
        visit.Window(Track, 1.6);

        Player.Stars.Value = 11;
        // Brings the remembered value up to 11 before the stars go to 13, which leaves two stars
        // for the dialog to show on their way. After 28 below, the same call leaves none.
        Player.Stars.ResetLastValue();
        Player.Stars.Value = 13;
        Player.ToadyFinished.Value = true;
        DailySystem.Claim(0);
        visit.Do($"call open {Track}", "run 1.5");
        Stage.Find<DailyChallengeEventDialog>()!.ShowWin();
        visit.Picture("a star on its way", 1.5);
        visit.Picture("a step is full", 6);
        visit.Do("tap Step2/Available", "run 0.5");
        visit.Picture("claimed", 0.1);
        visit.Do("key Escape", "run 1");
        Player.Stars.Value = 28;
        Player.Stars.ResetLastValue();
        visit.Window(Track, 1.6);
    }
}
