/*
 * Orders the open windows of each layer in a list whose last entry is the top, and decides what
 * becomes of the old top. UIManager calls OnUIOpen before it shows a window and OnUIClose when one
 * leaves. The first runs Cover, the second Uncover, which tells from the window's status how it
 * had been left. GameUI has no list, so its windows pass through both without effect.
 */
using WindowStatus = Tovel.Game.UIWindowBase.WindowStatus;

namespace Tovel.Game;

/// <summary>Keeps one stack of windows for each layer; covers the top one at an opening and uncovers it at a close.</summary>
public sealed class UIStackManager : Component
{
    public List<UIWindowBase> ListFixedWindow { get; } = [];
    public List<UIWindowBase> ListNormalWindow { get; } = [];
    public List<UIWindowBase> ListTopBarWindow { get; } = [];
    public List<UIWindowBase> ListPopupWindow { get; } = [];
    public List<UIWindowBase> ListGuideUiWindow { get; } = [];
    public List<UIWindowBase> ListHighestUiWindow { get; } = [];

    public int Count => ListFixedWindow.Count + ListNormalWindow.Count + ListTopBarWindow.Count + ListPopupWindow.Count
        + ListGuideUiWindow.Count + ListHighestUiWindow.Count;

    protected override void WhenCreated() => AppEngine.AddDontGameObject(Node);

    public UIWindowBase? GetLastUI(UIType uiType) =>
        (StackOf(uiType) ?? throw new ArgumentException("CloseLastUIWindow does not support GameUI")).LastOrDefault();

    /// <summary>Whether other windows of its layer lie above this one.</summary>
    public bool IsCovered(UIWindowBase ui) => StackOf(ui.m_UIType) is [.., var top] && top != ui;

    public void OnUIOpen(UIWindowBase ui, OpenType type)
    {
        if (StackOf(ui.m_UIType) is not { } stack)
            return;
        if (stack is [.., var top])
            Cover(stack, top, type);
        // The count is read after Cover, which may have taken the old top off. A queued window
        // goes to the bottom: opened on [A, B] it gives [ui, A, B].
        stack.Insert(type == OpenType.Queue ? 0 : stack.Count, ui);
    }

    public void OnUIClose(UIWindowBase ui, bool recoveryLast = true)
    {
        if (StackOf(ui.m_UIType) is not { } stack)
            return;
        stack.Remove(ui);
        // CloseAll passes false, so that no window is shown again just before it is destroyed
        // itself.
        if (recoveryLast && stack is [.., var top])
            Uncover(top);
    }

    private static void Cover(List<UIWindowBase> stack, UIWindowBase top, OpenType type)
    {
        switch (type)
        {
            // The old top leaves the stack only after OnClose, so isEmpty is still false there and
            // OnClose doesn't call for the banner between the two windows.
            case OpenType.Replace:
                Log.Guard(top.OnCompleteExitAnim);
                Log.Guard(top.Hide);
                Log.Guard(top.OnClose);
                stack.Remove(top);
                UIManager.Retire(top);
                break;
            case OpenType.Stack:
                if (top.windowStatus == WindowStatus.Opening)
                {
                    top.StopRoutines();
                    top.OpenSuccess();
                }
                // Not an else: OpenSuccess may obey a waiting back press and start the close,
                // which is then finished here at once.
                if (top.windowStatus == WindowStatus.Closing)
                {
                    top.StopRoutines();
                    top.ExitSuccess();
                }
                Log.Guard(top.Hide);
                break;
            case OpenType.Over:
                Log.Guard(top.OnLostTop);
                break;
        }
    }

    private static void Uncover(UIWindowBase top)
    {
        switch (top.windowStatus)
        {
            // A queued window whose turn has come: OpenUIWindow left it in one of these states,
            // without its opening steps.
            case WindowStatus.Create or WindowStatus.Closed:
                UIManager.Present(top, null);
                break;
            case WindowStatus.Opened:
                Log.Guard(top.OnRecoveryTop);
                break;
            case WindowStatus.Hide:
                Log.Guard(top.Show);
                top.ReStartAnim();
                break;
        }
    }

    private List<UIWindowBase>? StackOf(UIType layer) => layer switch
    {
        UIType.Fixed => ListFixedWindow,
        UIType.Normal => ListNormalWindow,
        UIType.TopBar => ListTopBarWindow,
        UIType.PopUp => ListPopupWindow,
        UIType.Guide => ListGuideUiWindow,
        UIType.Highest => ListHighestUiWindow,
        _ => null,
    };
}
