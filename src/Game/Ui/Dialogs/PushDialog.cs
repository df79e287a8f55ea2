namespace Tovel.Game;

/// <summary>Asks the player to allow notifications. Its optional argument is an action for a refusal.</summary>
public sealed class PushDialog : UIWindowBase
{
    public void CloseButton() => Close();

    public void OnSureClick() => Close();

    public void OnDisableSureClick() => UIManager.OpenUIAsync("PushContinueDialog.prefab");

    public void PrivacyClick() => UIManager.OpenUIAsync("PrivacyPolicyDialog.prefab");

    public void OnContinueClick()
    {
        if (!ResponseClick)
            return;
        PlatformAndroid.OpenSetting();
        Close();
    }

    public void PermissionCancel()
    {
        if (!ResponseClick)
            return;
        Arg<Action>(0)?.Invoke();
        Close();
    }

    public override void CloseByBackPress() => PermissionCancel();
}
