using Game.Activity;

namespace Tovel.Game;

/// <summary>Lets the jigsaw event show its window, which its own check does when enough flowers wait.</summary>
public sealed class HomeActivityState : HomeState
{
    public override bool CheckCondition() => AppEngine.GetSystem<SpringActivityManager>().CheckActivityPopup();
}
