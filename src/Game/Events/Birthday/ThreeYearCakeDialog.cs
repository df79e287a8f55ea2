namespace Tovel.Game;

/// <summary>A cake whose candles the player blows out, once in each birthday.</summary>
public sealed class ThreeYearCakeDialog : UIWindowBase
{
    public const string ResPath = "ThreeYearCakeDialog.prefab";

    private const int BlowMilliseconds = 1500;

    private static readonly BoolPrefData Seen = new("threeyear_popup");

    public Animator candleAnimator = null!;

    public override bool IsShowBanner => false;

    /// <summary>Opens it at the first visit to the party, and says whether it did.</summary>
    public static bool TryOpen(UISimpleCallBack closed)
    {
        if (Seen.Value || CelebrationSprintSystem.Running is not { } sprint || !sprint.IsOpen(isInResultPanel: false))
            return false;
        Seen.Value = true;
        UIManager.OpenUIAsync(ResPath, OpenType.Stack, closed);
        return true;
    }

    public static void OnNewActivityStart() => Seen.Value = false;

    public void OnClick() => BlowOut().Forget();

    private async Task BlowOut()
    {
        if (candleAnimator.Playing)
            return;
        candleAnimator.Play("blow");
        PlaySound("threeyear_blow.mp3");
        await Clock.Delay(BlowMilliseconds / 1000f);
        if (!Gone)
            Close();
    }
}
