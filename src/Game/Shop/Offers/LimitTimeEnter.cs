/*
 * Shows the countdown while the player's level suffices and time is left, through a subscription
 * that outlasts the hiding of its node and so can show it again.
 */
namespace Tovel.Game;

/// <summary>The countdown at the entrance of the limited-time gifts; hidden while there is no offer.</summary>
public sealed class LimitTimeEnter : Component
{
    public Label timeText = null!;

    private bool buyall;

    private static BusinessSystem Business => AppEngine.SSystemManager.GetSystem<BusinessSystem>();

    protected override void WhenStarted()
    {
        Business.timeLoop += ShowTime;
        Node.Active = false;
    }

    protected override void WhenDestroyed() => Business.timeLoop -= ShowTime;

    public void ShowTime(string time, int lastSeconds)
    {
        // Once true, this stays true for the component's life, and later reports change nothing.
        buyall = buyall || DataManager.businessGiftData.AllGiftBuyed();
        if (buyall)
            return;
        timeText.Text = time;
        Node.Active = DataManager.businessGiftData.LevelEnough() && time != "00:00:00";
    }
}
