using System.Collections;

namespace Tovel.Game;

/// <summary>Reports the ratings and lets the rows fade.</summary>
public sealed class ClassicUpgradeExitAnimState : BaseExitAnimState
{
    protected override IEnumerator ExitAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<ClassicUpgradeQuestionRate>()?.OnLevelCompleted();
        GameManager.CellManager.DisAppear();
        OnCompleted();
    }
}
