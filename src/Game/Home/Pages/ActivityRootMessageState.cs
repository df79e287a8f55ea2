namespace Tovel.Game;

/// <summary>Takes the flag that the home tab leaves when the player accepts a new elite volume.</summary>
public sealed class ActivityRootMessageState : BaseThemeMessageState
{
    public enum ThemeMsg
    {
        Unknown = 10,
        Elite = 11,
    }

    public override int CheckToShowMessage()
    {
        if (!RootFsm.GetData<VarBool>(HomeRootFsmManager.ShowElite, false))
            return 0;
        RootFsm.SetData<VarBool>(HomeRootFsmManager.ShowElite, false);
        return (int)ThemeMsg.Elite;
    }
}
