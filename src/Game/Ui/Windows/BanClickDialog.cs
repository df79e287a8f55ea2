namespace Tovel.Game;

/// <summary>The waiting overlay's way out: a button that appears when the wait has lasted too long.</summary>
public sealed class BanClickDialog : UIWindowBase
{
    private const float PatienceSeconds = 20;

    private Node btn = null!;
    private float timeEclapsed;

    protected override void WhenCreated()
    {
        btn = Node.At("Content/Btn");
        btn.Ensure<Button>().Click.Add(UIManager.CloseLoading);
    }

    protected override void WhenEnabled()
    {
        timeEclapsed = 0;
        btn.Active = false;
    }

    protected override void WhenStepped(float seconds)
    {
        timeEclapsed += seconds;
        if (timeEclapsed >= PatienceSeconds)
            btn.Active = true;
    }
}
