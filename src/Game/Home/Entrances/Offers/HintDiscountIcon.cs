/*
 * Shows the discounted hint's icon and remaining time while the offer is unlocked and valid.
 * OnEnter hides the icon and subscribes; each time update then runs Refresh, which alone can bring
 * it back.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Tells at home how long a hint is still cheaper.</summary>
public sealed class HintDiscountIcon : BaseEntranceBtn
{
    public Label timeText = null!;
    public Picture hintImg = null!;

    /// <summary>From the first hint on.</summary>
    public Art[] hintIcons = [];

    private static HintDiscountSystem Offer => AppEngine.GetSystem<HintDiscountSystem>();

    public override void OnEnter()
    {
        base.OnEnter();
        Node.Active = false;
        // It answers at once, and then every second.
        Offer.OnTimeUpdate -= ShowTime;
        Offer.OnTimeUpdate += ShowTime;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Offer.OnTimeUpdate -= ShowTime;
    }

    public override void OnHidden()
    {
        base.OnHidden();
        // Covers hiding without a preceding OnLeave; removing an absent handler does nothing.
        Offer.OnTimeUpdate -= ShowTime;
    }

    public override void Refresh()
    {
        Node.Active = Offer.IsUnlock && Offer.IsValid;
        // Hints count from 1, so hint 1 takes hintIcons[0]; the array needs an entry for each hint
        // that can be on offer.
        if (Node.Active)
            hintImg.Art = hintIcons[Offer.Hint - 1];
    }

    public void OnClick() => root.OpenPopup(HintDiscountDialog.Template, OpenType.Stack, false);

    private void ShowTime(int seconds)
    {
        Refresh();
        timeText.Text = new CountDownTime(seconds).ToHourString();
    }
}
