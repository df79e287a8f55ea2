namespace Tovel.Game;

/// <summary>Lets the pet in its node cheer whenever it is shown or tapped.</summary>
public sealed class CheeringPet : Component, ITapped
{
    public float delay = 0.2f;

    public void Cheer() => Node.Below<Figure>()?.Play("cheer");

    void ITapped.Tapped(Pointer pointer) => Cheer();

    protected override void WhenEnabled() => After(delay, Cheer);
}
