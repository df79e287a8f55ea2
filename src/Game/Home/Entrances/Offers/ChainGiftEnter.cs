/*
 * Shows the chained gift's entrance while the chain is valid, and follows its clock only between
 * OnEnter and OnLeave.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The entrance to the chained gift, with the time that it has left.</summary>
public sealed class ChainGiftEnter : BaseEntranceBtn
{
    private const string Window = "ChainGiftDialog.prefab";

    public Label countDownText = null!;

    private static ChainGiftSystem Chain => AppEngine.GetSystem<ChainGiftSystem>();

    public override void OnEnter()
    {
        base.OnEnter();
        ShowFor(Window, Chain.ISChainValid());
        countDownText.Text = "";
        // Removing first keeps a single subscription if OnEnter runs again without OnLeave
        // between.
        Chain.timerLoop -= ShowTime;
        Chain.timerLoop += ShowTime;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Chain.timerLoop -= ShowTime;
    }

    public void OnClick() => UIManager.OpenUIAsync(Window);

    private void ShowTime(string left)
    {
        countDownText.Text = left;
        // The end is recognised by the text itself, so this must match the format that the system
        // sends.
        if (left == "00:00:00")
            Node.Active = false;
    }
}
