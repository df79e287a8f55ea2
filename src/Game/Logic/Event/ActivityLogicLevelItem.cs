namespace Zumbrile;

/// <summary>One of the event's logic pages.</summary>
public sealed class ActivityLogicLevelItem : EventLevelItem
{
    /// <summary>
    /// A page that is won but not yet claimed is completed here, while ShowsCompleted waits until
    /// ActivityLogicLevelPage has played and claimed the win.
    /// </summary>
    public override bool IsCompleted => Status != ActivityLogicLevelStatus.InProgress;

    protected override bool ShowsCompleted => Status == ActivityLogicLevelStatus.CompletedAndClaimed;

    protected override BoolPrefData Begun => ActivityLogicSystem.IsBegun(LevelID);

    private ActivityLogicLevelStatus Status => SystemManager.ActivityLogicSystem.GetLevelStatus(LevelID);

    protected override void Enter()
    {
        if (GameMgr.lifeMgr.CurrentLives < 1)
        {
            UIManager.OpenUIAsync("GetLifePopup.prefab");
            return;
        }
        // Set before entering, because GameCompletedPopup later takes the id prefix and the next
        // level from this mode.
        SystemManager.ActivityLogicSystem.CurLevelModeType = m_curMode;
        Play().Forget();
    }

    private async Task Play()
    {
        // False means that the level could not be loaded and the curtain has not fallen, so the
        // message opens over the current screen.
        if (!await GameMgr.EnterActivityGame(LevelID))
            UIManager.OpenUIAsync("CommonFailedDialog.prefab", null, GameMode.LogicActivity);
    }
}
