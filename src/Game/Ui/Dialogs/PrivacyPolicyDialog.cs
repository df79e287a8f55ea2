namespace Tovel.Game;

/// <summary>Points to the privacy page.</summary>
public sealed class PrivacyPolicyDialog : UIWindowBase
{
    private const string ShownKey = "PrivacyPolicyShown";

    public static string LinkUrl => AppSettings.PrivacyPage;

    public void OnClickLink()
    {
        PlatformUtil.LeavesForUs = true;
        PlatformUtil.OpenUrl(LinkUrl);
    }

    public void OnClickContinue()
    {
        if (!ResponseClick)
            return;
        if (!Record.GetBool(ShownKey, false))
            Record.SetBool(ShownKey, true);
        Close();
    }
}
