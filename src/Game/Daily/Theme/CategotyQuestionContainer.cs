namespace Tovel.Game;

/// <summary>One sheet of the daily word library: twenty clues of a category, or fewer on its last sheet.</summary>
public sealed class CategotyQuestionContainer
{
    private static readonly Lazy<ILookup<int, DailyQuestionEntity>> Bank = new(() =>
        Enumerable.Range(0, ClueBank.FileCount).SelectMany(ClueBank.Read).ToLookup(clue => clue.CategoryID));

    /// <summary>Counted from 1.</summary>
    public int Index;

    public int CategoryID;
    public List<DailyQuestionEntity> Questions = [];

    public static string NameOf(int categoryId, int index) => $"Category_{categoryId}_{index}.asset";

    /// <summary>Cuts the sheet of that name from the clue bank; null past the category's last clue.</summary>
    public static CategotyQuestionContainer? Load(string name)
    {
        if (name.Split('_', '.') is not ["Category", var category, var number, _]
            || !int.TryParse(category, out int categoryId) || !int.TryParse(number, out int index) || index < 1)
        {
            return null;
        }
        var clues = Bank.Value[categoryId].Chunk(WorLibrarySystem.OneFileEntityCount).ElementAtOrDefault(index - 1);
        return clues == null ? null : new() { Index = index, CategoryID = categoryId, Questions = [.. clues] };
    }
}
