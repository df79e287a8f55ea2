/*
 * Shows how far the chest is and opens it once. ShowOldView fills the progress strip and, when the
 * chest is earned, schedules OpenIfDue; the window may call that sooner when the show is skipped.
 * OpenBox books the chest and passes its contents to winDialog, which must be set beforehand.
 */
namespace Tovel.Game;

/// <summary>The chapter's progress on the win window; it opens the chest when the won level was the chapter's last.</summary>
public sealed class LevelBox : Component
{
    private const float OpenDelay = 2.2f;

    public HomeProgress HomeProgress = null!;
    public Label remainingText = null!;
    public bool full, isOpened;

    private SubwordRewardTable_Data? _subWordRewardTableData;

    public ClassicWinOptDialog? winDialog { get; set; }

    /// <summary>Whether the level that was just won earns the chest.</summary>
    public static bool ChestEarned => RewardLevel == WonLevel;

    private static int WonLevel => Player.ClassicLevel.Value - 1;

    /// <summary>
    /// Equals WonLevel when that level itself earns the chest. With level 18 won and the chest at
    /// 20, two levels remain.
    /// </summary>
    private static int RewardLevel => Levels.GetNextRewardLevel(WonLevel);

    public void ShowOldView()
    {
        full = ChestEarned;
        if (full)
        {
            winDialog?.MakeWayForChest();
            Timer.Schedule(this, OpenDelay, OpenIfDue);
        }
        _subWordRewardTableData = Levels.GetSubWorldRewardData(RewardLevel);
        HomeProgress.ShowProgress(WonLevel, true, _subWordRewardTableData?.TreasureType ?? 0);
        remainingText.Text = (RewardLevel - WonLevel) switch
        {
            < 0 => "",
            0 => "The chest is yours!",
            1 => "1 level to the chest",
            var levels => $"{levels} levels to the chest",
        };
    }

    public void OpenIfDue()
    {
        // Both the timer and a skip can get here; isOpened lets only the first open the chest.
        if (full && !isOpened)
            OpenBox();
    }

    public void OpenBox()
    {
        isOpened = true;
        winDialog?.Reward(UINewRewards.Book(RewardLevel), _subWordRewardTableData);
        DataManager.ProcessData.claimHomeBox = true;
    }
}
