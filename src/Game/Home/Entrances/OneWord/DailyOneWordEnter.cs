/*
 * Stands in for the one word at home while the Events tab is closed, and listens to its time from
 * OnShow to OnHidden. The label doubles as name, countdown and level text, so Init keeps the name
 * for later.
 */
namespace Tovel.Game;

/// <summary>The one word's entrance on the home tab, until the Events tab has a card for it.</summary>
public sealed class DailyOneWordEnter : OneWordEntrance
{
    private const int Chosen = 3;

    private string name = "";

    protected override string Invitation => name;

    protected override bool OffersVideo => base.OffersVideo && !Player.IsRemoveAd.Value;

    public override void Init(HomeRoot root)
    {
        base.Init(root);
        // Must be read before a time update writes over the label.
        name = timeText.Text;
    }

    public override void OnShow()
    {
        base.OnShow();
        Listen();
    }

    public override void OnEnter()
    {
        base.OnEnter();
        // The reverse of FlashTovelEnter's test, so entering shows one of the two and hides the
        // other.
        Node.Active = !root.GetHomeUi<ActivityThemeRoot>()!.IsOpen;
    }

    public override void OnHidden()
    {
        base.OnHidden();
        StopListening();
    }

    public override void OnClick()
    {
        if (!OneWord.IsUnlocked)
        {
            PlaySound("btn_normal.wav");
            UIManager.OpenUIAsync("CommonNotice_Level.prefab", OpenType.Replace, null, $"Level {OneWord.GetUnlockLevel()}", CommonNotice.IconType.flash);
            return;
        }
        if (OneWord.IsReady)
            BQReport.LoglevelPass(0, Chosen, "", "", 0, 0, "", "Dailyword", -1, null);
        base.OnClick();
    }

    protected override void OnTimeUpdate(int sec)
    {
        // Enabled shows the time; otherwise an unlocked player sees the name, and a locked one the
        // level to reach.
        if (OneWord.IsEnable)
            ShowTime(sec);
        else
            ShowClosed(OneWord.IsUnlocked ? name : $"Level {OneWord.GetUnlockLevel()}");
    }
}
