namespace Tovel.Game;

/// <summary>Shows a day that was won before, until the player leaves.</summary>
public sealed class DailyCrossDisplayOnlyState : BaseFSMState
{
    public override bool CheckCondition() =>
        Player.NewDailyData.Value.GetDayState(((DailyCrossGameManager)GameManager).Day) == DayItemState.Complete;

    public override void Enter()
    {
        base.Enter();
        GameManager.ClearLevelProgress();
        GameManager.GetEntity<ClassicCrossCellManager>()!.OnlyDisplay();
    }
}
