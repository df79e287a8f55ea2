/*
 * Checks three flags in ProcessData, one after another, and opens the window that belongs to the
 * first one set; the state completes when that window closes, or at once if there is nothing to
 * open.
 */
namespace Tovel.Game;

/// <summary>Brings the window of a daily puzzle back after it was left or won.</summary>
public sealed class HomeChampionBoxState : HomeState
{
    private const string Calendar = "NewDailyChallengeDialog.prefab";
    private const string ThemeRewards = "DailyChallengeRewardDialog.prefab";

    protected override void Run()
    {
        if (Process.DailyBackHome)
        {
            // Cleared before the window opens, so that the next pass through the start chain does
            // not open it again.
            Process.DailyBackHome = false;
            ReturnFromPuzzle();
        }
        else if (Process.DailyCrossWin)
        {
            Process.DailyCrossWin = false;
            Celebrate(Calendar);
        }
        else if (Process.DailyThemeWin)
        {
            Process.DailyThemeWin = false;
            Celebrate(ThemeRewards);
        }
        else
        {
            OnCompleted();
        }
    }

    private void ReturnFromPuzzle()
    {
        if (Process._GameMode == GameMode.DailyCross)
            After(0.2f, () => ReopenUntilClosed(Calendar));
        else if (Process._GameMode == GameMode.DailyTheme)
            OpenUntilClosed(ThemeRewards);
        else
            OnCompleted();
    }

    /// <summary>
    /// The cast skips ShowWin for a window that is not an IDailyWinWindow; closing the window
    /// completes the state either way.
    /// </summary>
    private void Celebrate(string window) =>
        UIManager.OpenUIAsync(window, OpenType.Stack, _ => OnCompleted(), null, (shown, _) => (shown as IDailyWinWindow)?.ShowWin());
}
