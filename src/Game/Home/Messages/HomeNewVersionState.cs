namespace Tovel.Game;

/// <summary>The place of the new-version gift among the offers. This version gives none.</summary>
public sealed class HomeNewVersionState : HomeState
{
    public override bool CheckCondition() => false;
}
