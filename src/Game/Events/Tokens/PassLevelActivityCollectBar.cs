namespace Tovel.Game;

/// <summary>Tells on a win window of the tokens that the win brought; the feature is closed.</summary>
public sealed class PassLevelActivityCollectBar : Component
{
    public void Show(bool parent) => Hide();

    public void Hide() => Node.Active = false;
}
