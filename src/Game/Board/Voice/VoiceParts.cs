namespace Tovel.Game;

/// <summary>A letter that flies from the speech panel to its square.</summary>
public sealed class ClassicVoiceKeyboardCell : Component
{
    public CellLetter letterText = null!;
}

/// <summary>Tells that the game listens.</summary>
public sealed class VoiceNotice : Component
{
    public Animator ani = null!;
}

/// <summary>The rim of a microphone that is switched on.</summary>
public sealed class CirclePress : Component
{
    public Node dot = null!, bg = null!;
}

/// <summary>Hides others for as long as it is shown.</summary>
public sealed class MutuallyExclusive : Component
{
    public Node[] exclusives = [];

    protected override void WhenEnabled() => Show(false);

    protected override void WhenDisabled() => Show(true);

    private void Show(bool shown)
    {
        foreach (var other in exclusives)
            other.Active = shown;
    }
}

/// <summary>The mark on a microphone that the player has not tried yet.</summary>
public sealed class MicroPhoneBehaviour : Component
{
    private const int voiceRedDotstartLevel = 12;

    public Node reddot = null!;

    private static BoolPrefData? clickRedDot;

    /// <summary>The microphone has been seen, wherever its mark may be.</summary>
    public static void ClickRedDot() => clickRedDot?.Value = true;

    protected override void WhenStarted()
    {
        clickRedDot ??= new("clickRedDot", false);
        reddot.Active = !clickRedDot.Value && Player.ClassicLevel.Value >= voiceRedDotstartLevel;
    }

    protected override void WhenStepped(float seconds)
    {
        if (reddot.Active && clickRedDot!.Value)
            reddot.Active = false;
    }
}
