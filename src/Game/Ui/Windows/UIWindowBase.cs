using System.Collections;

namespace Tovel.Game;

/// <summary>The base of every window: its status, arguments, animations, and its answer to the back key.</summary>
public class UIWindowBase : UIBase
{
    private const float PlainEnterSeconds = 0.5f;
    private const float PlainExitSeconds = 0.2f;

    public enum WindowStatus { Create, Opening, Opened, Closing, Closed, Hide }

    // The back key came before the window had arrived.
    private bool backWaits;

    /// <summary>The template's name, with ".prefab".</summary>
    public string uiName = "";

    /// <summary>Plays "show" and "hide"; the root's own animator unless the template names another.</summary>
    public Animator? anim;

    /// <summary>Whether the back key closes the window.</summary>
    public bool canClose = true;

    public string cameraKey = "";
    public UIType m_UIType = UIType.PopUp;

    /// <summary>A closed window is kept hidden for the next opening instead of being destroyed.</summary>
    public bool ReUse;

    public Node? m_bgMask, m_uiRoot;

    /// <summary>The arguments of the latest opening. <see cref="Arg{T}"/> reads one that may be missing.</summary>
    public object[] objs { get; set; } = [];

    public WindowStatus m_windowStatus { get; set; }
    public UICallBack? m_UICallBack { get; set; }
    public UICallBack? m_ExitcallBack { get; set; }
    public UISimpleCallBack? m_CloseCallback { get; set; }

    public WindowStatus windowStatus
    {
        get => m_windowStatus;
        set => m_windowStatus = value;
    }

    /// <summary>What templates write for the layer: <c>layer="Guide"</c>.</summary>
    public UIType Layer
    {
        get => m_UIType;
        set => m_UIType = value;
    }

    public virtual bool IsShowBanner => true;
    public virtual bool IsSingle => true;
    public virtual string PanelShowSound => "panel_show.wav";

    /// <summary>Buttons ask this before they act, so that a closing window pays nothing twice.</summary>
    public virtual bool ResponseClick => windowStatus == WindowStatus.Opened;

    /// <summary>The open argument at that place, or the fallback when it is missing or of another type.</summary>
    public T? Arg<T>(int index, T? fallback = default) => index < objs.Length && objs[index] is T value ? value : fallback;

    public void Open() => OnOpen();

    public void Refresh(params object[] args) => OnRefresh();

    public void Show()
    {
        windowStatus = WindowStatus.Opened;
        Node.Active = true;
        OnShow();
    }

    public void Hide()
    {
        windowStatus = WindowStatus.Hide;
        Node.Active = false;
        OnHide();
    }

    public virtual void Close()
    {
        if (ResponseClick)
            UIManager.CloseUIWindow(this);
    }

    public virtual void OnOpen()
    {
        PlaySound(PanelShowSound);
        ListenForBackKey();
        CrashReporter.Log("OnOpen Window name=" + Node.Name);
    }

    public virtual void OnClose()
    {
        CrashReporter.Log("OnClose Window name=" + Node.Name);
        if (UIManager.isEmpty())
            EventDispatcher.TriggerEvent(GlobalEvents.ShowBanner);
        if (!uiName.Contains("Toast") && !uiName.Contains("toast"))
            PlaySound("panel_close.wav");
        AnnounceClose();
    }

    public virtual void OnShow() => ShowOrHideBanner();

    public virtual void OnHide() { }

    public virtual void OnLostTop() { }

    public virtual void OnRecoveryTop() => ShowOrHideBanner();

    public virtual void OnRefresh() { }

    /// <summary>False keeps this window instead of opening another of its template with these arguments.</summary>
    public virtual bool HaveDataChange(params object[] objs) => true;

    /// <summary>True when the key is used up; false passes it on to older windows and the screen.</summary>
    public virtual bool onBackPressed()
    {
        backWaits = canClose && windowStatus == WindowStatus.Opening;
        if (!canClose || windowStatus != WindowStatus.Opened)
            return windowStatus is WindowStatus.Opening or WindowStatus.Closing;
        CloseByBackPress();
        return true;
    }

    public virtual void CloseByBackPress() => Close();

    public void StartAnim(UICallBack? callBack, params object[] objs)
    {
        m_UICallBack = callBack;
        // A window may have closed itself while it opened.
        if (Node.Shown && windowStatus != WindowStatus.Closing)
            StartRoutine(EnterAnim(objs));
    }

    public void ReStartAnim() => StartAnim(m_UICallBack, objs);

    /// <summary>An override must end with <see cref="OpenSuccess"/>.</summary>
    public virtual IEnumerator EnterAnim(params object[] objs)
    {
        yield return Play("show", PlainEnterSeconds);
        OpenSuccess();
    }

    public void OpenSuccess()
    {
        if (windowStatus is not (WindowStatus.Closing or WindowStatus.Closed))
            windowStatus = WindowStatus.Opened;
        Log.Guard(OnCompleteEnterAnim);
        Log.Guard(() => m_UICallBack?.Invoke(this, objs));
        if (backWaits)
            onBackPressed();
    }

    public virtual void OnCompleteEnterAnim() { }

    public void StartExitAnim(UICallBack? callBack, params object[] objs)
    {
        m_ExitcallBack = callBack;
        if (Node.Shown)
            StartRoutine(ExitAnim(callBack, objs));
        else
            ExitSuccess();
    }

    /// <summary>An override must end with <see cref="ExitSuccess"/>, which takes the window off its stack.</summary>
    public virtual IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        yield return Play("hide", PlainExitSeconds);
        ExitSuccess();
    }

    public void ExitSuccess()
    {
        var exit = m_ExitcallBack;
        m_ExitcallBack = null;
        Log.Guard(OnCompleteExitAnim);
        windowStatus = WindowStatus.Closed;
        Log.Guard(() => exit?.Invoke(this, objs));
    }

    public virtual void OnCompleteExitAnim()
    {
        if (!ReUse)
            UIManager.DestroyUI(this);
    }

    /// <summary>Plays a clip and waits for its end; without such a clip it waits the plain time.</summary>
    protected IEnumerator Play(string clip, float plainSeconds)
    {
        if (anim == null || !anim.Has(clip))
        {
            yield return Wait.Seconds(plainSeconds);
            yield break;
        }
        anim.Play(clip);
        yield return Wait.Seconds(anim.Length(clip));
    }

    /// <summary>For notices, which may be sent away while they arrive or while another covers them.</summary>
    protected void CloseFromAnyPhase()
    {
        if (Gone || windowStatus is WindowStatus.Closing or WindowStatus.Closed || UIManager.GetIsExitsHide(this))
            return;
        StopRoutines();
        windowStatus = WindowStatus.Opened;
        UIManager.CloseUIWindow(this);
    }

    protected void ListenForBackKey() => KeyEventManager.AddBackPressListener(KeyEventManager.Priority.hppp, onBackPressed);

    /// <summary>The closing steps that even a silent window owes to others.</summary>
    protected void AnnounceClose()
    {
        KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.hppp, onBackPressed);
        Log.Guard(() => EventDispatcher.TriggerEvent("CloseUI", UIName));
        m_CloseCallback?.Invoke(this);
    }

    private void ShowOrHideBanner()
    {
        if (IsShowBanner)
            EventDispatcher.TriggerEvent(GlobalEvents.ShowBanner);
        else
            EventDispatcher.TriggerEvent(GlobalEvents.HideBanner);
    }
}
