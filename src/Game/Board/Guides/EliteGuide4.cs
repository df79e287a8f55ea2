namespace Tovel.Game;

/// <summary>A guide that any touch closes, once it has been seen for a second.</summary>
public sealed class EliteGuide4 : BaseBoardGuide
{
    private bool canclick;
    private bool wasDown;

    public override void OnShow()
    {
        base.OnShow();
        After(1, () => canclick = true);
    }

    protected override void WhenStepped(float seconds)
    {
        base.WhenStepped(seconds);
        if (canclick && !Input.Down && (wasDown || Input.AnyPressed))
        {
            canclick = false;
            Close();
        }
        wasDown = Input.Down;
    }
}
