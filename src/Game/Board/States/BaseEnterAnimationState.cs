/*
 * Bans taps for a coroutine of one second, in which the skills appear halfway. Leaving lifts the
 * ban, tells the cells that play begins and only then starts the pet, so the pet's setup waits for
 * the intro.
 */
namespace Tovel.Game;

/// <summary>The intro of a level, during which the board takes no taps.</summary>
public class BaseEnterAnimationState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        StartCoroutine(EnterAnim());
    }

    public override void Leave()
    {
        base.Leave();
        GameManager.BanClick(false);
        GameManager.CellManager.OnEnterPlayState();
        GameManager.GetEntity<BasePet>()?.Init();
    }

    protected virtual IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        yield return Wait.Seconds(0.5f);
        OnCompleted();
    }
}
