namespace Zumbrile;

/// <summary>Says how many wins of the main line open the next logic page, and leads to the next of them.</summary>
public sealed class GameCantPlayPopup : UIWindowBase
{
    public Label texts = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        texts.Text = $"PLAY <color=yellow>{Math.Max(1, GameMgr.GetDifferenceToNextKey())}</color> CLASSIC LEVELS\nTO CONTINUE LOGIC PUZZLE";
    }

    public void OnClickEnterGame()
    {
        if (ResponseClick)
            GameMgr.PlayMainLine();
    }
}
