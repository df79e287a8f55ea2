namespace Tovel.Game;

/// <summary>The home tab waits for the player. Completing it has everything that may be due checked.</summary>
public sealed class HomeIdleState : HomeState
{
    protected override void Run()
    {
        fsm.BanClick(false);
        if (Const.AutoPlay)
            After(3, HomeRoot.GetHomeUi<LevelPlayButton>()!.ClickLevelButton);
        else
            OnCompleted();
    }
}
