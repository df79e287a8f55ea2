/*
 * Takes the count from OnLifeNumChanged but the time from each step. Enabling refreshes both at
 * once, since changes go unheard while it is disabled.
 */
namespace Zumbrile;

/// <summary>The lives of the logic pages, with the time until all are back.</summary>
public sealed class LifeDisplay : Component
{
    public Label m_curLifeCountTxt = null!;
    public Label m_countdownTimerTxt = null!;

    protected override void WhenEnabled()
    {
        EventDispatcher.AddEventListener(GlobalEvents.OnLifeNumChanged, Refresh);
        Refresh();
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener(GlobalEvents.OnLifeNumChanged, Refresh);

    protected override void WhenStepped(float seconds) => DisplayTime();

    private void Refresh()
    {
        m_curLifeCountTxt.Text = $"{GameMgr.lifeMgr.CurrentLives}";
        DisplayTime();
    }

    private void DisplayTime()
    {
        long time = GameMgr.lifeMgr.countDownTime;
        // 125 reads as 2:05 and 3600 as 60:00, as there is no part for hours; anything below 1
        // reads as FULL.
        m_countdownTimerTxt.Text = time < 1 ? "FULL" : $"{time / 60}:{time % 60:D2}";
    }
}
