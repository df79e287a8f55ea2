/*
 * Keeps three things in step: the toggles of the tab bar, the page view and the state machine
 * above the tabs. A toggle that goes on calls ClickTab, which starts the page turn and moves
 * currentTab at once. When the page has turned, the page view sends the matching event to
 * HomeRootFsmManager, and only then does the tab's own machine take over. Init must come before
 * Show, and Hidden undoes what Show registered.
 */
namespace Tovel.Game;

/// <summary>The home screen: five tab pages above a bar of tab buttons.</summary>
public sealed class HomeRoot : BaseRoot
{
    private const float LongestBan = 5;
    private const float PageTurn = 0.5f;

    /// <summary>
    /// Indexed by page number, which is also the tab's enum value, so this order must match
    /// HomeRootTab, the pages and the array in BottomUI.ButtonOf. A finished turn to page 0 sends
    /// HRFSMtoShop.
    /// </summary>
    private static readonly string[] pageEvent =
    [
        HomeRootFsmManager.HRFSMtoShop, HomeRootFsmManager.HRFSMtoDecoration, HomeRootFsmManager.HRFSMtoHome,
        HomeRootFsmManager.HRFSMtoActivity, HomeRootFsmManager.HRFSMtoRank,
    ];

    public List<BaseHomeUI?> _baseHomeUis = [];
    public Node CenterObj = null!;
    public PageView centerPageView = null!;
    public BottomUI bottomBar = null!;
    public UINewRewards ChestScreen = null!;

    /// <summary>
    /// Set by MoveTo and kept until its next call, so taps on the tab bar follow it too.
    /// </summary>
    private bool ani;
    private bool stopChangeTabSound;
    private float passTime;

    public override GameUI _UiType => GameUI.Home;

    public HomeRootFsmManager rootFsmManager { get; private set; } = null!;

    public HomeRootFsmManager HomeRootFSM => rootFsmManager;

    public HomeRootTab currentTab { get; private set; } = HomeRootTab.home;

    /// <summary>Whether the pages and the tab bar take taps.</summary>
    public bool TakesClicks => CenterObj.TakesTouches;

    public override void Init()
    {
        rootFsmManager = Node.Ensure<HomeRootFsmManager>();
        rootFsmManager.Init(this);
        _baseHomeUis.ForEach(element => element?.Init(this));

        // The handler is attached after this jump, so setting the opening page finds nothing to
        // call.
        centerPageView.pageTo((int)currentTab);
        centerPageView.OnPageChangeCompleted = page => rootFsmManager.TriggerEvent(pageEvent[page]);
    }

