namespace Tovel.Game;

/// <summary>The pet's bubble: it says at home that a word is to be found, once the entrance has moved to the Events tab.</summary>
public sealed class FlashTovelShortcut : OneWordEntrance
{
    protected override string Invitation => "A new word!";

    public override void OnEnter()
    {
        base.OnEnter();
        Listen();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        StopListening();
    }

    protected override void OnTimeUpdate(int sec)
    {
        Node.Active = OneWord.IsEnable && root.GetHomeUi<ActivityThemeRoot>()!.IsOpen;
        if (Node.Active)
            ShowTime(sec);
    }
}
