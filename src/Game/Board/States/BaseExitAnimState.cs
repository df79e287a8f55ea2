/*
 * Entered from play when the cells report a full board, or through BaseFSMManager.EndGame. It
 * books the end of the game, waits half a second and completes.
 */
namespace Tovel.Game;

/// <summary>Ends the level once the board is full.</summary>
public class BaseExitAnimState : BaseFSMState
{
    public override bool CheckCondition() => GameManager.CellManager.CheckIsFull();

    public override void Enter()
    {
        base.Enter();
        GameManager.BanClick(true);
        // An error here is only logged, so that ExitAnim still starts; otherwise the board would
        // stay banned and the win state out of reach.
        try
        {
            GameManager.EndGame();
        }
        catch (Exception error)
        {
            // The player has won all the same.
            CrashReporter.LogException(error);
            BQReport.LogException("EndGame", error.StackTrace ?? "");
        }
        StartCoroutine(ExitAnim());
    }

    public override void Leave()
    {
        base.Leave();
        GameManager.BanClick(false);
    }

    protected virtual IEnumerator ExitAnim()
    {
        yield return Wait.Seconds(0.5f);
        OnCompleted();
    }
}
