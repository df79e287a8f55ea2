/*
 * Fills the token event's window when it opens and keeps its countdown running until it closes.
 * OnOpen writes the texts from the system's ConfigData, subscribes ShowTime to OnTimeUpdate and
 * lets BuildProgress lay out the track from ProgressRewards. Without ConfigData it stops early and
 * subscribes to nothing. The window keeps no state of its own about the event: progress is read
 * from Player and PassLevelActivitySystem at opening, so only the time changes while it stands
 * open.
 */
using System.Numerics;
using Scripts.Utility;
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The token event: what each kind of level brings, and the gifts on the way.</summary>
public sealed class PassLevelActivityDialog : UIWindowBase
{
    private const string Completed = "Congrats! You've completed the challenges!";
    private const float BubbleSeconds = 3;

    private static readonly Vector2 BubblePlace = new(15, 88);

    public Label timeText = null!, desText = null!, classicTokenText = null!, dailyTokenText = null!, flashTokenText = null!, crossTokenText = null!;
    public Label levelText = null!, pressLevelText = null!, tokenCountText = null!;

    /// <summary>The first gift on the way; the others are made after it.</summary>
    public PassLevelActivityProgressNode node = null!;

    public PassLevelActivityProgressNode lastNode = null!;
    public Slider progress = null!;
    public RewardBubble rewardBubble = null!;

    /// <summary>They show the event's token.</summary>
    public Picture[] tokens = [];

    public override string PanelShowSound => "passLevelShow.wav";

    private static PassLevelActivitySystem sys => AppEngine.GetSystem<PassLevelActivitySystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        if (sys.ConfigData is not { } config)
            return;
        desText.Text = sys.IsCompleted() ? Completed : config.description;
        classicTokenText.Text = $"+{config.classicToken}";
        dailyTokenText.Text = $"+{config.dailyToken}";
        flashTokenText.Text = $"+{config.flashToken}";
        crossTokenText.Text = $"+{config.crossToken}";
        levelText.Text = pressLevelText.Text = $"LEVEL {Player.ClassicLevel.Value}";
        foreach (var token in tokens)
            token.Art = ResourceManager.LoadSprite(sys.GetCurTokenConfig()!.TokenRes);
        sys.OnTimeUpdate += ShowTime;
        BuildProgress();
    }

    public override void OnClose()
    {
        sys.OnTimeUpdate -= ShowTime;
        base.OnClose();
    }

    /// <summary>
    /// The bubble moves under the node's own parent, so the node's local position plus the offset
    /// is valid there.
    /// </summary>
    public void OnClickNode(PassLevelActivityProgressNode node) =>
        rewardBubble.Show(node.Node.Parent!, node.Node.LocalPosition + BubblePlace, node.nodeReward!.rewards, BubbleSeconds);

    public void OnClickLastNode()
    {
        // Only a last gift whose first item is a skin with a sub-id opens a preview; other gifts
        // do nothing here.
        if (lastNode.nodeReward?.rewards is [{ type: InventoryType.Skin, subId: { } skin }, ..])
            UIManager.OpenUIAsync("SkinEventPreviewDialog.prefab", OpenType.Over, null, skin);
    }

    public void OnClickLevel()
    {
        if (!ResponseClick)
            return;
        Close();
        EventDispatcher.TriggerEvent(GlobalEvents.PlayNextLevel);
    }

    /// <summary>
    /// Repeats the removal of OnClose for a window destroyed without closing; removing an absent
    /// listener does nothing.
    /// </summary>
    protected override void WhenDestroyed() => sys.OnTimeUpdate -= ShowTime;

    private void BuildProgress()
    {
        int count = Player.PassLevelActivityToken.Value, total = sys.TotalProgress;
        tokenCountText.Text = $"{count}";
        // 30 tokens of 120 give 0.25, 150 of 120 stay at 1, and an empty track gives 0 instead of
        // dividing by zero.
        progress.Value = total > 0 ? Math.Min((float)count / total, 1) : 0;
        // A single reward is the last one and goes to lastNode, so the gift on the way is hidden.
        node.Node.Active = sys.ProgressRewards.Count > 1;
        foreach (var (index, reward) in sys.ProgressRewards.Index())
        {
            if (reward.tokenCount == total)
            {
                lastNode.SetLastReward(reward, count);
                continue;
            }
            // The node already in the window serves the first reward; later ones get copies.
            var gift = index == 0 ? node : node.CloneNode();
            gift.SetBoxReward(reward, count, total);
            gift.OnClick = OnClickNode;
        }
    }

    private void ShowTime(bool running, int seconds) => timeText.Text = seconds < 1 ? "Finished" : new CountDownTime(seconds).ToString();
}
