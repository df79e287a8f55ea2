namespace Tovel.Game;

/// <summary>Opens a chest that was earned but not yet opened.</summary>
public sealed class HomeSubWorldBoxState : HomeState
{
    protected override void Run()
    {
        if (Const.AutoPlay)
            OnCompleted();
        else
            HomeThemeRoot.CheckSubWorldBox(OnCompleted);
    }
}
