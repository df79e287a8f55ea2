/*
 * Decides how the calendar's button looks and what a tap on it does. Refresh derives the entry
 * state, the visibility, the red point and the timer from the event system and the clock. It runs
 * on entering, on the daily refresh event, on OnHomeEvent and when a new activity starts. OnClick
 * doesn't work the state out again but uses the one that the last Refresh stored.
 */
using Framework;
using Game;
using static Tovel.Game.MarketingActivityControl;

namespace Tovel.Game;

/// <summary>The entrance to the event's calendar: it says "Claim" while today's gift waits, and else counts down to the event's end.</summary>
public sealed class CommonSignInEntrance : BaseEntranceBtn
{
    private const MarketingRelativeSystem SignIn = MarketingRelativeSystem.SignIn;

    public CountDownTimer countDownTimer = null!;
    public Node m_redPointObj = null!;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    // The calendar has as many days as the event's gifts, from the player's first visit on.
    private static bool HasDaysLeft => ChristmasSystem.FirstSignDate.Value == DateTime.MinValue
        || DateMgr.Now < ChristmasSystem.FirstSignDate.Value.AddDays(ChristmasSystem.TotalDays);

    public EntryState CheckCurState() =>
        !IsSystemOpen(SignIn) ? EntryState.NotOpen : IsSystemLevelReady(SignIn) ? EntryState.Opening : EntryState.Lock;

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        m_curSatte = CheckCurState();
        Node.Active = m_curSatte != EntryState.NotOpen && !Events.IsSignAllComplete;
        if (!Node.Active)
            return;
        // A locked entry never waits, so it shows neither the red point nor "Claim", even if today
        // is unsigned.
        bool waits = m_curSatte == EntryState.Opening && !Events.IsSignedOn(DateMgr.Now);
        m_redPointObj.Active = waits && HasDaysLeft;
        // Zero goes to the timer both for a waiting gift and for a calendar with nothing left to
        // count; the finish text set just below tells the two apart.
        bool goesOn = !waits && HasDaysLeft && Events.CheckSignInCountDownTime(out _);
        countDownTimer.SetFinishText(waits ? "Claim" : "Finished");
        countDownTimer.SetTimer(goesOn ? EndTimeStamp : 0);
    }

    public void OnClick()
    {
        PlaySound("clickdown.wav");
        if (m_curSatte == EntryState.Lock)
            MessageNotice.Show("Complete 30 levels to unlock");
        else
            CommonSignInRewardsUI2025.Show();
    }

    protected override void WhenCreated()
    {
        EventDispatcher.AddEventListener(GlobalEvents.RefreshChristmasDaily, Refresh);
        OnHomeEvent += Refresh;
        OnNewActivityStartEvent += Restart;
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.RefreshChristmasDaily, Refresh);
        OnHomeEvent -= Refresh;
        OnNewActivityStartEvent -= Restart;
    }

    private void Restart(MarketingActivityConfig config) => Refresh();
}
