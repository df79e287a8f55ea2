using System.Numerics;

namespace Tovel.Game;

/// <summary>Writes its text letter by letter, with a light at the pen.</summary>
public sealed class TypewriterEffect : Component
{
    private const float PenGap = 10, LeaveDistance = 400, LeaveSeconds = 1, FadeSeconds = 0.5f;

    private Label textComponent = null!;

    /// <summary>Seconds for each letter.</summary>
    public float typingSpeed = 0.05f;

    public void PlayTextEffectWithDuration(float duration, Node effectObj)
    {
        string text = textComponent.Text;
        typingSpeed = duration / Math.Max(text.Length, 1);
        StartRoutine(TypeText(text, effectObj));
    }

    protected override void WhenCreated() => textComponent = Node.Get<Label>()!;

    // The pace is that of the clock, so that slow frames don't make it late.
    private IEnumerator TypeText(string text, Node effectObj)
    {
        float start = Clock.Time;
        effectObj.MoveTo(Node);
        effectObj.Active = true;
        effectObj.Alpha = 1;
        while ((int)((Clock.Time - start) / typingSpeed) is var shown && shown < text.Length)
        {
            // What is still to come has its place already, so that no line jumps.
            textComponent.Text = $"{text[..shown]}<color=#00000000>{text[shown..]}</color>";
            UpdateEffectPosition(effectObj, shown);
            yield return null;
        }
        textComponent.Text = text;
        UpdateEffectPosition(effectObj, text.Length);

        effectObj.TweenOffset(effectObj.Offset + new Vector2(LeaveDistance, 0), LeaveSeconds).Ease(Curve.InOutQuad);
        effectObj.TweenAlpha(0, FadeSeconds).Ease(Curve.OutQuad);
        yield return Wait.Seconds(FadeSeconds);
        effectObj.Active = false;
    }

    private void UpdateEffectPosition(Node effectObj, int shown)
    {
        var letter = textComponent.CharacterBox(Math.Max(shown - 1, 0));
        effectObj.LocalPosition = new Vector2(letter.Right, letter.Bottom) + new Vector2(PenGap);
    }
}
