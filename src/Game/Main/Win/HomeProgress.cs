namespace Tovel.Game;

/// <summary>The way to the next chest: one stop for each level of the chapter.</summary>
public sealed class HomeProgress : Component
{
    private const int originalQuantity = 2;

    /// <summary>Longer numbers can't be read on a stop; later chapters count their stops from 1.</summary>
    private const int LevelsThatFit = 1000;

    public Node layout = null!;
    public ProgressBase firstProgressItem = null!;
    public ProgressBox endProgressItem = null!;
    public ProgressBase progressItem = null!;
    public Node diamondBox = null!;

    private readonly List<ProgressBase> cacheClone = [];

    /// <summary>The stops in the order of their levels.</summary>
    public List<ProgressBase> loadProgressItemLst { get; } = [];

    public void ShowProgress(int completedLevelIndex, bool useAni, int boxType)
    {
        diamondBox.Active = boxType == 1;
        Levels.GetSubWorldBoxProgress(completedLevelIndex, out int current, out int total, useAni);
        RestCacheList();
        CloneTheMinimapNode(total);
        LineUp(completedLevelIndex - current + 1);
        SetProgressItemStatus(current, total, useAni);
    }

    public void SkipTween() => loadProgressItemLst.ForEach(stop => stop.SkipTween());

    private void RestCacheList()
    {
        loadProgressItemLst.Clear();
        ClearCache();
    }

    private void ClearCache()
    {
        cacheClone.ForEach(stop => stop.Node.DestroyNow());
        cacheClone.Clear();
    }

    // Each copy goes behind the stops before it, so that its road starts under them.
    private void CloneTheMinimapNode(int totalProgress)
    {
        for (int i = originalQuantity; i < totalProgress; i++)
        {
            var copy = progressItem.Node.Copy(layout);
            copy.Index = 1;
            cacheClone.Add(copy.Get<ProgressBase>()!);
        }
        loadProgressItemLst.AddRange([firstProgressItem, progressItem, .. cacheClone]);
    }

    // A stop's node spans the road from the stop before it.
    private void LineUp(int firstLevel)
    {
        float count = loadProgressItemLst.Count;
        foreach (var (i, stop) in loadProgressItemLst.Append(endProgressItem).Index())
        {
            stop.Node.AnchorMin = new Vector2(Math.Max(0, i - 1) / count, 0);
            stop.Node.AnchorMax = new Vector2(i / count, 1);
            stop.ShowLevel(firstLevel + count > LevelsThatFit ? i + 1 : firstLevel + i);
        }
    }

    private void SetProgressItemStatus(int curProgress, int totalProgress, bool isWinOptDialog)
    {
        foreach (var (i, stop) in loadProgressItemLst.Index())
        {
            var status = i < curProgress ? ProgressStatus.CompleteStatus
                : i == curProgress ? ProgressStatus.PendingStatus
                : ProgressStatus.NotUnlocked;
            stop.ChangedStatus(status, isWinOptDialog, false);
        }
        var chest = curProgress == totalProgress ? ProgressStatus.CompleteStatus : ProgressStatus.NotUnlocked;
        endProgressItem.ChangedStatus(chest, isWinOptDialog, true);
    }
}
