/*
 * Compares the touch with that of the step before, so a held finger closes the remark once, as it
 * goes down.
 */
namespace Tovel.Game;

/// <summary>Any touch closes the pet's passing remark.</summary>
public sealed class MouseBtnClick : Component
{
    private BasePet Pet => field ??= Node.Above<BasePet>()!;

    private bool wasDown;

    protected override void WhenStepped(float seconds)
    {
        if (Input.Down && !wasDown)
            Pet.CloseCellTip();
        wasDown = Input.Down;
    }
}
