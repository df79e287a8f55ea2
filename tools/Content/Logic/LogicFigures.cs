namespace Tovel.Content;

/// <summary>Prints what a person can judge: how long each page is, and how often there is more than one way to go on.</summary>
static class LogicFigures
{
    const int OftenUsed = 3;

    public static void Print(List<LogicPage> pages)
    {
        Console.WriteLine("level     squares  open at a time  letters  plays with letters");
        foreach (var page in pages)
        {
            int plays = page.Cells.Sum(cell => cell.Plays.Count(play => play.Kind != "only"));
            Console.WriteLine($"{page.Id,-9} {page.Cells.Count,7} {LogicRules.Choices(page).DefaultIfEmpty().Average(),15:F1} " +
                $"{page.Cells.Average(cell => cell.Answer.Length),8:F1} {plays,6}  {page.Name}");
        }
        var answers = pages.SelectMany(page => page.Cells).CountBy(cell => cell.Answer).ToList();
        string often = string.Join(", ", answers.Where(entry => entry.Value > OftenUsed).Select(entry => $"{entry.Key} {entry.Value}"));
        Console.WriteLine($"{answers.Sum(entry => entry.Value)} answers, {answers.Count} different; " +
            $"more than {OftenUsed} times: {(often == "" ? "none" : often)}\n");
    }
}
