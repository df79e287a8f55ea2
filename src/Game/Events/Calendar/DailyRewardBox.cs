using Framework;

namespace Tovel.Game;

/// <summary>A box of an event's calendar. A tap tells what is in it.</summary>
public sealed class DailyRewardBox : Component
{
    public DailyRewardBoxPopup bubble = null!;
    public Animator animator = null!;

    private CommonRewardData gift = new();

    public void Init(CommonRewardData gift, bool opened)
    {
        this.gift = gift;
        bubble.Init(gift.GetReward().Select(item => new ItemData(item.type, item.count, subId: Math.Max(0, item.IntSubID))));
        animator.Play(opened ? "opened" : "locked");
    }

    public void Open() => animator.Play("open");

    public void OnClick()
    {
        PlaySound("ClickBox.mp3");
        bubble.PlayShowAnimation();
    }

    /// <summary>Shows what was granted with the day that filled the box.</summary>
    public void GetReward()
    {
        gift.rewarded = true;
        int heads = gift.GetReward().Count(item => item.type is InventoryType.HeadPortrait or InventoryType.HeadFrame);
        for (int i = 0; i < heads; i++)
            EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskSystem.Task.TaskType.SummerCollectAvatar, 1);
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, null, gift);
    }
}
