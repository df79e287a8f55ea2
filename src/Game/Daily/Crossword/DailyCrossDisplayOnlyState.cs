namespace Tovel.Game;

/// <summary>A day that was won before is only shown.</summary>
public sealed class DailyCrossDisplayOnlyState : CrosswordDisplayState
{
    public override bool CheckCondition() =>
        Player.NewDailyData.Value.GetDayState(((DailyCrossGameManager)GameManager).Day) == DayItemState.Complete;
}
