using VideZozadazor;

namespace Tovel.Game;

/// <summary>The microphone was refused. Its argument is called when the player has decided.</summary>
public sealed class FBPermissionDialog : UIWindowBase
{
    public override void OnClose()
    {
        base.OnClose();
        Arg<Action>(0)?.Invoke();
    }

    public void GoSettingAction()
    {
        if (!ResponseClick)
            return;
        PlatformUtil.OpenSetting();
        Close();
    }
}
