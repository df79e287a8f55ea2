namespace Tovel.Game;

/// <summary>Lets the race button sparkle for the stars of the last level.</summary>
public sealed class HomeFREffectState : HomeState
{
    protected override void Run()
    {
        if (Const.AutoPlay)
        {
            OnCompleted();
            return;
        }

        var race = DataManager.FastRaceData;
        if (race.showButtonEffect)
            HomeRoot.GetHomeUi<FastRaceGameButton>()?.ShowStarEffect();
        OnCompleted();
        race.showButtonEffect = false;
    }
}
