namespace Tovel.Game;

/// <summary>
/// Takes the flag that the home tab leaves when the player accepts a new elite volume, and leads back to the volume of a level won from this tab.
/// </summary>
public sealed class ActivityRootMessageState : BaseThemeMessageState
{
    public enum ThemeMsg
    {
        Unknown = 10,
        Elite = 11,
        EliteLevels = 12,
    }

    public override int CheckToShowMessage()
    {
        if (HomeMessageState.TakeEliteLevels())
            return (int)ThemeMsg.EliteLevels;
        if (!RootFsm.GetData<VarBool>(HomeRootFsmManager.ShowElite, false))
            return 0;
        RootFsm.SetData<VarBool>(HomeRootFsmManager.ShowElite, false);
        return (int)ThemeMsg.Elite;
    }

    public override void ShowMessage()
    {
        if (msgType == (int)ThemeMsg.EliteLevels)
            OpenUntilClosed(HappinessSelectDialog.Window);
        else
            base.ShowMessage();
    }
}
