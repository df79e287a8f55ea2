namespace Tovel.Game;

/// <summary>Explains the birthday's sprint.</summary>
public sealed class CelebrationSprintHelpDialog : UIWindowBase
{
    public override bool IsShowBanner => false;
}
