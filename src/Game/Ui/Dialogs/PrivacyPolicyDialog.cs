namespace Tovel.Game;

/// <summary>Tells what the game keeps about the player, and points to the page that says the same, if there is one.</summary>
public sealed class PrivacyPolicyDialog : UIWindowBase
{
    private const string ShownKey = "PrivacyPolicyShown";

    public static string LinkUrl => AppSettings.PrivacyPage;

    public Node Btn_Link = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        Btn_Link.Active = AppSettings.IsReal(LinkUrl);
    }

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
