using Framework;

namespace Tovel.Game;

/// <summary>A window of the seasonal event, with its music and without a banner. It leaves when its event is over or gives way to the next.</summary>
public abstract class EventWindow : UIWindowBase
{
    private string eventName = "";

    public override bool IsShowBanner => false;

    protected virtual bool IsStillOpen => MarketingActivityControl.IsOpen();

    public static void Show(string window, params object?[] arguments)
    {
        UIManager.OpenUIAsync(window, null, arguments);
        SoundMgr.PlayMusic(MarketingActivityControl.ActivityBgm);
    }

    public static void Hide(string window)
    {
        UIManager.CloseUIByName(window, true);
        SoundMgr.PlayMusic(SoundManager.MusicHere() ?? "common_hm.mp3");
    }

    public override void OnOpen()
    {
        base.OnOpen();
        eventName = MarketingActivityControl.SavedEventName.Value;
    }

    public override void CloseByBackPress() => Hide(uiName);

    protected override void WhenStepped(float seconds)
    {
        if (ResponseClick && (!IsStillOpen || eventName != MarketingActivityControl.SavedEventName.Value))
            Hide(uiName);
    }

    // A reward window over it may have brought the banner back.
    protected override void WhenEnabled() => CommonRewardDialog.OnCloseCallback += OnRecoveryTop;

    protected override void WhenDisabled() => CommonRewardDialog.OnCloseCallback -= OnRecoveryTop;
}
