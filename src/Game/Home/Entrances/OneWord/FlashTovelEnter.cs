/*
 * Shows the one word's card while the Events tab is open, and records that the player has seen it.
 * Time updates run between OnEnter and OnLeave, whereas the loaded event is heard from OnShow to
 * OnHidden, so the word may load before or after the card is entered. Both paths end in
 * HandleRedDot.
 */
namespace Tovel.Game;

/// <summary>The one word's card on the Events tab.</summary>
public sealed class FlashTovelEnter : OneWordEntrance
{
    /// <summary>Ornaments for strong devices.</summary>
    public List<Node> Effect = [];

    /// <summary>
    /// Once set, loaded stays true, while showing follows OnEnter and OnLeave.
    /// </summary>
    private bool loaded, showing;

    public override void OnShow()
    {
        base.OnShow();
        bool strong = DevicePerformanceUtil.GetDevicePerformanceLevel() == DevicePerformanceLevel.High;
        Effect.ForEach(ornament => ornament.Active = strong);
        EventDispatcher.AddEventListener(GlobalEvents.DailyOneWordLoaded, Loaded);
    }

    public override void OnHidden()
    {
        base.OnHidden();
        EventDispatcher.RemoveEventListener(GlobalEvents.DailyOneWordLoaded, Loaded);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Node.Active = root.GetHomeUi<ActivityThemeRoot>()!.IsOpen;
        showing = true;
        Listen();
        HandleRedDot();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        showing = false;
        StopListening();
    }

    public override void OnClick()
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        // The level notice is only for a word that is ready but locked; while it is not ready, the
        // tap goes on to the base class.
        if (OneWord.IsReady && !OneWord.IsUnlocked)
        {
            PlaySound("btn_normal.wav");
            LockNotice.Show($"Level {OneWord.GetUnlockLevel()}", Scripts_Game.Views.Type.oneWord);
            return;
        }
        base.OnClick();
    }

    protected override void OnTimeUpdate(int sec)
    {
        // When not enabled, the text tells a level still to be reached from a word that is not
        // ready.
        if (OneWord.IsEnable)
            ShowTime(sec);
        else
            ShowClosed(OneWord.IsReady ? $"Unlock at Lv.{OneWord.GetUnlockLevel()}" : "No network");
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Covers destruction without a preceding OnHidden, after which the dispatcher would still
        // hold this card.
        EventDispatcher.RemoveEventListener(GlobalEvents.DailyOneWordLoaded, Loaded);
    }

    private void Loaded()
    {
        loaded = true;
        HandleRedDot();
    }

    private void HandleRedDot()
    {
        // Called from both sides, so whichever condition comes last sets the record; a word loaded
        // while the card is not entered does not count as seen.
        if (loaded && showing)
            PlayerInfoSystem.Current.DailyOneWordShowed.Value = true;
    }
}
