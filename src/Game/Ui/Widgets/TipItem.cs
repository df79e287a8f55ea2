/*
 * Show places the arrow at one of six spots on the bubble, shifts the whole bubble until the
 * arrow's point meets the target, and then lets it grow from nothing. Hide ends the timer and the
 * tweens and switches off only m_content; Show calls it first, so that an earlier tip's timer
 * can't hide the new one.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Where the arrow sits on a tip bubble.</summary>
public enum ArrowAnchor
{
    UpLeft = 0,
    UpMiddle = 1,
    UpRight = 2,
    DownLeft = 3,
    DownMiddle = 4,
    DownRight = 5,
}

/// <summary>A speech bubble that moves itself so that its arrow touches what it explains.</summary>
public sealed class TipItem : Component
{
    public Node m_content = null!;
    public Node m_upLeftPos = null!;
    public Node m_upMiddlePos = null!;
    public Node m_upRightPos = null!;
    public Node m_downLeftPos = null!;
    public Node m_downMiddlePos = null!;
    public Node m_downRightPos = null!;

    /// <summary>Its pivot is its point.</summary>
    public Node m_arrow = null!;
    public Label m_messageText = null!;

    private Routine? autoHideRoutine;

    /// <summary>The target is a point in world units.</summary>
    public void Show(ArrowAnchor arrowAnchor, Vector2 arrowTargetPos, string message, bool autoHide = true, float showTime = 1.5f)
    {
        m_messageText.Text = message;
        Hide();
        PlaceArrow(arrowAnchor);
        // Measured at full scale, which Hide has just restored; at scale 0 the spots would
        // coincide. An arrow at (100, 50) and a target at (130, 90) shift the bubble by (30, 40).
        Node.WorldPosition += arrowTargetPos - m_arrow.WorldPosition;

        m_content.Active = true;
        Node.SetScale(0);
        Node.TweenScale(1, 0.15f).Ease(Curve.InCubic).Then(() =>
        {
            // The time counts from the end of the growing, so a tip with the default time lasts
            // about 1.65 seconds.
            if (autoHide && Live)
                autoHideRoutine = After(showTime, Hide);
        });
        PlaySound("panel_close.wav");
    }

    public void Hide()
    {
        autoHideRoutine?.Stop();
        autoHideRoutine = null;
        Node.KillTweens();
        Node.SetScale(1);
        m_content.Active = false;
    }

    protected override void WhenCreated() => m_content.Active = false;

    private void PlaceArrow(ArrowAnchor arrowAnchor)
    {
        var place = arrowAnchor switch
        {
            ArrowAnchor.UpLeft => m_upLeftPos,
            ArrowAnchor.UpMiddle => m_upMiddlePos,
            ArrowAnchor.UpRight => m_upRightPos,
            ArrowAnchor.DownLeft => m_downLeftPos,
            ArrowAnchor.DownMiddle => m_downMiddlePos,
            ArrowAnchor.DownRight => m_downRightPos,
            _ => throw new ArgumentOutOfRangeException(nameof(arrowAnchor)),
        };
        // Relies on the enum's numbers: the upper three are 0 to 2, and halved they give the
        // pivot's x as 0, 0.5 and 1.
        bool above = arrowAnchor <= ArrowAnchor.UpRight;
        if (above)
            Node.Pivot = new Vector2((int)arrowAnchor / 2f, 1);
        // Mirrored about its pivot, the arrow turns over while its point stays put.
        m_arrow.Scale = new Vector2(1, above ? 1 : -1);
        m_arrow.WorldPosition = place.WorldPosition;
    }
}
