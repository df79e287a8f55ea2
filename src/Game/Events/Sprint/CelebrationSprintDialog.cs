/*
 * Draws the sprint's window from the saved candle count and grants nothing itself. OnOpen sets the
 * countdown, progress and cake, then passes the same count to ShowStages, which fills an item per
 * stage and scrolls the list. Without a running sprint, only the countdown is set.
 */
using Framework;

namespace Tovel.Game;

/// <summary>The birthday's sprint: a cake that grows, and all stages with their rewards.</summary>
public sealed class CelebrationSprintDialog : EventWindow
{
    public const string Window = "CelebrationSprintDialog.prefab";

    private const float ReadSeconds = 1, WayBackSeconds = 0.3f;
    private const int ReportOpened = 1, ReportClosed = 2;

    public CountDownTimer countDownTimer = null!;
    public CelebrationSprintProgress progress = null!;

    /// <summary>The first stage; the others are made after it.</summary>
    public CelebrationSprintItem itemTemplate = null!;

    public ScrollView scrollView = null!;
    public TipItem tipItem = null!;

    /// <summary>The cake, from its first tier to its candles.</summary>
    public Picture cake = null!;
    public Art[] cakes = [];

    public override void OnOpen()
    {
        base.OnOpen();
        ReportMgr.CelebrationSprint(ReportOpened, 0);
        countDownTimer.SetTimer(DateMgr.ToUnixSeconds(MarketingActivityControl.CurrentConfig.EndTime));
        if (CelebrationSprintSystem.Running is not { } sprint)
            return;
        int candles = sprint.CurrentCollectItem.Value;
        progress.UpdateUI(candles);
        // Whole-number division: with 5 pictures and 60 candles in all, 44 give 44 * 4 / 60 = 2,
        // and only 60 give the last, 4. The Max avoids dividing by zero when there are no stages.
        cake.Art = cakes[Math.Min(candles * (cakes.Length - 1) / Math.Max(sprint.GetMaxCollectItem(), 1), cakes.Length - 1)];
        StartRoutine(ShowStages(sprint, candles));
    }

    public void ClickClose()
    {
        if (!ResponseClick)
            return;
        ReportMgr.CelebrationSprint(ReportClosed, 0);
        Hide(Window);
    }

    public void ClickHelp() => UIManager.OpenUIAsync("CelebrationHelpDialog.prefab", OpenType.Over);

    private IEnumerator ShowStages(CelebrationSprintSystem sprint, int candles)
    {
        sprint.GetStepAndProgress(candles, out int current, out _);
        var items = new List<CelebrationSprintItem>();
        foreach (var stage in sprint.CelebrationSprintConfigs)
        {
            var item = items.Count == 0 ? itemTemplate : itemTemplate.Node.Copy(itemTemplate.Node.Parent).Get<CelebrationSprintItem>()!;
            items.Add(item);
            item.tip = tipItem;
            // Past the last stage, GetStepAndProgress still names that stage, so only
            // IsStepAllDone turns it to Claimed. With stages of 10 and 20, 12 candles leave stage
            // 2 Unlocked; 30 claim both.
            item.SetUI(stage, stage.Step < current || sprint.IsStepAllDone(candles) ? CelebrationSprintItem.State.Claimed
                : stage.Step > current ? CelebrationSprintItem.State.Locked : CelebrationSprintItem.State.Unlocked);
        }
        yield return null;

        bool seen = sprint.HasShowAllRewards.Value;
        // Saved before the tour, so closing the window midway doesn't bring it back.
        sprint.HasShowAllRewards.Value = true;
        if (seen)
        {
            // Steps count from 1, items from 0: step 3 is items[2], provided the stages are listed
            // in order without gaps.
            scrollView.Reveal(items[Math.Max(current - 1, 0)].Node, 0);
            yield break;
        }
        scrollView.ScrollTo(scrollView.Range, 0);
        yield return Wait.Seconds(ReadSeconds);
        scrollView.ScrollTo(0, WayBackSeconds);
    }
}
