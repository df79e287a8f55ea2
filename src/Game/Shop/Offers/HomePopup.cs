namespace Tovel.Game;

/// <summary>Keeps the home screen's other messages waiting until the player has claimed what an offer brought.</summary>
public static class HomePopup
{
    public static void Hold()
    {
        if (MainSceneDirector.Instance?.GetUIRoot(GameUI.Home)?.IsVisible() == true)
            HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_Popup);
    }
}
