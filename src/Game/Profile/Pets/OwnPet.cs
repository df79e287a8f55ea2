using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Keeps the figure of its node on the player's pet, which answers a tap on the button that it sits in.</summary>
public sealed class OwnPet : Component
{
    private Figure Figure => Node.Get<Figure>()!;

    protected override void WhenCreated() => Node.Above<Button>()?.Click.Add(Greet);

    protected override void WhenEnabled()
    {
        Player.Pets.DataUpdateEvent += Refresh;
        Refresh();
    }

    protected override void WhenDisabled() => Player.Pets.DataUpdateEvent -= Refresh;

    private void Refresh() => Figure.Art = PictureOf((PetOf(Player.Pets.Value.currentPetId) ?? PetOf(PetData.FirstPet))?.PreloadingImage);

    private void Greet()
    {
        Figure.Play("click");
        PlaySound("pet_clickout.wav");
    }
}
