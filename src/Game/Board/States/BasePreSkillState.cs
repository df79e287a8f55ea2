/*
 * Bans taps and, if the player owns bees and the level's maximum isn't used up, lets the cells use
 * them after 0.2 s. The level then waits until UseBee calls back; otherwise the bee counter gets
 * its move event and the state completes at once.
 */
namespace Tovel.Game;

/// <summary>Sends the player's bees to work before play.</summary>
public class BasePreSkillState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        StartCoroutine(UseBoosters());
    }

    public override void Leave()
    {
        GameManager.BanClick(false);
        base.Leave();
    }

    protected virtual IEnumerator UseBoosters()
    {
        if (Player.Bee.Value > 0 && GameManager.BeeUsedCount() < GameManager.MaxBeeCount())
        {
            yield return Wait.Seconds(0.2f);
            GameManager.CellManager.UseBee(OnCompleted);
        }
        else
        {
            EventDispatcher.TriggerEvent(BeeCountBar.MoveEvent, false);
            OnCompleted();
        }
    }
}
