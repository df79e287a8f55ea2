namespace Tovel.Game;

/// <summary>The player has chosen to look at the solved board.</summary>
public sealed class CrossDisplayOnlyState : CrosswordDisplayState
{
    public override bool CheckCondition() => !((CrossFsmManager)FsmManager).IsPlayed;
}
