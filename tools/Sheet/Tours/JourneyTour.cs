/*
 * Plays a new game up to a fixed level by itself and pictures the windows that turn up. Play
 * starts and loads the game, then hands Until a step that is called repeatedly and takes one
 * action at a time: meet a new window, picture the chest, type answers, leave a window or press
 * the main button. The order of these branches is their priority, so a new window is pictured
 * before anything can close it.
 */
namespace Tovel.Sheet;

/// <summary>A new player's first levels, with every window that comes by itself.</summary>
static class JourneyTour
{
    const int LastLevel = 36;

    public static void Play(Visit visit)
    {
        visit.Game.Start();
        visit.Picture("loading", 0.3);
        visit.Game.Load();
        Routine? typing = null;
        bool chestSeen = false;
        visit.Game.Until(() =>
        {
            if (Stage.FindAll<UIWindowBase>().Find(window => !visit.HasSeen(window.Node.Name)) is { } window)
            {
                // Typing runs on as a routine of its own, so it is stopped before the window is
                // pictured.
                typing?.Stop();
                Meet(visit, window);
            }
            else if (!chestSeen && Stage.Find<UINewRewards>() is not null)
            {
                chestSeen = true;
                visit.Picture("chest", 3.5);
            }
            else if (Stage.Find<BaseGameManager>() is { CellManager.GameFinished: false } && UIManager.GetTopUI() is null or BaseBoardGuide)
            {
                // Covers both no routine yet and one that has ended or was stopped, so two never
                // type at once.
                if (typing is not { Running: true }) typing = BoardCommands.StartSolving(1000);
            }
            else if (!Ways.LeaveTopWindow())
            {
                Stage.FindAll<Button>().FindLast(button => button.IsMain && Input.CanReach(button.Node))?.Press();
            }
            // The test is for more than LastLevel: the journey ends when the player's level
            // reaches 37, with level 36 won.
            return Player.ClassicLevel.Value > LastLevel;
        }, 3600, $"level {LastLevel} to be won");
    }

    static void Meet(Visit visit, UIWindowBase window)
    {
        // Windows not named here get 0.8 before their picture; the curtain gets only 0.25, the
        // three reward windows 4.8.
        double seconds = window switch { WinWindow or WorldUnlock or CommonRewardDialog => 4.8, LoadingCurtain => 0.25, _ => 0.8 };
        visit.Picture(Path.GetFileNameWithoutExtension(window.Node.Name), seconds);
    }
}
