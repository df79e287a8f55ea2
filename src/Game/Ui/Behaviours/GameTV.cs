/*
 * Switches a television's effects and its bubble on and off, and plays the click sound. The bubble
 * can appear only while the component is enabled, and disabling hides it, so VideoGuidShow has to
 * be called again after each return. ScorePack only holds references for others to use.
 */
namespace Tovel.Game;

/// <summary>A television on a board that offers a video, with a bubble that says so.</summary>
public sealed class GameTV : Component
{
    private const float EffectSeconds = 2.5f;

    public Animator? ani;
    public Node? coinEffect, NormalEffect, AppearEffect, VideoGuidGameObject;
    public bool canClick = true;

    public bool isShown { get; private set; }

    public void VideoGuidShow()
    {
        if (isShown)
            VideoGuidGameObject?.Active = true;
    }

    public void SetAppearEffect()
    {
        AppearEffect?.Active = true;
        NormalEffect?.Active = false;
    }

    public void SetNormalEffect()
    {
        NormalEffect?.Active = true;
        After(EffectSeconds, () => AppearEffect?.Active = true);
    }

    public void ClickButton()
    {
        // Silent while the bubble is showing; with no bubble assigned the pattern still matches,
        // so the click sounds.
        if (canClick && VideoGuidGameObject is not { Active: true })
            PlaySound("btn_normal.wav");
    }

    protected override void WhenEnabled() => isShown = true;

    protected override void WhenDisabled()
    {
        isShown = false;
        VideoGuidGameObject?.Active = false;
    }
}

/// <summary>The parts of a win screen's count of flowers.</summary>
public sealed class ScorePack : Component
{
    public Animator? flowerAni;
    public Node? dailyFlowerTarget, butterflyFlowerTarget, WinParticle;
    public FlyFlowerPool? _flyFlowerPool;
}
