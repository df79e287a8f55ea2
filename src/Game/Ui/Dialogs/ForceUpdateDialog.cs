namespace Tovel.Game;

/// <summary>Sends the player of an outdated version to the store.</summary>
public sealed class ForceUpdateDialog : UIWindowBase
{
    public override void OnOpen()
    {
        base.OnOpen();
        AOEReport.ForceUpdatePoperUp();
    }

    public void OpenStore()
    {
        AOEReport.ForceUpdateClickUp();
        PlatformUtil.OpenUrl(AppSettings.StorePage);
    }
}
