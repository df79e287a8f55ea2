namespace Tovel.Game;

/// <summary>Hides its node when it is tapped.</summary>
public sealed class ClickToClose : Component, ITapped
{
    public void Tapped(Pointer pointer) => Node.Active = false;
}
