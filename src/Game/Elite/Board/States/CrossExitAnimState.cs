namespace Tovel.Game;

/// <summary>The full board is seen for a moment, and then makes room.</summary>
public sealed class CrossExitAnimState : BaseExitAnimState
{
    protected override IEnumerator ExitAnim()
    {
        yield return Wait.Seconds(1);
        GameManager.CellManager.DisAppear();
        OnCompleted();
    }
}
