/*
 * Plays short effects on a square from templates that may be missing. PlayAni makes an effect in
 * content, tags and scales it, and destroys it after a set time; Play adds an animator clip.
 * Methods that answer a length do so at once, while timers and tweens go on. Hint2Filed goes
 * further: after the letter's flight it fixes the square, checks its words and saves.
 */
using System.Numerics;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The effects that play on a square. Each answers how long it lasts.</summary>
public partial class BaseCell
{
    /// <summary>
    /// Clone finds effects by this tag and removes them from the copy.
    /// </summary>
    private const string EffectTag = "effect";
    private const float CorrectSeconds = 0.667f;
    private const float FlightSeconds = 1.25f;

    public Template? EffectPrefab_Correct;
    public Template? EffectPrefab_Trail;
    public Template? EffectPrefab_Hint1;
    public Template? EffectPrefab_Hint3;
    public Template? EffectPrefab_Hint4;
    public Template? EffectPrefab_Hint4Correct;
    public Template? EffectPrefab_Hint4End;
    public Template? EffectPrefab_RainbowTail;
    public Template? EffectPrefab_RainbowStar;
    public Template? EffectPrefab_LuckyRocket;

    /// <summary>Shows the effect for <paramref name="len"/> seconds, then calls back; without a template nothing happens at all.</summary>
    public Node? PlayAni(Template? template, float len, Action? callback)
    {
        // The callback is dropped too, so nothing essential may depend on it.
        if (template == null)
            return null;
        var effect = template.Make(content);
        effect.Tag = EffectTag;
        effect.SetScale(effectScale);
        After(len, () =>
        {
            effect.Destroy();
            callback?.Invoke();
        });
        return effect;
    }

    public virtual float PlayCorrectAni(Action? callback) => Play(EffectPrefab_Correct, CorrectSeconds, "correct", callback);

    /// <summary>This square's turn in the wave of a solved word.</summary>
    public float PlayCompletedAni(Action? callback)
    {
        SetWordCompleted(normalWord);
        float seconds = PlayCorrectAni(callback);
        // Comes after PlayCorrectAni, which plays a clip on the same animator, so that the wave is
        // asked for last.
        cellAnimator?.Play("wave");
        return seconds;
    }

    public float PlayHint1Ani(Action? callback) => Play(EffectPrefab_Hint1, 0.833f, "reveal", callback);

    /// <summary>
    /// onMoveOver comes on landing, after 0.5 seconds, and callback when the bolt is destroyed,
    /// after 1.25.
    /// </summary>
    public float PlayHint3Ani(Vector2 startPos, Action? onMoveOver, Action? callback)
    {
        if (PlayAni(EffectPrefab_Hint3, FlightSeconds, callback) is { } bolt)
        {
            bolt.WorldPosition = startPos;
            bolt.TweenLocal(Vector2.Zero, 0.5f).Then(() => onMoveOver?.Invoke());
        }
        return FlightSeconds;
    }

    public float PlayHint4CorrectAni(Action? callback) => Play(EffectPrefab_Hint4Correct, CorrectSeconds, "correct", callback);

    public float PlayHint4EndAni(Action? callback)
    {
        SetWordCompleted(normalWord);
        return Play(EffectPrefab_Hint4End, 1, "wave", callback);
    }

    /// <summary>
    /// Unlike the bolt's, startPos is local to content. callBack comes on landing, after 0.3
    /// seconds, not when the effect ends.
    /// </summary>
    public float PlayLuckyRocketAni(Vector2 startPos, Action? callBack)
    {
        if (PlayAni(EffectPrefab_LuckyRocket, FlightSeconds, null) is { } rocket)
        {
            rocket.LocalPosition = startPos;
            rocket.TweenLocal(Vector2.Zero, 0.3f).Then(() =>
            {
                PlaySound("RockUnlock.wav");
                callBack?.Invoke();
            });
        }
        return FlightSeconds;
    }

