/*
 * Measures progress from the trophy count in RewardCup to the next milestone above it, which
 * CupSystem finds, and shows it as a bar and a text. OnOpen draws it once; a target below 1 means
 * that no milestone is left.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Shows how far the next trophy box has been filled.</summary>
public sealed class CupRewardDialog : UIWindowBase
{
    public Label desText = null!;
    public Label webText = null!;
    public Slider progressImage = null!;

    /// <summary>Takes the place of <see cref="desText"/> after the last box.</summary>
    public Node allOpened = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        ShowCup();
    }

    public void ShowCup()
    {
        var player = Player;
        int start = player.RewardCup.Value;
        int target = AppEngine.GetSystem<CupSystem>().GetCurTarget(start);
        allOpened.Active = target < 1;
        desText.Node.Active = !allOpened.Active;
        if (target < 1)
        {
            progressImage.Value = 1;
            // The -1 makes SetWebText write MAX instead of a fraction.
            SetWebText(0, -1);
            return;
        }

        int span = target - start;
        // From 100 to a target of 150, 120 trophies give 20 of 50 and a bar at 0.4; 180 are held
        // at 50 of 50.
        int done = Math.Clamp(player.Cup.Value - start, 0, span);
        progressImage.Value = (float)done / span;
        SetWebText(done, span);
        desText.Text = $"Get <color=#81191C><size=100>{XUtils.GetFormatFans(span)} TROPHYS</size></color>  to open!";
    }

    public void SetWebText(int current, int max) =>
        webText.Text = max is 0 or -1 ? "MAX" : $"{XUtils.GetFormatFans(current)}/{XUtils.GetFormatFans(max)}";

    public void ClickOK()
    {
        if (ResponseClick)
            Close();
    }
}
