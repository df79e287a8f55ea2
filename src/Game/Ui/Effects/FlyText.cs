/*
 * Builds a row of one cell for each character of a word, then plays its ending on timers tied to
 * the node. SetWord has to run before DoGoCenter, which animates the cells collected in textlist.
 */
namespace Tovel.Game;

/// <summary>A word whose letters run together in its middle and fade.</summary>
public sealed class FlyText : Component
{
    private const float HoldSeconds = 1;
    private const float MoveSeconds = 0.15f;

    public Node circleEffect = null!;
    public Template textcell = null!;

    /// <summary>The row of letters.</summary>
    public Stack content = null!;

    public Node BackgroundImage = null!;

    private readonly List<Node> textlist = [];

    public void SetWord(string str, float weight)
    {
        content.Enabled = true;
        foreach (char letter in str)
        {
            var cell = textcell.Make(content.Node);
            cell.Below<Label>().SetText(letter.ToString());
            textlist.Add(cell);
        }
        // The factor shrinks the height as well as the width: weight 100 on a height of 50 gives
        // 80 by 40.
        BackgroundImage.Size = new Vector2(weight, BackgroundImage.Height) * 0.8f;
    }

    /// <summary>
    /// The word holds for 1 s, its letters slide together until 1.15 s, then fade until 1.3 s. Both
    /// callbacks come at about 1.15 s, before the letters have faded.
    /// </summary>
    public void DoGoCenter(Action? act, Action? compelete)
    {
        Tween.Call(Node, HoldSeconds + MoveSeconds, () => act?.Invoke());
        BackgroundImage.TweenAlpha(0, MoveSeconds).Delay(HoldSeconds);
        Tween.Call(Node, HoldSeconds, () =>
        {
            // The stack stops arranging its row here, so that it doesn't compete with the tweens
            // for the letters' positions.
            content.Enabled = false;
            foreach (var letter in textlist)
            {
                var move = letter.TweenLocal(letter.LocalPosition with { X = 0 }, MoveSeconds);
                // One letter carries the callback, so it runs once and not once per letter; it
                // needs at least one letter.
                if (letter == textlist[0])
                    move.Then(() => compelete?.Invoke());
                letter.TweenAlpha(0, MoveSeconds).Delay(MoveSeconds);
            }
        });
    }

    public void ShowEffects() => circleEffect.Active = true;

    public void EffectDoRotate() => circleEffect.TweenTurn(180, 1);

    public void EffectDoScaleZero() => Node.Destroy();
}