    /// <summary>
    /// A higher index starts later: with 5 the delay is 0.2, so the tail leaves at 0.2 seconds,
    /// lands at 0.5 and makes the star, whose coin is hidden at 0.7. The returned 1 leaves the
    /// delay out.
    /// </summary>
    public float PlayRainbowAni(Vector2 startPos, int index)
    {
        float delay = 0.04f * index;
        if (PlayAni(EffectPrefab_RainbowTail, 1 + delay, null) is { } tail)
        {
            tail.WorldPosition = startPos;
            tail.TweenLocal(Vector2.Zero, 0.3f).Delay(delay).Then(() =>
            {
                var coin = PlayAni(EffectPrefab_RainbowStar, 5 + delay, null)?.Find("Coin");
                After(delay, () => coin?.Active = false);
            });
        }
        PlayRainbowCoinAni(0.04f, 0.3f);
        return 1;
    }

    /// <summary>Only shows coins; the caller has granted them.</summary>
    public void PlayRainbowCoinAni(float _spacing, float _delay)
    {
        FlyRewardView.instance?.AddSingleUICoinToMultiFly(Node.WorldPosition, _spacing, _delay, CellManager.Node);
        // FlyBeeCoin clears beeCoinDue without granting anything, so a later SetFilled doesn't pay
        // this coin.
        if (beeCoinDue)
            FlyBeeCoin();
    }

    public void ShowTrailEffect() => EffectPrefab_Trail?.Make(Node).ToBack();

    /// <summary>Lets the answer letter shine through for a moment.</summary>
    public float PlayFadeInOut()
    {
        if (State is CellState.filled or CellState.none)
            return 0;
        letterText.Node.Active = true;
        letterText.Node.Alpha = 0;
        letterText.text = answerLetter;
        letterText.color = FilledTextColor;
        new Sequence(Node).Append(letterText.DOFade(1, 0.45f)).Append(letterText.DOFade(0, 0.45f)).Call(() =>
        {
            // The fade ends at zero, and UpdateContent restores text and colour but not the node's
            // alpha.
            letterText.Node.Alpha = 1;
            UpdateContent();
        });
        return 0.9f;
    }

    /// <summary>The keyboard hint: the letter leaves its key and flies here.</summary>
    public virtual void Hint2Filed()
    {
        if (CellManager.GameManager.GetEntity<BaseKeyBoard>()?.GetOneKey(answerLetter) is not { } key)
            return;
        Load<Template>("KeyboardCellFly.prefab", template =>
        {
            if (Live)
                StartRoutine(FlyFromKey(template, key));
        });
    }

    /// <summary>
    /// Without a template only the flight is left out; the square is still fixed. Otherwise the
    /// flyer sets off at 1 second, the square is fixed at 1.9, and the flyer lands at 2 and is
    /// destroyed at 2.2.
    /// </summary>
    private IEnumerator FlyFromKey(Template? template, KeyboardOneKey key)
    {
        if (template?.Make(CellManager.GameManager.Node) is { } flyer)
        {
            flyer.At("LetterBox/Text").Get<Label>()!.Text = answerLetter;
            flyer.WorldPosition = key.Node.WorldPosition;
            After(1, () =>
            {
                flyer.TweenWorld(Hint2Pos, 1).Ease(Curve.InOutCubic);
                // The same ratio as Resize gives the square: a cell of 62 gives 0.5.
                flyer.TweenScale(CellSize / DrawnSize, 0.6f);
            });
            After(2.2f, flyer.Destroy);
        }
        yield return Wait.Seconds(1.9f);
        PlayCorrectAni(() => PlaySound("AutoHintFill.wav"));
        // Filled first, so that the words are checked with this letter in place; saved last, so
        // that the outcome is stored too.
        SetFilled(true);
        CheckAnswer();
        ParentWord?.FocusFirstCanInputCell();
        CellManager.SaveProgress();
    }

    private float Play(Template? effect, float seconds, string clip, Action? callback)
    {
        cellAnimator?.Play(clip);
        PlayAni(effect, seconds, callback);
        return seconds;
    }
}
