/*
 * Ties a tab's own machine to the root machine: the tab's machine is started when this state is
 * entered, paused when it is left, and given the events that reach this state.
 */
namespace Tovel.Game;

/// <summary>"This tab is in front": runs the tab's own machine while it is current, and hands it every event.</summary>
public abstract class HomeRootBaseThemeState(HomeRootTab tab) : HomeRootBaseState
{
    public HomeRootTab RootType => tab;

    /// <summary>
    /// Looked up at each use, since the root creates these states before the pages are initialised
    /// and have a machine. The page must be in HomeRoot's list.
    /// </summary>
    public BaseThemeFsmManager ThemeFsm => homeRoot.GetTabRoot(tab)!.fsmManager;

    public override void Enter()
    {
        base.Enter();
        ThemeFsm.StartRun();
    }

    public override void Leave()
    {
        base.Leave();
        ThemeFsm.Pause();
        ThemeFsm.TriggerEvent(BaseThemeFsmManager.Event_GuideClose);
    }

    public override void HandleEvent(string eventName)
    {
        base.HandleEvent(eventName);
        ThemeFsm.TriggerEvent(eventName);
    }

    public override void Refresh() => ThemeFsm.TriggerEvent(BaseThemeFsmManager.Event_CheckRefresh);
}

/// <summary>
/// CreateState is given only a type, so each tab has a class of its own that fixes the tab.
/// </summary>
public sealed class HomeRootShopState() : HomeRootBaseThemeState(HomeRootTab.shop);

public sealed class HomeRootDecorationState() : HomeRootBaseThemeState(HomeRootTab.decoration);

public sealed class HomeRootHomeState() : HomeRootBaseThemeState(HomeRootTab.home);

public sealed class HomeRootActivityState() : HomeRootBaseThemeState(HomeRootTab.activity);

public sealed class HomeRootRankState() : HomeRootBaseThemeState(HomeRootTab.rank);
