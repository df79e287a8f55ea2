namespace Tovel.Game;

/// <summary>What any feature may ask of the home screen's tabs. Nobody hears it while another screen is shown.</summary>
public static class HomeTabs
{
    private static int announced;

    /// <summary>Asks the tab in front to look for messages and guides again, if it is idle.</summary>
    public static void Refresh() => Tell(HomeRootTab.stay, "checkRefresh", animate: true);

    /// <summary>Keeps the tab in front busy until <see cref="PopupClosed"/>.</summary>
    public static void PopupOpened()
    {
        announced++;
        Tell(HomeRootTab.root, "Popup", animate: false);
    }

    /// <summary>Ends what <see cref="PopupOpened"/> began. Without that the tab waits for another window, which may still stand below.</summary>
    public static void PopupClosed()
    {
        if (announced == 0)
            return;
        announced--;
        Tell(HomeRootTab.root, "PopupClose", animate: false);
    }

    /// <summary>Presses the Play button, once the window that asks for it has gone.</summary>
    public static void PlayNextLevel() => Clock.After(0.5f, () => EventDispatcher.TriggerEvent(GlobalEvents.PlayNextLevel));

    /// <summary>Lets the tab in front begin nothing of its own, until <see cref="Resume"/>.</summary>
    public static void Pause() => Tell(HomeRootTab.root, "Event_pause", animate: false);

    public static void Resume() => Tell(HomeRootTab.root, "Event_resume", animate: false);

    public static void CloseGuide() => Tell(HomeRootTab.root, "GuideClose", animate: false);

    public static void Tell(HomeRootTab tab, string what, bool animate) =>
        EventDispatcher.TriggerEvent(GlobalEvents.TriggerHomeRootFsm, tab, what, animate);
}
