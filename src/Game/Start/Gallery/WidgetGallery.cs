/*
 * Fills a window with sample values and gives its widgets and notices methods that show them at
 * work. Opening sets the counter to 250 and the button to waiting, and each step passes the time
 * of day to the clock. The other methods act on the fields or ask UIManager for a toast, an
 * overlay or a further window. Opening again resets the counter, while the badge's count goes on
 * from where it was.
 */
using Framework;
using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>Brings the gallery's page of widgets to life.</summary>
public sealed class WidgetGallery : UIWindowBase
{
    private const int CoinsInABurst = 12;

    public NumberBar counter = null!;
    public RedDotText badge = null!;
    public TimeDisplay clock = null!;
    public DailyRewardBoxPopup bubble = null!;
    public Button waiting = null!;
    public Node coinSource = null!;

    private int badgeCount = 1;

    public override void OnOpen()
    {
        base.OnOpen();
        counter.SetNumber(250);
        waiting.Waiting = true;
    }

    protected override void WhenStepped(float seconds)
    {
        var now = Clock.Now;
        clock.SetTime(now.Hour, now.Minute, now.Second);
    }

    public void FlyCoins()
    {
        for (int i = 0; i < CoinsInABurst; i++)
            Template.Find("coinFly.prefab")!.Make<CoinFly>(coinSource).Fly(counter.Icon!.WorldPosition);
        // The number is read when the 1.1 seconds are over, not at the call, so a change made
        // meanwhile is built upon.
        After(1.1f, () => counter.ChangeNumberWithAni(counter.curNumber + 250));
    }

    /// <summary>
    /// Turns the starting 1 into 12, 144, 1728, 20736 and then 48850 (248832 % 99991), so the text
    /// grows to five digits and no further.
    /// </summary>
    public void GrowBadge() => badge.SetText((badgeCount = badgeCount * 12 % 99991).ToString());

    public void ShowBubble()
    {
        bubble.Init([new ItemData(InventoryType.Coin, 150), new ItemData(InventoryType.Hint1, 2)]);
        bubble.PlayShowAnimation();
    }

    public void ShowToast() => UIManager.ShowMessage("Toasts wait for their turn");

    public void ShowOverlay()
    {
        UIManager.ShowLoading();
        Clock.After(2, UIManager.CloseLoading);
    }

    public void ShowCurtain() => UIManager.OpenUIAsync(GameLoadingWindow.Template, (curtain, _) => curtain.After(1, curtain.Close));

    public void ShowIconNotice() => UIManager.OpenUIAsync("IconNotice.prefab", OpenType.Replace, null, "Level 30", Scripts_Game.Views.Type.turnTable);

    public void ShowNotice() => UIManager.OpenUIAsync("NormalNotice.prefab", OpenType.Replace, null, "A notice leaves by itself");

    public void OpenSample() => UIManager.OpenUIAsync("SampleDialog.prefab");
}
