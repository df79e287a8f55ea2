/*
 * Measures progress from the last paid milestone, Player.RewardCup, to the next target; ShowCup
 * draws it anew from the player's values. A click on a box that isn't full opens CupRewardDialog;
 * on a full one it plays the opening, then PayMilestone opens the reward window, and Book records
 * the milestone. From that click until EndPopup, the opening flag holds off further clicks, and
 * EndPopup also sends the close event that matches the popup event.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The trophy box: fills with the player's trophies, and pays a reward at each milestone.</summary>
public sealed class WebController : BaseHomeUI
{
    public Slider webSlidler = null!;
    public Label webText = null!;
    public Animator levelTaskBoxAnimator = null!;

    private bool full;
    private bool opening;

    public bool Full
    {
        get => full;
        private set
        {
            full = value;
            levelTaskBoxAnimator.Play(value ? "full" : "idle");
        }
    }

    private static CupSystem Milestones => AppEngine.GetSystem<CupSystem>();

    public override void OnShow()
    {
        base.OnShow();
        ShowCup();
    }

    public void ShowCup()
    {
        int paid = Player.RewardCup.Value;
        int target = Milestones.GetCurTarget(paid);
        int span = target > 0 ? target - paid : 0;
        // With 100 paid, a target of 150 and 130 trophies, span is 50 and done 30, so the bar
        // stands at 0.6; from 150 trophies on, done stops at 50 and the box is full.
        int done = Math.Clamp(Player.Cup.Value - paid, 0, span);
        // No target leaves span at 0: the bar is drawn full and the text says MAX, but Full stays
        // false, so a click doesn't try to pay.
        webSlidler.Value = span > 0 ? (float)done / span : 1;
        SetWebText(done, span);
        Full = span > 0 && done == span;
    }

    public void SetWebText(int current, int max) =>
        webText.Text = max is 0 or -1 ? "MAX" : $"{XUtils.GetFormatFans(current)}/{XUtils.GetFormatFans(max)}";

    public void ButtonClick()
    {
        if (opening)
            return;
        ShowCup();
        if (!full)
        {
            PlaySound("btn_normal.wav");
            root.OpenPopup("CupRewardDialog.prefab");
            return;
        }

        opening = true;
        root.rootFsmManager.TriggerEvent(BaseThemeFsmManager.Event_Popup);
        levelTaskBoxAnimator.Play("open");
        Tween.Call(Node, 0.5f, PayMilestone);
    }

    public void UserGetSubworldReward()
    {
        ShowCup();
        DataManager.ProcessData.claimHomeBox = true;
    }

    protected override void WhenCreated() => Node.Below<Button>()!.Click.Add(ButtonClick);

    private void PayMilestone()
    {
        int paid = Player.RewardCup.Value;
        var reward = new CommonRewardData
        {
            rewardId = Milestones.GetCurTargetReward(paid),
            boxType = RewardBoxType.CupBox,
            RewardSource = RewardLocation.CupBox,
            callback = UserGetSubworldReward,
        };

        // The milestone is booked in the frame in which the window grants it, so that a kill neither loses nor doubles it.
        UIManager.OpenUIAsync("CommonRewardDialog.prefab", OpenType.Over, _ => EndPopup(),
            _ => Book(Milestones.GetCurTarget(paid)), null, reward);
    }

    private void Book(int milestone)
    {
        // Max keeps a lower milestone, such as 0 for no target, from undoing what is already
        // booked.
        Player.RewardCup.Value = Math.Max(Player.RewardCup.Value, milestone);
        ShowCup();
    }

    private void EndPopup()
    {
        opening = false;
        root.rootFsmManager.TriggerEvent(BaseThemeFsmManager.Event_PopupClose);
    }
}
