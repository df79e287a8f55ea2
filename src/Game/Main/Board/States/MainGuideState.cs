namespace Tovel.Game;

/// <summary>At each return to play, picks the one tutorial that is due and marks it as seen. A board of the main line tells which there are.</summary>
public abstract class MainGuideState<TGuide> : BasePlayerGuideState where TGuide : struct, Enum
{
    protected const string DoubleStarDialog = "DoubleStarBeginDialog.prefab";

    /// <summary>A little longer than the board takes to scroll to a square.</summary>
    private const float ScrollSeconds = 0.4f;

    /// <summary>The one that is shown, or the enumeration's first value.</summary>
    public TGuide guide { get; private set; }

    protected BaseHint[] Hints => GameManager.GetEntity<BaseSkillManager>()!.Hints;

    private bool IsShowing => !EqualityComparer<TGuide>.Default.Equals(guide, default);

    public override bool CheckCondition()
    {
        guide = CheckToShowGuide();
        return IsShowing;
    }

    public override void Enter()
    {
        base.Enter();
        if (IsShowing || CheckCondition())
            ShowGuide();
        else
            OnCompleted();
    }

    public override void Leave()
    {
        if (IsShowing)
            CloseWindow();
        base.Leave();
    }

    public override void HandleEvent(string eventName)
    {
        base.HandleEvent(eventName);
        if (!EndsWith(eventName))
            return;
        CloseWindow();
        OnCompleted();
    }

    public void OnGuideClickGot()
    {
        Forget();
        OnCompleted();
    }

    public void OnGuideClose()
    {
        if (IsShowing)
            OnGuideClickGot();
    }

    protected abstract TGuide CheckToShowGuide();

    protected abstract void ShowGuide();

    /// <summary>Whether the player has done what the tutorial asks for.</summary>
    protected abstract bool EndsWith(string eventName);

    protected virtual void Forget() => guide = default;

    /// <summary>Sets the mark, and tells whether that was new.</summary>
    protected static bool FirstTime(BoolSyncField mark)
    {
        if (mark.Value)
            return false;
        mark.Value = true;
        return true;
    }

    protected static bool IsLanternDue()
    {
        var process = DataManager.ProcessData;
        if (!process.useLightBall || !FirstTime(Player.GuideLightBall))
            return false;
        process.useLightBall = false;
        return true;
    }

    protected static bool IsDoubleStarDue() => DataManager.FastRaceData.doubleStatData.todayState == 0
        && AppEngine.GetSystem<FastRacePlaySystem>().activityEnable && !UIManager.IsLater(DoubleStarDialog);

    protected void ShowDoubleStar() => UIManager.OpenUIAsync(DoubleStarDialog, OpenType.Stack, closeCallback: _ =>
    {
        EventDispatcher.TriggerEvent(GlobalEvents.DoubleStar, true);
        OnGuideClose();
    });

    /// <summary>Points at a ball; where none is left there is nothing to explain.</summary>
    protected void ShowLantern()
    {
        if (GameManager.CellManager.Words.Find(word => word.GetBallCells().Count > 0) is { } word)
            ScrollAndOpen("LanternGui.prefab", word.GetBallCells()[0], word.ValidCells);
        else
            OnGuideClose();
    }

    /// <summary>The guided use is free.</summary>
    protected void ShowHint(BaseHint hint)
    {
        if (hint is KeyboardHint)
            GameManager.GetEntity<ClassicVoiceKeyboard>()?.Node.Active = false;
        hint.FreeCount++;
        var param = Param(hint.Node, [hint.freeTag]);
        param.targetInfo!.hasRaycaster = true;
        Open("HintPropGui.prefab", param, hint);
    }

    protected void ScrollAndOpen(string window, BaseCell target, IEnumerable<BaseCell> lifted)
    {
        var param = Param(target.Node, Nodes(lifted));
        param.targetInfo!.offset = target.TouchBox.Middle - target.Node.LayoutBox.Middle;
        ScrollThen(target, () => Open(window, param));
    }

    /// <summary>Waits by the clock: the scroll's own callback never comes when another scroll replaces it.</summary>
    protected void ScrollThen(BaseCell cell, Action open)
    {
        GameManager.BanClick(true);
        GameManager.CellManager.MoveCellCenter(cell);
        FsmManager.After(ScrollSeconds, () =>
        {
            if (FsmManager.IsCurrentState(this))
                open();
        });
    }

    protected GuideParam Param(Node? target, IEnumerable<Node> lifted, bool takeTaps = false) => new(
        target == null ? null : new UILayerTarget(target, takeTaps),
        OnGuideClickGot,
        OnGuideClose,
        [.. lifted.Distinct().Where(node => node != target).Select(node => new UILayerTarget(node, takeTaps))]);

    protected static IEnumerable<Node> Nodes(IEnumerable<BaseCell> cells) => cells.Select(cell => cell.Node);

    protected static void Open(string window, GuideParam param, params object[] more) => UIManager.OpenUIAsync(window, OpenType.Stack, null, [param, .. more]);

    private void CloseWindow()
    {
        Forget();
        CloseCurrentGuide();
    }
}
