/*
 * Runs one key by turning touches from its OneKeyButton, and dips for the real keyboard, into a
 * look and a sent text. WhenCreated wires the button's events to Click, Press and Idle, and for
 * the delete key to LongPress as well. Click tells both keyAction and the global event. Show keeps
 * the current status, and Paint picks the face from that status and the hover flag. While ban is
 * set, Click, Dip, Press and Idle do nothing.
 */
namespace Tovel.Game;

/// <summary>One key of the on-screen keyboard.</summary>
public sealed class KeyboardOneKey : Component
{
    public Label? text;
    public Panel Img_Box_Bg = null!;
    public OneKeyType oneKeyType;
    public KeyBoard key;

    /// <summary>The looks of the face at rest, under the pointer, pressed and banned.</summary>
    public string restLook = "key";
    public string hoverLook = "key-hover";
    public string pressLook = "key-pressed";
    public string banLook = "key-banned";

    private AnimStatus _animStatus = AnimStatus.idle;
    private bool ban;
    private bool hovered;
    /// <summary>
    /// Seconds by which the next ban shows late; SetBanDelay(3) gives 0.8. SetStatus uses it for
    /// one change of a letter key and then clears it.
    /// </summary>
    private float delayAnimator;
    private Routine? pendingLook;
    private Routine? loopLongPressCor;

    /// <summary>Hears the text of every click: a letter, nothing for delete, or the name of a function key.</summary>
    public event Action<string>? keyAction;

    public bool IsBanned => ban;
    public string Text => oneKeyType == OneKeyType.DeleteKey ? "" : key.ToString();

    public void Click()
    {
        if (ban)
            return;
        keyAction?.Invoke(Text);
        EventDispatcher.TriggerEvent("OnKeyboardOneKeyClick", key);
    }

    /// <summary>A stroke on the real keyboard: the key goes down for a moment.</summary>
    public void Dip()
    {
        if (ban)
            return;
        Press();
        pendingLook = After(0.09f, Idle);
    }

    public void Press()
    {
        if (!ban)
            Show(AnimStatus.press);
    }

    public void Idle()
    {
        if (!ban)
            Show(AnimStatus.idle);
    }

    /// <summary>Lets the next ban show late, so that the keys fall one after another.</summary>
    public void SetBanDelay(int n) => delayAnimator = n * 0.1f + 0.5f;

    public void SetStatus(KeyStatus status)
    {
        if (oneKeyType != OneKeyType.TextKey)
            return;
        bool wasBanned = ban;
        // The ban counts at once, so a key whose banned look is still to come already refuses
        // clicks.
        ban = status == KeyStatus.Ban;
        if (ban && delayAnimator > 0)
        {
            // Puts a pressed key back at rest first. Press and Idle are blocked by now, so a touch
            // cannot cancel the delayed look.
            Show(AnimStatus.idle);
            pendingLook = After(delayAnimator, () => Show(AnimStatus.disable));
        }
        else if (ban != wasBanned)
        {
            Show(ban ? AnimStatus.disable : AnimStatus.idle);
        }
        delayAnimator = 0;
    }

    protected override void WhenCreated()
    {
        if (oneKeyType == OneKeyType.TextKey)
            text?.Text = key.ToString();
        var button = Node.Ensure<OneKeyButton>();
        button.click += Click;
        button.press += Press;
        button.idle += Idle;
        button.hover += over =>
        {
            hovered = over;
            Paint();
        };
        if (oneKeyType == OneKeyType.DeleteKey)
            button.longPress += LongPress;
    }

    private void LongPress(bool start)
    {
        loopLongPressCor?.Stop();
        if (start)
            loopLongPressCor = StartRoutine(Repeat());
    }

    private IEnumerator Repeat()
    {
        // Sends at most 20 clicks, the last about 2.85 seconds after the first; it ends sooner on
        // release or when the key can no longer be reached.
        for (int i = 0; i < 20 && Input.CanReach(Node); i++)
        {
            Click();
            yield return Wait.Seconds(0.15f);
        }
    }

    private void Show(AnimStatus status)
    {
        // Stopped even if the status stays the same: a press within 0.09 seconds of a dip would
        // otherwise be ended by the dip's delayed Idle.
        pendingLook?.Stop();
        if (status == _animStatus)
            return;
        if (text != null && (status == AnimStatus.disable || _animStatus == AnimStatus.disable))
        {
            text.Node.KillTweens();
            text.Node.TweenAlpha(status == AnimStatus.disable ? 0.25f : 1, 0.5f);
        }
        _animStatus = status;
        Node.Get<Animator>()?.Play(status.ToString());
        Paint();
    }

    private void Paint() => Img_Box_Bg.Look = _animStatus switch
    {
        AnimStatus.press => pressLook,
        AnimStatus.disable => banLook,
        _ => hovered ? hoverLook : restLook,
    };
}
