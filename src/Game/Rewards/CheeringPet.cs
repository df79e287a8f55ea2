namespace Tovel.Game;

/// <summary>Lets the pet in its node cheer when it is shown or tapped, and again every few seconds.</summary>
public sealed class CheeringPet : Component, ITapped
{
    private const float EverySeconds = 4.5f;

    public float delay = 0.2f;

    private float left;

    public void Cheer()
    {
        left = EverySeconds;
        if (Node.Below<Figure>() is { } pet)
            pet.Play("cheer", () => pet.Play("glad"));
    }

    void ITapped.Tapped(Pointer pointer) => Cheer();

    protected override void WhenEnabled() => left = delay;

    protected override void WhenStepped(float seconds)
    {
        if ((left -= seconds) <= 0)
            Cheer();
    }
}
