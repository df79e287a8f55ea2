namespace Tovel.Game;

/// <summary>Asks whether to leave a round. Its arguments hear the answer: the first when the player goes on, the second when not.</summary>
public sealed class TriviaExitDialog : UIWindowBase
{
    private bool leaves;

    public override void OnOpen()
    {
        base.OnOpen();
        leaves = false;
    }

    public override void OnClose()
    {
        base.OnClose();
        Arg<Action>(leaves ? 1 : 0)?.Invoke();
    }

    public void OnClickExit()
    {
        if (!ResponseClick)
            return;
        leaves = true;
        PlaySound("btn_normal.wav");
        Close();
    }
}
