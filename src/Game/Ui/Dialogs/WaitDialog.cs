using System.Collections;

namespace Tovel.Game;

/// <summary>Holds the screen for a while. Arguments: a text, and optionally the seconds until it ends and what to do then.</summary>
public sealed class WaitDialog : UIWindowBase
{
    private const string Name = "WaitDialog.prefab";

    private static WaitDialog? dlg;

    public Label? LoadText;

    private bool endWait;

    public static void StartWait(string? text = null) => Start(OpenType.Stack, text ?? "");

    public static void StartWait(float time, Action? timeOutCallback, string? text = null) =>
        Start(OpenType.Over, text ?? "", time, timeOutCallback ?? (() => { }));

    public static void EndWait()
    {
        dlg?.CloseFromAnyPhase();
        dlg = null;
    }

    public static bool IsWaitEnd() => !dlg.Exists();

    public override void OnOpen()
    {
        base.OnOpen();
        endWait = false;
        if (LoadText != null && Arg<string>(0) is { Length: > 0 } text)
        {
            LoadText.Text = text;
            LoadText.Node.Active = true;
        }
        if (objs is [_, float outTime, _, ..])
        {
            // The action outlives the window: only the player's own close calls it off.
            var callback = Arg<Action>(2);
            Tween.Call(UIManager.UIManagerGo, outTime, () => TimeOut(callback));
        }
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        OpenSuccess();
        yield break;
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        ExitSuccess();
        yield break;
    }

    public override void Close()
    {
        endWait = true;
        base.Close();
    }

    // Opens within the call, so that no EndWait can come too early to find the window.
    private static void Start(OpenType type, params object[] arguments)
    {
        EndWait();
        UIManager.PreloadUI(Name);
        dlg = UIManager.OpenUIWindow(Name, type: type, objs: arguments) as WaitDialog;
    }

    private void TimeOut(Action? callback)
    {
        if (endWait)
            return;
        CloseFromAnyPhase();
        callback?.Invoke();
    }
}
