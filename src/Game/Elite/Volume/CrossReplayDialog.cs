namespace Tovel.Game;

/// <summary>Asks what to do with a level that has been passed: 1 plays it again, 0 looks at its solution.</summary>
public sealed class CrossReplayDialog : UIWindowBase
{
    private const int Look = 0, Replay = 1;

    public void OnClickReplay() => Answer(Replay);

    public void OnClickNotPlay() => Answer(Look);

    public override void CloseByBackPress() => OnClickNotPlay();

    private void Answer(int choice)
    {
        if (!ResponseClick)
            return;
        Close();
        Arg<Action<int>>(0)?.Invoke(choice);
    }
}
