namespace Tovel.Game;

/// <summary>Hands out each category's clues four at a time, and begins again when its sheets run out.</summary>
public sealed class WorLibrarySystem : ISystem
{
    public const int OneCategoryLevelCount = 4;
    public const int OneFileEntityCount = 20;

    private readonly WordLibraryDailyData wordLibraryDailyData = new();
    private readonly Dictionary<string, CategotyQuestionContainer?> containerCache = [];
    private Task lastRequest = Task.CompletedTask;

    public override void InitSystem()
    {
        Catalog.AddKind(CategotyQuestionContainer.Load);
        wordLibraryDailyData.Init();
        base.InitSystem();
    }

    /// <summary>Answers null when nothing was asked for, or when a sheet is missing that the network might have brought.</summary>
    public void GetDailyLevel(List<int>? someCategoryIds, Action<List<DailyQuestionEntity>?> acompleteAction)
    {
        if (someCategoryIds is not { Count: > 0 })
            acompleteAction(null);
        else
            lastRequest = Serve(lastRequest, [.. someCategoryIds], acompleteAction);
    }

    // One request after the other, because each moves the positions on.
    private async Task Serve(Task earlier, int[] categories, Action<List<DailyQuestionEntity>?> answer)
    {
        await earlier;
        List<DailyQuestionEntity>? clues = [];
        try
        {
            foreach (int category in categories)
                clues.AddRange(await Take(category));
        }
        catch (IOException failure)
        {
            Log.Info($"The daily word library has no clues: {failure.Message}");
            clues = null;
        }
        Log.Guard(() => answer(clues));
    }

    private async Task<List<DailyQuestionEntity>> Take(int category)
    {
        int begin = wordLibraryDailyData.GetQuestionEntityBeginIndex(category, 0);
        int served = Math.Max(0, wordLibraryDailyData.GetQuestionEntityMaxIndex(category, 0));

        // Clues that were never served come first, also when sheets were added after the category had run out.
        int start = Math.Min(begin, served);
        List<DailyQuestionEntity> clues = [];
        while (clues.Count < OneCategoryLevelCount && await ClueAt(category, start + clues.Count) is { } fresh)
            clues.Add(fresh);
        int known = Math.Max(served, start + clues.Count);
        if (clues.Count == 0)
            start = begin;
        while (clues.Count < Math.Min(OneCategoryLevelCount, known) && await ClueAt(category, (start + clues.Count) % known) is { } again)
            clues.Add(again);

        wordLibraryDailyData.SetQuestionEntityBeginIndex(category, start + OneCategoryLevelCount);
        wordLibraryDailyData.AddQuestionEntityMaxIndexAdAddd(category, known - served, 0);
        return clues;
    }

    private async Task<DailyQuestionEntity?> ClueAt(int category, int index)
    {
        string name = CategotyQuestionContainer.NameOf(category, index / OneFileEntityCount + 1);
        if (!containerCache.TryGetValue(name, out var sheet))
        {
            sheet = await Catalog.LoadAsync<CategotyQuestionContainer>(name);
            containerCache[name] = sheet != null || Web.Reachable ? sheet : throw new IOException($"{name} is not on this device.");
        }
        return sheet?.Questions.ElementAtOrDefault(index % OneFileEntityCount);
    }
}
