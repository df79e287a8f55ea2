/*
 * Shows the card of the event's tasks and keeps its count of waiting rewards current. OnEnter
 * decides whether it shows; Refresh reads the count anew, on entering and whenever the task
 * manager reports a completed, rewarded or renewed task.
 */
namespace Tovel.Game;

/// <summary>The entrance to the event's tasks, which tells how many rewards wait there.</summary>
public sealed class SummerTaskEntry : BaseEntranceBtn
{
    public Node Dot = null!;

    private EntrancePlace Place => Node.Get<EntrancePlace>()!;

    public override void OnEnter()
    {
        base.OnEnter();
        Node.Active = SummerTaskManager.Instance.IsOpen();
        Refresh();
    }

    public override void Refresh()
    {
        // One number drives the dot, the text and the flag given to Tell, so they agree: 2 gives
        // "2 ready", 0 the invitation to earn coins.
        int waiting = SummerTaskManager.Instance.Waiting;
        Dot.Active = waiting > 0;
        Place.Tell(waiting > 0 ? $"{waiting} ready" : $"Earn {EventLooks.Current.Coins.ToLowerInvariant()}", waiting > 0);
    }

    public void OnClick() => SummerTaskUI_Window.Show();

    protected override void WhenCreated()
    {
        var tasks = SummerTaskManager.Instance;
        tasks.OnTaskCompleted += TaskChanged;
        tasks.OnTaskRewarded += TaskChanged;
        tasks.OnDailyTasksRefreshed += Refresh;
        tasks.OnWeeklyTasksRefreshed += Refresh;
    }

    /// <summary>
    /// Mirrors WhenCreated handler for handler; one left behind would let the manager call an
    /// entrance that is gone.
    /// </summary>
    protected override void WhenDestroyed()
    {
        var tasks = SummerTaskManager.Instance;
        tasks.OnTaskCompleted -= TaskChanged;
        tasks.OnTaskRewarded -= TaskChanged;
        tasks.OnDailyTasksRefreshed -= Refresh;
        tasks.OnWeeklyTasksRefreshed -= Refresh;
    }

    private void TaskChanged(SummerTask task) => Refresh();
}
