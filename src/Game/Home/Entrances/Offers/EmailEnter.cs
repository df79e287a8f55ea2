/*
 * Shows the mailbox's entrance by asking for new mail in OnShow, then following the mailbox's
 * event until OnHidden.
 */
namespace Tovel.Game;

/// <summary>The entrance to the mailbox, there while a new mail waits.</summary>
public sealed class EmailEnter : BaseEntranceBtn
{
    private const string Window = "EmaliSliderDialog.prefab";

    private static EmailSystem Mail => AppEngine.GetSystem<EmailSystem>();

    public override void OnShow()
    {
        Show(Mail.HasNewEmail());
        // Each OnShow adds a handler and OnHidden removes one, so the two must come in pairs.
        Mail.newStateChangeAction += Show;
        base.OnShow();
    }

    public override void OnHidden()
    {
        base.OnHidden();
        Mail.newStateChangeAction -= Show;
    }

    public void OnClick()
    {
        PlaySound("btn_normal.wav");
        // The callback ignores its argument and asks the mailbox afresh.
        UIManager.OpenUIAsync(Window, OpenType.Stack, _ => Show(Mail.HasNewEmail()), null, null);
    }

    private void Show(bool newMail) => ShowFor(Window, newMail);
}
