/*
 * Ties EventLevelPage to ChristmasSystem and animates newly won items onto the track. The system's
 * note for the current mode says which level was won, the count before it and the amount added.
 * Play blocks input, lets the items fly, fills the steps, then clears the note and grants the
 * rewards.
 */
namespace Tovel.Game;

/// <summary>The page of the event's crosswords. It plays what was won since the last look, and then gives the rewards of all filled steps together.</summary>
public sealed class CommonLevelPage : EventLevelPage
{
    private const float PauseSeconds = 0.3f;

    private bool blocks;

    protected override IEventLine Line => Events;

    protected override int LevelIdPrefix => ChristmasSystem.LevelIdPrefix(m_curPanelMode);

    protected override string CollectedItem => ChristmasSystem.Prefabs[(int)m_curPanelMode];

    protected override float ShowAllSeconds => 1.5f;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    protected override int? FreshLevel => Note?.LevelId;

    /// <summary>
    /// While a note waits, the page shows the count from before the win, so that the filling can
    /// start there.
    /// </summary>
    protected override int PlayedCount => Note?.BeforeAddPumpkinCount ?? Events.GetCurCollectedCount(m_curPanelMode);

    private AddStickInfo? Note => Events.GetCollectedInfo(m_curPanelMode);

    protected override IEnumerator Play()
    {
        var note = Note!;
        Block(true);
        if (LevelItem(note.LevelId) is { } level)
            yield return Fly(level);
        Land();
        yield return AddProgress(note.BeforeAddPumpkinCount, note.AddCount);
    }

    // All windows may be closed at any moment.
    protected override void WhenDisabled() => Block(false);

    private IEnumerator AddProgress(int count, int addCount)
    {
        List<InventoryInfo> rewards = [];
        while (addCount > 0)
        {
            // Each round fills at most one step: with 8 of 10 filled and 5 to add, it adds 2,
            // takes that step's rewards and carries 3 over.
            int step = Line.GetStep(count, m_curPanelMode);
            int missing = Line.GetStepToCollectPumpkinCount(step, m_curPanelMode) - Line.GetStepPumpkinCount(step, count, m_curPanelMode);
            int added = Math.Min(missing, addCount);
            // Without this exit the loop would never end once a step has no room left.
            if (added <= 0)
                break;
            yield return Fill(count, added);
            // Steps count from 1, the items from 0.
            if (added == missing)
                rewards.AddRange(rewardStepItems[step - 1].Rewards);
            (count, addCount) = (count + added, addCount - added);
        }
        SetProgressText(count);
        yield return Wait.Seconds(PauseSeconds);
        // Cleared before the grant, so that a later look does not find the same note and grant its
        // steps again.
        Events.SetCollectedInfo(m_curPanelMode, null);
        if (rewards.Count > 0)
            Grant(rewards, RewardLocation.ActivityWordLevel);
        Block(false);
        if (rewards.Count > 0)
            ShowReward(rewards, RewardLocation.ActivityWordLevel, OpenType.Stack);
    }

    private void Block(bool block)
    {
        // Acts only on a change, so WhenDisabled after a finished Play does not release the block
        // a second time.
        if (block == blocks)
            return;
        blocks = block;
        UIManager.BlockUI(block);
    }
}
