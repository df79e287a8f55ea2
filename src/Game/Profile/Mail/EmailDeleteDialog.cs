namespace Tovel.Game;

/// <summary>Asks before the read mails are deleted. Its argument hears the answer.</summary>
public sealed class EmailDeleteDialog : UIWindowBase
{
    private ConstDelegate.PlayerSelect? select;

    public override void OnOpen()
    {
        base.OnOpen();
        select = Arg<ConstDelegate.PlayerSelect>(0);
    }

    public void Yes() => Answer(true);

    public void No() => Answer(false);

    public override void CloseByBackPress() => No();

    private void Answer(bool yes)
    {
        if (!ResponseClick)
            return;
        Close();
        select?.Invoke(yes);
        select = null;
    }
}
