namespace Tovel.Game;

/// <summary>Adds the click sound to a button.</summary>
public sealed class GotItButton : MyButton
{
    public override void OnButtonClick() => PlaySound("btn_normal.wav");
}
