/*
 * Collects the toggles below ListContent at opening, then rechecks the form at each step: the send
 * button works while a toggle is on or the text has at least four characters, spaces included.
 */
namespace Tovel.Game;

/// <summary>Asks how the voice keyboard works for the player.</summary>
public sealed class FeedbackSendDialog : UIWindowBase
{
    private const int ShortestMessage = 4;

    public Node ListContent = null!;
    public TextField text = null!;
    public Button sendBtn = null!;

    private List<Toggle> toggles = [];

    public override void OnOpen()
    {
        base.OnOpen();
        sendBtn.Interactive = false;
        toggles = [.. ListContent.Children.Select(line => line.Below<Toggle>()).OfType<Toggle>()];
    }

    protected override void WhenStepped(float seconds) =>
        sendBtn.Interactive = toggles.Exists(toggle => toggle.On) || text.Text.Length >= ShortestMessage;

    /// <summary>
    /// ResponseClick can turn the click away, in which case the window stays open.
    /// </summary>
    public void SendAction()
    {
        if (!ResponseClick)
            return;
        UIManager.OpenUIAsync("feedbackSuccessDialog.prefab");
        Close();
    }
}
