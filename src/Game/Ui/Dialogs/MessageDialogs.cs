namespace Tovel.Game;

// Windows that say no more than their templates do.

public sealed class GiftErrorDialog : UIWindowBase
{
    public void ClickOk() => Close();
}

public sealed class HintRewardDialog : UIWindowBase;

public sealed class HardLevelDialog : UIWindowBase;

public sealed class WinShareDialog : UIWindowBase;
