namespace Tovel.Game;

/// <summary>One piece of a card that is cut up.</summary>
public sealed class CardPiece : Component
{
    public Picture targetImg = null!;

    public void Init(Art? img)
    {
        targetImg.Art = img;
        Node.Active = false;
    }

    public void PlayAppearAni(Action? callback)
    {
        Node.Active = true;
        Node.Get<Animator>()?.Play("appear");
        After(CardPieceCtrl.StepSeconds, () => callback?.Invoke());
    }
}
