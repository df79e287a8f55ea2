namespace Tovel.Game;

/// <summary>Brings the event's level window back after one of its levels.</summary>
public sealed class HomeSpringBoxState : HomeState
{
    protected override void Run()
    {
        if (!Process.SpringCrossWin || Process._GameMode != GameMode.Activity)
        {
            OnCompleted();
            return;
        }

        Process.SpringCrossWin = false;
        ReopenUntilClosed("ActivityLevelDialog.prefab");
    }
}
