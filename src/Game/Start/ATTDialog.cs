namespace Tovel.Game;

/// <summary>Explains the device's question about tracking; the loading bar waits while it is open.</summary>
public sealed class ATTDialog : UIWindowBase
{
    public override void OnOpen()
    {
        base.OnOpen();
        GameInitLoadBar.Pause = true;
    }

    public void ClickNext()
    {
        Close();
        GameInitLoadBar.Pause = false;
    }

    public void ClickPolicy() => PlatformUtil.OpenUrl(PrivacyPolicyDialog.LinkUrl);

    public override void CloseByBackPress() => ClickNext();
}
