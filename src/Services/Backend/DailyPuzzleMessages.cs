namespace Tovel.Services;

/// <summary>The puzzles of the day, drawn from the clue bank by the date alone, so that everybody gets the same.</summary>
internal static class DailyPuzzleMessages
{
    private const int Day = 86400;
    private const int CategoriesADay = 2, CluesACategory = 4;

    [Answers(ServerCode.DailyLib)]
    private static DailyWords Theme(Call call)
    {
        int day = Math.Max(0, (int)(LocalBackend.Stamp / Day) + call.As<DailyRequestWord>().daily);
        var dice = new Random(day);
        var categories = Shuffled(ClueBank.Read(day).Where(clue => clue.Answer.Length <= 8), dice)
            .GroupBy(clue => clue.CategoryID)
            .Where(category => category.Count() >= CluesACategory);
        return new() { dailyInit = [.. Shuffled(categories, dice).Take(CategoriesADay).SelectMany(category => category.Take(CluesACategory))] };
    }

    internal static T[] Shuffled<T>(IEnumerable<T> things, Random dice)
    {
        T[] all = [.. things];
        dice.Shuffle(all);
        return all;
    }
}
