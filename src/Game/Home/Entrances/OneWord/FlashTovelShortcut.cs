namespace Tovel.Game;

/// <summary>The pet's bubble at home, which says that a word is to be found.</summary>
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
        Node.Active = OneWord.IsEnable;
        if (Node.Active)
            ShowTime(sec);
    }
}
