/*
 * Opens the calendar if its window is available and signing is possible, asks for a delayed
 * refresh if only signing is not, and completes through the callback given to the window.
 */
namespace Tovel.Game;

/// <summary>Offers the day's sign-in reward.</summary>
public sealed class HomeSignState : HomeState
{
    private const string Calendar = "DailySevenDaysRewardsDialog.prefab";

    public override bool CheckCondition()
    {
        if (Const.AutoPlay || !CanOpen(Calendar))
            return false;
        var sign = AppEngine.GetSystem<PlayerSignSystem>();
        if (sign.IsCanSign())
            return true;
        sign.DelayRefresh();
        return false;
    }

    protected override void Run() => UIManager.OpenUIAsync(Calendar, null, new Action(OnCompleted));
}
