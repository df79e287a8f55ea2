namespace Tovel.Game;

/// <summary>The stage of the birthday's sprint that is being filled, and its reward. On a win window it first takes in the candles of the win.</summary>
public sealed class CelebrationSprintProgress : Component
{
    private const float FillSeconds = 0.5f, AfterglowSeconds = 0.3f;

    /// <summary>Where candles land.</summary>
    public Node candleIcon = null!;

    public Label progressText = null!, rewardCount = null!;
    public Slider slider = null!;
    public Picture rewardIcon = null!;
    public Node avatarFrame = null!;

    private static CelebrationSprintSystem? Sprint => CelebrationSprintSystem.Running;

    /// <summary>On the Events tab and in the sprint's own window. It is gone when there is nothing more to fill.</summary>
    public void Refresh()
    {
        Node.Active = Sprint is { } sprint && sprint.IsOpen(isInResultPanel: false) && !sprint.IsStepAllDone(sprint.CurrentCollectItem.Value);
        if (Node.Active)
            UpdateUI(Sprint!.CurrentCollectItem.Value);
    }

    /// <summary>Shows the candles of a win, or hides itself when it brought none.</summary>
    public void ShowWin(bool mainLevel)
    {
        Node.Active = Sprint is { } sprint && sprint.IsOpen(mainLevel) && sprint.GetCandlesOnWinGame();
        if (!Node.Active)
            return;
        UpdateUI(Sprint!.CollectItemCountBeforeWinGame);
        StartRoutine(PlayAddProgressAnimation(Sprint, Node.Below<ICandleBar>()!));
    }

    public void UpdateUI(int candles)
    {
        if (Sprint?.GetStage(candles, out int progress) is not { } stage)
            return;
        ShowFilling(progress, stage);
        rewardIcon.ShowItem(stage.Reward);
        rewardCount.Text = $"x{stage.Reward.count}";
        avatarFrame.Active = stage.Reward.type == InventoryType.HeadPortrait;
    }

    public void OnClick() => EventWindow.Show(CelebrationSprintDialog.Window);

    private void ShowFilling(int candles, CelebrationSprintConfig stage)
    {
        progressText.Text = $"{candles}/{stage.CollectItemCount}";
        slider.Value = (float)candles / stage.CollectItemCount;
    }

    private IEnumerator PlayAddProgressAnimation(CelebrationSprintSystem sprint, ICandleBar bar)
    {
        int counted = sprint.CollectItemCountBeforeWinGame, total = sprint.CurrentCollectItem.Value;
        sprint.CandlesShown();
        yield return bar.PlayFlyToIconAnim(candleIcon, total - counted);
        while (counted < total && sprint.GetStage(counted, out int start) is { } stage)
        {
            UpdateUI(counted);
            int end = Math.Min(start + total - counted, stage.CollectItemCount);
            Tween.Count(progressText.Node, start, end, FillSeconds, count => progressText.Text = $"{count}/{stage.CollectItemCount}");
            yield return Tween.Value(slider.Node, slider.Value, (float)end / stage.CollectItemCount, FillSeconds, share => slider.Value = share);
            counted += end - start;
            if (end == stage.CollectItemCount)
                yield return ShowReward(stage);
        }
        UpdateUI(counted);
        yield return Wait.Seconds(AfterglowSeconds);
        Node.Active = false;
    }

    /// <summary>The win has granted it already.</summary>
    private static IEnumerator ShowReward(CelebrationSprintConfig stage)
    {
        bool closed = false;
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, _ => closed = true, null, null, new CommonRewardData
        {
            rewardList = [stage.Reward], RewardSource = RewardLocation.ActivityTaskReward, rewarded = true,
        });
        yield return Wait.Until(() => closed);
    }
}
