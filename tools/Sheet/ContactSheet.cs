using System.Diagnostics;

namespace Tovel.Sheet;

/// <summary>What one process is to play. Without a folder it takes no pictures, and only inspects.</summary>
sealed record Order(string Tour, string? Folder, string[] Windows);

/// <summary>What was seen: the templates of the windows that are in a picture, and all that is wrong.</summary>
public sealed record Findings(int Pictures, List<string> Windows, List<string> Faults);

/// <summary>Sends the game on its tours, each in a process of its own, and pastes their pictures on sheets.</summary>
public static class ContactSheet
{
    internal const string Rest = "rest", Worlds = "worlds", Motions = "motions";

    internal static readonly Dictionary<string, Action<Visit>> Tours = new()
    {
        ["journey"] = JourneyTour.Play,
        ["home"] = HomeTour.Play,
        ["boards"] = BoardTour.Play,
        ["crosswords"] = CrosswordTour.Play,
        ["other-boards"] = OtherBoardTour.Play,
        ["shelf"] = ShelfTour.Play,
        ["one-word"] = OneWordTour.Play,
        ["month"] = MonthTour.Play,
        ["topics"] = TopicTour.Play,
        ["logic"] = LogicTour.Play,
        ["quiz"] = QuizTour.Play,
        ["night"] = NightTour.Play,
        ["cards"] = CardTour.Play,
        ["rewards"] = RewardTour.Play,
        ["tiles"] = TileTour.Play,
        ["season"] = SeasonTour.Play,
        ["party"] = PartyTour.Play,
        ["ads"] = AdTour.Play,
        [Worlds] = WorldTour.Play,
        [Motions] = MotionTour.Play,
        [Rest] = RestTour.Play,
    };

    public static IEnumerable<string> TourNames => Tours.Keys;

    /// <summary>The last tour opens the windows that no other has met.</summary>
    public static Findings Make(string? folder, string[]? tours = null)
    {
        tours ??= [.. TourNames];
        if (folder is not null && Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        var found = tours.Except([Rest]).Select(tour => Task.Run(() => Send(new(tour, folder, [])))).ToList().ConvertAll(run => run.Result);
        if (tours.Contains(Rest)) found.Add(Send(new(Rest, folder, [.. found.SelectMany(one => one.Windows)])));
        if (folder is not null) Paste.All(folder);
        return new(found.Sum(one => one.Pictures), [.. found.SelectMany(one => one.Windows).Distinct()], [.. found.SelectMany(one => one.Faults)]);
    }

    static Findings Send(Order order)
    {
        var start = Again.StartInfo(typeof(ContactSheet).Assembly, "--inside", Json.Write(order));
        start.RedirectStandardOutput = true;
        using var process = Process.Start(start)!;
        return Json.TryRead<Findings>(process.StandardOutput.ReadToEnd(), out var found) ? found : new(0, [], [$"{order.Tour}: The game crashed."]);
    }
}
