/*
 * Decides which tab's machine runs and where an event goes. Enter starts the machine and begins to
 * listen for TriggerHomeRootFsm; Leave leaves the current state and stops listening. The tab
 * states are not linked to each other here: the HRFSM events, which HomeRoot sends when a page has
 * turned, change the state through TriggerEvent. Dispatched events arrive at RefreshState, which
 * hands them to the tab in front, to this machine or to a tab behind.
 */
namespace Tovel.Game;

/// <summary>Keeps one state for each tab, the current one being the tab in front, and routes events to the tabs' own machines.</summary>
public sealed class HomeRootFsmManager : StateMachine
{
    public const string HRFSMtoHome = "HRFSMtoHome";
    public const string HRFSMtoShop = "HRFSMtoShop";
    public const string HRFSMtoDecoration = "HRFSMtoDecoration";
    public const string HRFSMtoActivity = "HRFSMtoActivity";
    public const string HRFSMtoRank = "HRFSMtoRank";
    public const string Event_CheckRefresh = "checkRefresh";
    public const string Event_Pause = "Event_pause";
    public const string Event_Resume = "Event_resume";
    public const string Event_Idle = "Event_Idle";

    /// <summary>Named flag that the home tab leaves for the activity tab when the player accepts a new elite volume.</summary>
    public const string ShowElite = "ShowElite";

    private HomeRootBaseState home = null!;
    private HomeRootBaseState shop = null!;
    private HomeRootBaseState decoration = null!;
    private HomeRootBaseState activity = null!;
    private HomeRootBaseState rank = null!;

    public HomeRoot homeRoot { get; private set; } = null!;

    /// <summary>Asks a tab to look for messages and guides again, if it is idle.</summary>
    public static void CheckRefresh(HomeRootTab tab = HomeRootTab.stay, bool ani = true) => HomeTabs.Tell(tab, Event_CheckRefresh, ani);

    public static void GoIdle() => HomeTabs.Tell(HomeRootTab.home, Event_Idle, false);

    public static void SendTrigger(string name) => HomeTabs.Tell(HomeRootTab.root, name, false);

    /// <summary>
    /// The text "null" is an event name that no case in TabStateFor or in the tabs' TriggerEvent
    /// matches, so what counts for a tab behind is the MoveTo call in RefreshState.
    /// </summary>
    public static void MoveTab(HomeRootTab tab, bool ani) => HomeTabs.Tell(tab, "null", ani);

    public void Init(HomeRoot root)
    {
        homeRoot = root;
        home = CreateState<HomeRootHomeState>();
        shop = CreateState<HomeRootShopState>();
        decoration = CreateState<HomeRootDecorationState>();
        activity = CreateState<HomeRootActivityState>();
        rank = CreateState<HomeRootRankState>();
        InitStateMachine();
    }

    /// <summary>
    /// Agrees with the first value of HomeRoot.currentTab; the two have to change together.
    /// </summary>
    public override void OnInit() => AddHeadState(home);

    public void Enter()
    {
        StartRun();
        EventDispatcher.AddEventListener<HomeRootTab, string, bool>(GlobalEvents.TriggerHomeRootFsm, RefreshState);
    }

    public void Leave()
    {
        // Leaving the state pauses the tab's machine. Removing the listener keeps a hidden home
        // screen from reacting, and the next Enter from adding a second one.
        currentState?.Leave();
        EventDispatcher.RemoveEventListener<HomeRootTab, string, bool>(GlobalEvents.TriggerHomeRootFsm, RefreshState);
    }

    public override void TriggerEvent(string eventName)
    {
        base.TriggerEvent(eventName);
        if (TabStateFor(eventName) is { } next)
        {
            currentState?.Finish();
            ChangeState(next);
        }
        else if (eventName == Event_CheckRefresh)
        {
            (currentState as HomeRootBaseState)?.Refresh();
        }
    }

    public void RefreshState(HomeRootTab tab, string name, bool ani)
    {
        // The value stay means whichever tab is in front. Its event goes straight to the current
        // state, whereas one for root goes through TriggerEvent and can change the tab.
        if (tab == HomeRootTab.stay || (currentState as HomeRootBaseThemeState)?.RootType == tab)
        {
            currentState?.HandleEvent(name);
        }
        else if (tab == HomeRootTab.root)
        {
            TriggerEvent(name);
        }
        else if (homeRoot.GetCurrentShowRoot()?.IsIdle() == true && name != Event_Idle && homeRoot.GetTabRoot(tab) is { } other)
        {
            // A tab behind is reached only while the one in front is idle; otherwise the event is
            // dropped, not queued. Event_Idle is dropped here too, so an idle shop tab does not
            // stir the home tab.
            homeRoot.MoveTo(tab, ani);
            other.fsmManager.TriggerEvent(name);
        }
    }

    private HomeRootBaseState? TabStateFor(string eventName) => eventName switch
    {
        HRFSMtoHome => home,
        HRFSMtoShop => shop,
        HRFSMtoDecoration => decoration,
        HRFSMtoActivity => activity,
        HRFSMtoRank => rank,
        _ => null,
    };
}
