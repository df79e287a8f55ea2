/*
 * Waits half a second, lets the skills appear if there is a manager for them, and completes 0.2
 * seconds later.
 */
namespace Tovel.Game;

/// <summary>The short intro of an event's crossword.</summary>
public sealed class SpringCrossEnterAnimationState : BaseEnterAnimationState
{
    protected override IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        yield return Wait.Seconds(0.2f);
        OnCompleted();
    }
}
