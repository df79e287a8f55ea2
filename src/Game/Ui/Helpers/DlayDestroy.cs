namespace Tovel.Game;

/// <summary>Destroys its node after a while, or as soon as it is hidden. A pet's effect is kept for its owner to collect.</summary>
public sealed class DlayDestroy : Component
{
    public float dlayTime = 5;
    public bool isPetEffect;
    public bool collected;

    protected override void WhenStarted() => After(dlayTime, () =>
    {
        if (!isPetEffect || collected)
            Node.Destroy();
        else
            collected = true;
    });

    protected override void WhenDisabled()
    {
        if (isPetEffect)
            collected = true;
        else if (!collected)
            Node.Destroy();
    }
}
