namespace Tovel.Game;

/// <summary>Says that something could not be loaded. Its optional argument hears whether the player gave up.</summary>
public sealed class NetConnectFailed : UIWindowBase
{
    private ConstDelegate.NetErrorCallBack? callBack;

    public override void OnOpen()
    {
        base.OnOpen();
        callBack = Arg<ConstDelegate.NetErrorCallBack>(0);
    }

    public void ClickRetry() => Answer(dismissed: false);

    public void ClickGotIt() => Answer(dismissed: true);

    // Whoever waits for an answer gets one from the back key, too.
    public override void CloseByBackPress() => ClickGotIt();

    private void Answer(bool dismissed)
    {
        if (!ResponseClick)
            return;
        Close();
        callBack?.Invoke(dismissed);
    }
}