    public override void Show(Action<bool>? callback)
    {
        callback?.Invoke(true);
        Node.Active = true;
        CenterObj.Active = true;
        // Each tab page makes its machine forget its state here, so this has to precede Enter,
        // which starts the machine of the tab in front.
        _baseHomeUis.ForEach(element => element?.OnShow());
        rootFsmManager.Enter();
        GetCurrentShowRoot()?.OnEnter();
        KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, onBackPressed);
    }

    public override void Hidden()
    {
        Node.Active = false;
        _baseHomeUis.ForEach(element => element?.OnHidden());
        rootFsmManager?.Leave();
        CenterObj.Active = false;
        KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, onBackPressed);
    }

    public override bool IsVisible() => Node.Active;

    public void BanClick(bool ban) => SetGraphicRaycasterEnable(!ban);

    public void SetGraphicRaycasterEnable(bool on)
    {
        CenterObj.TakesTouches = on;
        bottomBar.Node.TakesTouches = on;
    }

    public void ClickShop(bool on) => ClickTab(HomeRootTab.shop, on);

    public void ClickDecoration(bool on) => ClickTab(HomeRootTab.decoration, on);

    public void ClickHome(bool on) => ClickTab(HomeRootTab.home, on);

    public void ClickActivities(bool on) => ClickTab(HomeRootTab.activity, on);

    public void ClickRank(bool on) => ClickTab(HomeRootTab.rank, on);

    /// <summary>Says whether the next change of tab slides; the page does not move by this.</summary>
    public void MoveTo(HomeRootTab tab, bool ani) => this.ani = ani;

    /// <summary>Brings a tab to the front as its button would, without the sound.</summary>
    public void SelectTab(HomeRootTab tab)
    {
        // A button that is already on might report no change, and the flag set below would then
        // stay and mute the player's next tap.
        if (tab == currentTab)
            return;
        stopChangeTabSound = true;
        bottomBar.ButtonOf(tab).On = true;
    }

    public BaseThemeRoot? GetCurrentShowRoot() => GetTabRoot(currentTab);

    /// <summary>
    /// Gives null for values that name no page, such as stay and root, and for a page missing from
    /// the list.
    /// </summary>
    public BaseThemeRoot? GetTabRoot(HomeRootTab tab) => tab switch
    {
        HomeRootTab.shop => GetHomeUi<ShopThemeRoot>(),
        HomeRootTab.decoration => GetHomeUi<DecorationThemeRoot>(),
        HomeRootTab.home => GetHomeUi<HomeThemeRoot>(),
        HomeRootTab.activity => GetHomeUi<ActivityThemeRoot>(),
        HomeRootTab.rank => GetHomeUi<RankThemeRoot>(),
        _ => null,
    };

    public T? GetHomeUi<T>() where T : BaseHomeUI => BaseHomeUI.FirstIn<T>(_baseHomeUis);

    /// <summary>Opens a window over the tab in front, which stays busy until the window closes.</summary>
    public void OpenPopup(string window, OpenType type = OpenType.Stack, params object?[] arguments)
    {
        // Sent before the window opens, so that the popup state has counted it when the close
        // callback sends the matching PopupClose.
        rootFsmManager.TriggerEvent(BaseThemeFsmManager.Event_Popup);
        UIManager.OpenUIAsync(window, type, _ => rootFsmManager.TriggerEvent(BaseThemeFsmManager.Event_PopupClose), null, null, arguments);
    }

    /// <summary>Opens what a guide may be pointing at, or says that this version lacks it. The next guide waits for the window.</summary>
    public void OpenFeature(string window, params object?[] arguments)
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        // A window that is not available sends no Popup event, since no close would follow to end
        // the popup state.
        if (UIManager.IsLater(window))
            UIManager.ShowMessage("Coming in a later update", 1.2f, ToastPositionEnum.middle);
        else
            OpenPopup(window, OpenType.Stack, arguments);
    }

    // Whatever a tab forgets, the screen never stays deaf for long.
    protected override void WhenStepped(float seconds)
    {
        // The clock runs with or without a ban, and a ban does not restart it, so LongestBan is an
        // upper limit: a ban set when passTime is 4 is lifted about one second later.
        passTime += seconds;
        if (passTime <= LongestBan)
            return;
        passTime = 0;
        SetGraphicRaycasterEnable(true);
    }

    private void ClickTab(HomeRootTab tab, bool on)
    {
        // A button that goes off only tells its page to leave; currentTab is moved by the button
        // that goes on.
        if (!on)
        {
            GetTabRoot(tab)?.OnLeave();
            return;
        }

        if (!stopChangeTabSound)
            PlaySound("btn_home.wav");
        stopChangeTabSound = false;
        centerPageView.PageToAnimation((int)tab, ani ? PageTurn : 0);
        GetTabRoot(tab)?.OnEnter();
        currentTab = tab;
        bottomBar.Node.Get<Animator>()?.Play(tab.ToString());
    }

    private bool onBackPressed()
    {
        // Comparing with true makes a missing page count as busy, so the dialog opens only over an
        // idle tab.
        if (GetCurrentShowRoot()?.IsIdle() != true)
            return false;
        UIManager.OpenUIAsync("IsOverDialog.prefab");
        return true;
    }
}
