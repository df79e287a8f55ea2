namespace Tovel.Game;

/// <summary>Takes the place of a window whose template is broken: it arrives and leaves by itself, so that nobody waits for it.</summary>
public sealed class StandInWindow : UIWindowBase
{
    private const float StaySeconds = 1;

    public override void OnCompleteEnterAnim() => After(StaySeconds, Close);
}
