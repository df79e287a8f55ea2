/*
 * Builds the home tab's machine in two parts: a chain that runs from start to idle, and a set of
 * states around idle that lead back to it. HomeRootHomeState starts the machine when the tab comes
 * to the front and pauses it when the tab is left. Completing idle, as RefreshState does, has the
 * states around it checked again.
 */
namespace Tovel.Game;

/// <summary>The machine of the home tab: a fixed chain that plays what the last game earned, then whatever is due, one after another.</summary>
public sealed class HomeFsmManager : BaseThemeFsmManager
{
    private BaseState subworld = null!;
    private BaseState fans = null!;
    private BaseState blogCard = null!;
    private BaseState triviaTicket = null!;
    private BaseState unlockWorld = null!;
    private BaseState fastrace = null!;
    private BaseState refresh = null!;
    private BaseState springHome = null!;
    private BaseState champion = null!;

    private BaseState checkPurchase = null!;
    private BaseState newVersion = null!;
    private BaseState sign = null!;
    private BaseState backGift = null!;
    private BaseState passLevelActivity = null!;
    private BaseState activityPopup = null!;

    public override void InitStateMachine()
    {
        // The states are made before the base call, because OnInit links them, here and in the
        // base class, and needs them in place.
        start = CreateState<HomeStartState>();
        guide = CreateState<HomeGuideState>();
        idle = CreateState<HomeIdleState>();
        unlockWorld = CreateState<HomeUnlockWorldState>();
        sign = CreateState<HomeSignState>();
        message = CreateState<HomeMessageState>();
        subworld = CreateState<HomeSubWorldBoxState>();
        fans = CreateState<HomeFansBoxState>();
        refresh = CreateState<HomeRefreshUIState>();
        champion = CreateState<HomeChampionBoxState>();
        blogCard = CreateState<HomeGotBlogCardState>();
        fastrace = CreateState<HomeFREffectState>();
        backGift = CreateState<HomeBackGiftState>();
        triviaTicket = CreateState<HomeTriviaTicketState>();
        passLevelActivity = CreateState<HomePassLevelActivityState>();
        newVersion = CreateState<HomeNewVersionState>();
        checkPurchase = CreateState<HomeCheckPurchaseState>();
        springHome = CreateState<HomeSpringBoxState>();
        activityPopup = CreateState<HomeActivityState>();
        base.InitStateMachine();
    }

    public override void OnInit()
    {
        base.OnInit();
        autoStart = false;

        // The base class links start directly to idle, which would let the tab skip the chain.
        // Pairing each state with the one after it turns the 11 states into 10 links, from start
        // to subworld up to champion to idle.
        BreakLinkState(start, idle);
        BaseState[] chain = [start, subworld, fans, blogCard, triviaTicket, unlockWorld, fastrace, refresh, springHome, champion, idle];
        foreach (var (state, next) in chain.Zip(chain.Skip(1)))
            LinkState(state, next);

        foreach (var offer in new[] { sign, backGift, passLevelActivity, newVersion, checkPurchase, activityPopup })
            LinkState(offer, idle);

        // Conditions mark things as shown, so this order is part of the game.
        ClearLinkState(idle);
        // The base class had already linked idle to message, popup and guide, hence the clearing.
        // The condition of popup is false, so only an event brings it up.
        Link(idle, checkPurchase, newVersion, sign, message, guide, popup, backGift, passLevelActivity, activityPopup);
    }

    public void RefreshState() => TriggerEvent(Event_CheckRefresh);

    /// <summary>
    /// Empty and without a call to the base class, so entered stays false for this tab.
    /// </summary>
    public override void OnEnter()
    {
    }

    public override void OnLeave()
    {
    }
}
