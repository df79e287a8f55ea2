namespace Tovel.Game;

/// <summary>The player chose neither record: signs out of the social network and leaves everything as it was.</summary>
public sealed class FBChooseFailedDialog : UIWindowBase
{
    public void Confirm()
    {
        if (!ResponseClick)
            return;
        FBLogin.FBLogout();
        PlayerInfoSystem.Current.FBLogined.Value = false;
        Close();
    }

    public override void CloseByBackPress() => Confirm();
}
