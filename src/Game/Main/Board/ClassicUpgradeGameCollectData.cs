namespace Tovel.Game;

/// <summary>Reports the start, win and leaving of a main level, and measures the player's pace.</summary>
public sealed class ClassicUpgradeGameCollectData : GameCollectData
{
    public UpgradeLevelMode levelMode;

    /// <summary>The level's number; at the win the player's own has moved on already.</summary>
    public int levelSeq;

    public override void Init(BaseGameManager gameManager)
    {
        GameManager = gameManager;
        startTime = Clock.Now;
        WrongTimesForTip = 0;
        Log.Guard(() => SendWarehouseRow(Started, 0, 0, gameManager.GetLevelVersion(), kValue: 0));
    }

    public override void ReportWin(TimeSpan gameSpendTime)
    {
        AOEReport.LevelPass(levelID);
        float ratio = RecordLevelTimeRatio(gameSpendTime);
        SendWarehouseRow(Won, (int)gameSpendTime.TotalSeconds, Trophies(levelSeq), GameManager.GetLevelVersion(), kValue: ratio);
    }

    public override void ReportOutLevel()
    {
        endTime = Clock.Now;
        SendWarehouseRow(Left, (int)TimeSpent.TotalSeconds, 0, -1, kValue: 0);
    }

    /// <summary>The time taken as a share of the expected one; 0 where the level expects none.</summary>
    public float RecordLevelTimeRatio(TimeSpan gameSpendTime)
    {
        if ((GameManager as ClassicUpgradeGameManager)?.GetLevelTime() is not (> 0 and var expected))
            return 0;
        float ratio = (float)gameSpendTime.TotalSeconds / expected;
        LevelOptConfig.RecordLevelTimeRatio(ratio);
        return ratio;
    }
}
