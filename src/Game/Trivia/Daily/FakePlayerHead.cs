using Framework;
using Scripts_Game.Managers;

namespace Trivia;

/// <summary>A player's head as a round piece, which hops, sways and sinks.</summary>
public sealed class FakePlayerHead : Component
{
    private const float Depth = 250;

    public Animator animator = null!;
    public Picture headImage = null!;

    /// <summary>Turns as it falls.</summary>
    public Node view = null!;

    /// <summary>Its lower edge rises as the head sinks.</summary>
    public Node mask = null!;

    /// <summary>Marks the player's own.</summary>
    public Node arrow = null!;

    public Particles outEffect = null!;

    public void SetHead(int headId) => headImage.Art = PictureOf($"{headId}");

    /// <summary>The player's own, who may wear the picture of an account.</summary>
    public void SetSelf()
    {
        SetHead(DataMgr.PlayerCurHeadId);
        if (HeadPictures.Known(AppEngine.GetSystem<HeadSystem>().SelfPicture) is { } photo)
            headImage.Art = photo;
    }

    public void PlayBounceOutAnimation() => animator.Play("Blockage_Bounce");

    public void PlayJumpAnimation() => animator.Play("Blockage_Sway");

    public Tween DoRotateZ(float angle, float duration) => view.TweenTurn(angle, duration);

    public void PlayDieEffect() => outEffect.Play();

    public Tween Sink(float duration) =>
        mask.TweenSize(mask.Size with { Y = Math.Max(0, mask.Height - Depth) }, duration).Ease(Curve.InQuad);

    /// <summary>In a crowd, the player's own head stands out.</summary>
    public void SetSize()
    {
        arrow.Active = true;
        mask.SetScale(1.15f);
    }

    private static Art? PictureOf(string id) =>
        AppEngine.GetSystem<HeadSystem>().GetHead(id)?.Resource is { } name && Art.Exists(name) ? Art.Named(name) : null;
}
