/*
 * Shows one stage in the sprint's window. The dialog works out the state from the candles and
 * passes it to SetUI, which keeps it for OnClick; only a locked stage answers a click, with a
 * sound, a shake and a tip. The state is a snapshot, so it changes only when SetUI is called
 * again.
 */
namespace Tovel.Game;

/// <summary>A stage of the birthday's sprint: filled, being filled, or still to come.</summary>
public sealed class CelebrationSprintItem : Component
{
    public enum State
    {
        /// <summary>
        /// Being zero, this is also the state of an item before SetUI.
        /// </summary>
        Locked = 0,
        Unlocked = 1,
        Claimed = 2,
    }

    public Label stepText = null!, needText = null!, rewardCount = null!;
    public Picture rewardIcon = null!, nodeImage = null!;
    public Art completedPicture = null!;
    public Node line = null!, lockObj = null!, rewardGroup = null!, completeMark = null!, currentMark = null!, avatarFrame = null!;
    public Animator lockAnimator = null!;

    /// <summary>What the tip's arrow touches.</summary>
    public Node tipAnchor = null!;

    private State state;

    /// <summary>
    /// One tip shared by the stages, set by the dialog; while it is null, a click still shakes the
    /// lock.
    /// </summary>
    public TipItem? tip { get; set; }

    public void SetUI(CelebrationSprintConfig stage, State state)
    {
        this.state = state;
        stepText.Text = $"{stage.Step}";
        needText.Text = $"{stage.CollectItemCount} candles";
        rewardIcon.ShowItem(stage.Reward);
        rewardCount.Text = $"x{stage.Reward.count}";
        avatarFrame.Active = stage.Reward.type == InventoryType.HeadPortrait;
        line.Active = stage.Step > 1;
        lockObj.Active = state == State.Locked;
        // Nothing is claimed here: the win that filled the stage has granted its reward.
        rewardGroup.Active = state != State.Claimed;
        completeMark.Active = state == State.Claimed;
        currentMark.Active = state == State.Unlocked;
        if (state == State.Claimed)
            nodeImage.Art = completedPicture;
    }

    public void OnClick()
    {
        if (state != State.Locked)
            return;
        PlaySound("Game/treasureboxunlock.wav");
        lockAnimator.Play("shake");
        tip?.Show(ArrowAnchor.UpMiddle, tipAnchor.WorldPosition, "Collect more Candles to unlock this stage!");
    }
}
