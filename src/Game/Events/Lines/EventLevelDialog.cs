namespace Tovel.Game;

/// <summary>The window of an event's line. It has two parts, of which only the first is in use: the way to the second is hidden.</summary>
public abstract class EventLevelDialog : EventWindow
{
    private const float SecondPartAfter = 1.2f;

    public Animator m_moveAnim = null!;

    /// <summary>The first part.</summary>
    public EventLevelPage m_mode0Page = null!;

    public Button m_sockCloseBtn = null!, m_sockBtn = null!;

    /// <summary>On the tab of the second part.</summary>
    public Node m_lockObj = null!;

    private WordLevelMode shown;

    /// <summary>What was won in the event's last minute is still paid.</summary>
    protected override bool IsStillOpen => base.IsStillOpen || m_mode0Page.HasFresh;

    protected abstract IEventLine Line { get; }

    /// <summary>Whether the first part is far enough for the second.</summary>
    protected abstract bool OpensSecondPart { get; }

    public override void OnOpen()
    {
        base.OnOpen();
        m_sockCloseBtn.Click.Add(OnClickCloseBtn);
        m_sockBtn.Click.Add(OnClickSockBtn);
        shown = Line.CurLevelModeType = WordLevelMode.Mode0;
        m_mode0Page.Init(shown);
    }

    public override void OnCompleteEnterAnim()
    {
        base.OnCompleteEnterAnim();
        m_mode0Page.PlayFresh();
    }

    public WordLevelMode GetDefaultMode() => Line.IsUnlockOtherMode.Value ? WordLevelMode.Mode1 : WordLevelMode.Mode0;

    public void SetDefaultMode(WordLevelMode mode) => Turn(mode, "Default");

    public void ChangeModeUI(WordLevelMode mode)
    {
        Line.CurLevelModeType = mode;
        Turn(mode, "Move");
    }

    public void CheckUnlock(bool anim = true)
    {
        m_lockObj.Active = !OpensSecondPart;
        if (!OpensSecondPart || Line.IsUnlockOtherMode.Value)
            return;
        Line.IsUnlockOtherMode.Value = true;
        if (anim)
            After(SecondPartAfter, OnClickHatBtn);
    }

    public void OnClickSockBtn()
    {
        if (shown == WordLevelMode.Mode1)
            ChangeModeUI(WordLevelMode.Mode0);
    }

    public void OnClickHatBtn()
    {
        if (!Line.IsUnlockOtherMode.Value)
            MessageNotice.Show("Completion of Part I is required");
        else if (shown == WordLevelMode.Mode0)
            ChangeModeUI(WordLevelMode.Mode1);
    }

    public void OnClickCloseBtn()
    {
        if (ResponseClick)
            Hide(uiName);
    }

    private void Turn(WordLevelMode mode, string way)
    {
        shown = mode;
        m_mode0Page.Node.Active = mode == WordLevelMode.Mode0;
        m_moveAnim.Play(way + (mode == WordLevelMode.Mode0 ? "Sock" : "Hat"));
    }
}
