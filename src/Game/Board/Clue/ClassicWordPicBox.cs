using System.Numerics;

namespace Tovel.Game;

/// <summary>Shows a clue's picture large, over the lower part of the board.</summary>
public class ClassicWordPicBox : Component
{
    private const float CloseSeconds = 0.25f;

    public Picture? image;
    public Node content = null!;
    public float maxHeight = 380;

    /// <summary>A picture that would be wider is fitted into this.</summary>
    public float maxWidth = 960;

    private Action? closeCallback;
    private Tween? closeAniSeq;

    /// <summary>-1 while it is closed.</summary>
    public float Height { get; private set; } = -1;

    public BaseWord? curPicWord { get; private set; }

    /// <summary>False while it is open but has stepped aside.</summary>
    public bool isVisible { get; private set; } = true;

    public string curTrigger { get; private set; } = "";

    public void Init()
    {
        Height = -1;
        Node.Active = false;
        closeAniSeq = null;
        isVisible = true;
    }

    public void SetCloseCallback(Action? callback) => closeCallback = callback;

    /// <summary>Without a word: whether it shows any.</summary>
    public bool IsShown(BaseWord? word = null) => word == null ? curPicWord != null : curPicWord == word;

    public bool IsClosing() => Height <= 0 && Node.Active;

    public void Show(BaseWord word, Art? sprite)
    {
        curPicWord = word;
        PlaySound("PicBoxOpen.wav");
        Height = maxHeight;
        float aspect = sprite == null ? 1 : sprite.Size.X / sprite.Size.Y;
        content.Size = new Vector2(Math.Min(maxHeight * aspect, maxWidth), maxHeight);
        image?.Art = sprite;
        closeAniSeq?.Kill(complete: true);
        isVisible = true;
        Node.Active = true;
        OnWordChanged();
        Trigger("appear");
    }

    /// <summary>Another word is shown, or none.</summary>
    protected virtual void OnWordChanged()
    {
    }

    /// <summary>Tells whether it was open.</summary>
    public bool Close(bool triggerCallback)
    {
        if (Height < 0)
            return false;
        curPicWord = null;
        Height = -1;
        OnWordChanged();
        // Also when it has stepped aside, or a video would leave the music off.
        AppEngine.SSoundManager.BgmUnPause();
        if (isVisible)
        {
            PlaySound("btn_normal.wav");
            Trigger("disappear");
            closeAniSeq = Tween.Call(Node, CloseSeconds, Hide);
        }
        else
        {
            isVisible = true;
            Hide();
        }
        return true;

        void Hide()
        {
            closeAniSeq = null;
            Node.Active = false;
            if (triggerCallback)
                closeCallback?.Invoke();
        }
    }

    public void ClickClose() => Close(true);

    public virtual void SetVisible(bool visible, bool useAni)
    {
        if (Height < 0)
            return;
        isVisible = visible;
        Node.Active = visible || useAni;
        Trigger(visible ? "show" : "hide");
    }

    private void Trigger(string clip)
    {
        curTrigger = clip;
        Node.TakesTouches = isVisible && Height > 0;
        if (Node.Shown)
            Node.Get<Animator>()?.Play(clip);
    }
}
