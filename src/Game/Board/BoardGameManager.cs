namespace Tovel.Game;

/// <summary>Runs a level whose progress is kept on the device, from the first letter to the win.</summary>
public abstract class BoardGameManager<TProgress> : BaseGameManager where TProgress : BoardProgressData, new()
{
    /// <summary>None once the level has been won.</summary>
    public TProgress? ProgressData { get; private set; }

    public override BaseGameProgressData? BaseProgressData => ProgressData;

    /// <summary>Where the device keeps the progress.</summary>
    protected abstract string ProgressKey { get; }

    public override bool IsStartPlay() => ProgressData is { IsNewRecord: true };

    public override void SetPlayStarted()
    {
        if (ProgressData is not { IsNewRecord: true })
            return;
        ProgressData.IsNewRecord = false;
        SaveLocal();
    }

    public override int BeeUsedCount() => ProgressData?.BeeUsedCount ?? 0;

    public override void BeeUsed(int count)
    {
        ProgressData?.BeeUsedCount += count;
        base.BeeUsed(count);
    }

    public override void SaveLocal()
    {
        if (ProgressData != null)
            Record.SetObject(ProgressKey, ProgressData);
    }

    public override void ClearLevelProgress()
    {
        Record.DeleteKey(ProgressKey);
        ProgressData = null;
    }

    /// <summary>Takes up what is kept of this level, and tells whether there was any; that of another one makes way.</summary>
    protected bool TakeUpProgress(int levelID)
    {
        bool kept = TakeUpProgress(saved => saved.LevelID <= 0 || saved.LevelID == levelID);
        ProgressData!.LevelID = levelID;
        return kept;
    }

    protected bool TakeUpProgress(Predicate<TProgress> isOfThisLevel)
    {
        var saved = Record.GetObject<TProgress?>(ProgressKey, null);
        bool kept = saved != null && isOfThisLevel(saved);
        ProgressData = kept ? saved! : new();
        return kept;
    }
}
