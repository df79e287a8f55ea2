/*
 * Shows the daily calendar's entrance from level 25 on without its lock, and marks it while
 * today's entry is still NotUnlock. OnEnter derives this state anew each time; OnClick shows the
 * level notice, brings back a calendar that exists already, or opens one.
 */
namespace Tovel.Game;

/// <summary>The entrance to the calendar of daily crosswords, which marks a day that has not been looked at.</summary>
public sealed class NewDailyEnter : BaseHomeUI
{
    public const string Window = "NewDailyChallengeDialog.prefab";

    private const int OpensAt = 25;

    public Node newTips = null!;
    public Node lockObj = null!;

    private static bool Locked => Player.ClassicLevel.Value < OpensAt;

    public override void OnEnter()
    {
        Node.Active = !UIManager.IsLater(Window);
        lockObj.Active = Locked;
        // Reads the visibility set two lines above, so the order matters. The day is looked up by
        // a key such as 20240131.
        newTips.Active = Node.Active && !Locked
            && Player.NewDailyData.Value.GetDayState(ServerTime.ToString("yyyyMMdd")) == DayItemState.NotUnlock;
        base.OnEnter();
    }

    public void OnClick()
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        if (Locked)
        {
            LockNotice.Show($"LEVEL  {OpensAt}", Scripts_Game.Views.Type.dailyCross);
            PlaySound("btn_normal.wav");
        }
        else if (UIManager.GetUI(Window) is { } calendar)
        {
            calendar.Node.Active = true;
        }
        else
        {
            root.OpenFeature(Window);
        }
    }
}
