/*
 * Keeps the daily puzzle's home button in step with the player's level and today's progress, and
 * decides where a tap leads. OnEnter sets the lock and the mark afresh on each entry.
 * ClickDailyButton tests the same conditions in order: level too low, finished today, no category
 * for today, and only then starts the game.
 */
namespace Tovel.Game;

/// <summary>The entrance to the daily theme puzzle.</summary>
public sealed class DailyPlayButton : BaseHomeUI
{
    private const int OpensAt = 30;

    public Node LockGamobject = null!;
    public Node newDaily = null!;

    private static DailySystem Daily => AppEngine.GetSystem<DailySystem>();

    private static bool Locked => Player.ClassicLevel.Value < OpensAt;

    private static bool HasCategory => Daily.GetTodayLevelCategory().Count > 0;

    public override void OnEnter()
    {
        base.OnEnter();
        Node.Active = !UIManager.IsLater(DailyChallengeWindow.Template);
        LockGamobject.Active = Locked;
        // At level 29 only the lock shows; from level 30 the mark is on while today's puzzle is
        // unfinished and has no category.
        newDaily.Active = !Player.ToadyFinished.Value && !Locked && !HasCategory;
    }

    public void ClickDailyButton()
    {
        Daily.CheckDailyInfo();
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        if (Locked)
        {
            LockNotice.Show($"LEVEL {OpensAt}", Scripts_Game.Views.Type.daily);
            PlaySound("btn_normal.wav");
        }
        else if (Player.ToadyFinished.Value)
        {
            root.OpenFeature("DailyChallengeRewardDialog.prefab");
        }
        else if (!HasCategory)
        {
            root.OpenFeature(DailyChallengeWindow.Template);
        }
        else
        {
            Daily.PlayDailyGame();
            BQReport.LoglevelPass(0, 3, "", "", 0, 0, "", "DailyThemeword", -1, null);
        }
    }
}
