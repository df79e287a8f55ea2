/*
 * Shows the token event's icon and countdown at home, and plays the gain of tokens towards the
 * next gift. OnEnter subscribes to the token system's ticks, and OnLeave and OnHidden both
 * unsubscribe. ShowProgress counts from the token field's LastValue to its Value, then either
 * passes a reached gift to HandOut or calls back directly. HandOut records the gift's threshold as
 * claimed, and the next bar starts from that number.
 */
using Scripts.Utility;
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The entrance to the token event. After a level it counts the tokens up, and hands out a gift that they reach.</summary>
public sealed class PassLevelActivityEnter : BaseEntranceBtn
{
    private const float Delay = 0.5f, CountSeconds = 1;

    public Label timeText = null!, tokenCountText = null!, progressText = null!;
    public Picture activityIconImg = null!, rewardIcon = null!;
    public Animator progressBarAni = null!;
    public Slider progressBar = null!;

    /// <summary>Stands for a gift on the way; the last one shows itself.</summary>
    public Node box = null!;

    private static PassLevelActivitySystem Tokens => AppEngine.GetSystem<PassLevelActivitySystem>();

    /// <summary>Grants a gift at once, so that no end of the game can lose it, and then shows it.</summary>
    public static void HandOut(PassLevelProgressReward node, Action closed)
    {
        // Recorded before a window opens; ShowProgress takes this threshold as the empty end of
        // the bar for the following gift.
        Player.PassLevelActivityClaimedToken.Value = node.tokenCount;
        // Only the first reward decides: a skin with a subId there has its own window, and other
        // gifts go to the inventory as a list.
        if (node.rewards is [{ type: InventoryType.Skin, subId: { } skin }, ..])
        {
            AppEngine.GetSystem<GameSkinSystem>().GotSkin(skin, RewardLocation.PassLevelActivity);
            UIManager.OpenUIAsync("SkinBuySuccessDialog.prefab", OpenType.Over, _ => closed(), null, null,
                new SkinShopConfigDetailData { type = (int)InventoryType.Skin, subId = skin });
            return;
        }
        DataManager.Inventory.RewardInventory("", node.rewards, RewardLocation.PassLevelActivity);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Stack, _ => closed(), null, null, new CommonRewardData
        {
            rewardList = [.. node.rewards], boxType = RewardBoxType.PassLevelActivity, RewardSource = RewardLocation.PassLevelActivity, rewarded = true,
        });
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Tokens.OnTimeUpdate += ShowTime;
        Show(Tokens.IsDuringActivity);
    }

    public override void OnLeave()
    {
        Tokens.OnTimeUpdate -= ShowTime;
        base.OnLeave();
    }

    public override void OnHidden()
    {
        // OnLeave removes the same handler; removing one that is already gone does nothing, so the
        // two may follow each other.
        Tokens.OnTimeUpdate -= ShowTime;
        base.OnHidden();
    }

    public void OnClick()
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        PlaySound("btn_home.wav");
        root.OpenPopup(Tokens.GetCurTokenConfig()!.BgResource);
    }

    /// <summary>Counts from the tokens that were last seen here to those there are, and calls back in any case.</summary>
    public void ShowProgress(Action callback)
    {
        var tokens = Player.PassLevelActivityToken;
        int claimed = Player.PassLevelActivityClaimedToken.Value, last = tokens.LastValue, now = tokens.Value;
        // The next gift is looked up from last, not now, so that a gift passed by this very gain
        // is still the target. Where there is nothing to show, the callback runs at once, because
        // the caller goes on only through it.
        if (!Node.Shown || Tokens.IsCompleted() || Tokens.GetNextClaimNode(last) is not { } next)
        {
            callback();
            return;
        }
        PlaySound("passLevelProgress.wav");
        progressBarAni.Play("get");
        bool isLast = next.tokenCount == Tokens.TotalProgress;
        rewardIcon.Node.Active = isLast;
        box.Active = !isLast;
        if (isLast && next.rewards is [var first, ..])
            rewardIcon.ShowItem(first);
        ShowCount(last);
        // The count waits 0.5 s and runs for 1 s; Finish comes another 0.5 s later, so that the
        // full bar can be seen before a window covers it.
        Tween.Count(Node, last, now, CountSeconds, ShowCount).Delay(Delay).Finally(() => TimersManager.SetTimer(Delay, Finish));

        void ShowCount(int count)
        {
            tokenCountText.Text = $"+{now - count}";
            // With claimed 10, the gift at 30, last 15 and now 25, a count of 20 shows "+5", a
            // half-full bar and "20/30". A count beyond the gift leaves the bar full.
            progressBar.Value = Math.Clamp((float)(count - claimed) / (next.tokenCount - claimed), 0, 1);
            progressText.Text = $"{count}/{next.tokenCount}";
        }

        void Finish()
        {
            if (now >= next.tokenCount)
                HandOut(next, callback);
            else
                callback();
        }
    }

    private void Show(bool running)
    {
        // Must come before Node.Active is set: the sprite is loaded only on the change from hidden
        // to shown, not on each tick.
        if (running && !Node.Active)
            activityIconImg.Art = ResourceManager.LoadSprite(Tokens.GetCurTokenConfig()!.ActivityIconRes);
        Node.Active = running;
    }

    private void ShowTime(bool running, int seconds)
    {
        Show(running);
        timeText.Text = seconds < 1 ? "Finished" : new CountDownTime(seconds).ToHourString();
    }
}
