namespace Tovel.Game;

/// <summary>Takes note of the tokens that passed levels earned in the token event, which has no screens yet.</summary>
public sealed class HomePassLevelActivityState : HomeState
{
    public override bool CheckCondition() => Player.PassLevelActivityToken.IsChanged;

    public override void Leave()
    {
        Player.PassLevelActivityToken.ResetLastValue();
        base.Leave();
    }
}
