/*
 * Runs one command per call and returns its exit code: 0 for success, 1 for a failure. Main
 * matches the arguments to a method, which reads the assets or a built pack from the paths that
 * Built finds in the assembly. Publishing writes lists, making turns sources into packs, and
 * checking and showing read them back, so a fresh list reaches the levels shown only after a
 * build. Checks end in Judge, single texts in Show, and errors in Fail.
 */
using System.Diagnostics;
using System.Reflection;
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Makes, checks and shows the levels of the main line, the crosswords and the other puzzles.</summary>
static class Program
{
    const string Usage = """
        make [PACK]                     builds all levels as the list assets/words/levels.tsv says
        publish [LIST]                  makes that list anew: every level after those written by hand changes
        check [PACK]                    proves the rules on the levels as made, on income and on prices, and prints their figures
        show N[-M] [--json]             prints levels as a player reads them, or as their files ("level" does the same)

        make crosswords [PACK]          builds the crosswords as the lists in assets/words/crosswords say
        publish crosswords              adds those that the lists lack; the others stay
        check crosswords [PACK]         proves their rules, and prints their figures
        show 2026-12-26 | 3.7 | 330241  prints the crossword of a day, of a volume's level or of an event

        make puzzles [PACK]             builds the logic pages, the tile levels and the quiz shows
        check logic                     proves that each page can be solved and all wordplay is true, and prints their figures
        show logic N                    prints a page clue by clue
        publish tiles                   deals the drawings in assets/words/tiles that have tiles without a picture
        check tiles                     plays each level many times, and prints how often it is won
        check trivia                    looks for questions that stand twice, don't fit or give themselves away
        show trivia 2026-12-29          prints the questions of a show day
        """;

    static int Main(string[] args)
    {
        try
        {
            // Exact words stand before the patterns that take anything, or "make crosswords" would
            // write a pack of that name. When CrossLevel.FileName returns null, "show" falls
            // through to the level ranges further down.
            return args switch
            {
                ["make", "crosswords"] => MakeCrosswords(Built("Crosswords")),
                ["make", "crosswords", var pack] => MakeCrosswords(pack),
                ["publish", "crosswords"] => PublishCrosswords(),
                ["check", "crosswords"] => CheckCrosswords(Built("Crosswords")),
                ["check", "crosswords", var pack] => CheckCrosswords(pack),
                ["show", var name] when CrossLevel.FileName(name) is { } file => ShowCrossword(file),
                ["make", "puzzles"] => MakePuzzles(Built("Puzzles")),
                ["make", "puzzles", var pack] => MakePuzzles(pack),
                ["check", "logic"] => CheckLogic(),
                ["check", "trivia"] => CheckTrivia(),
                ["show", "trivia", var day] =>
                    Show(QuizDay.All(Bank.ReadQuiz(Built("Assets"))).FirstOrDefault(show => show.Name == day)?.ToText(), day),
                ["publish", "tiles"] => PublishTiles(),
                ["check", "tiles"] => CheckTiles(),
                ["show", "logic", var id] => Show(LogicPage.ReadAll(Built("Assets")).Find(page => $"{page.Id}" == id)?.ToText(), id),
                ["make"] => Make(Built("Pack")),
                ["make", var pack] => Make(pack),
                ["publish"] => Publish(null),
                ["publish", var list] => Publish(list),
                ["check"] => Check(Built("Pack")),
                ["check", var pack] => Check(pack),
                ["show" or "level", var range] => Show(range, json: false),
                ["show" or "level", var range, "--json"] => Show(range, json: true),
                ["show" or "level", "--json", var range] => Show(range, json: true),
                _ => Fail(Usage),
            };
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            // Bad data and failed file access end in a message and code 1; other exceptions leave
            // Main with their trace.
            return Fail(e.Message);
        }
    }

    static int Make(string pack)
    {
        var watch = Stopwatch.StartNew();
        var bank = new Bank(Built("Assets"));
        var levels = new LevelBuilder(bank).Build(bank.ReadLevels());
        // The pack gets the files that Journey makes from the levels together, then one file per
        // level.
        Pack.Write(pack, [.. Journey.Files(bank.Worlds, levels), .. levels.Select(level => (Level.FileName(level.Number), level.ToBytes()))]);
        Console.WriteLine($"Built {levels.Count:N0} levels in {watch.Elapsed.TotalSeconds:F1} s.");
        return 0;
    }

    static int Publish(string? list)
    {
        var bank = new Bank(Built("Assets"));
        // The list is complete before the file is opened, so a bank that runs out of answers
        // leaves the old list untouched. Without a path, the bank's own list is overwritten.
        var lines = new LevelMaker(bank).Make();
        File.WriteAllLines(list ?? bank.LevelList, lines.Select(line => line.ToString()));
        Console.WriteLine($"Listed {lines.Count:N0} levels. The next build makes them.");
        return 0;
    }

    static int MakeCrosswords(string pack)
    {
        var files = new CrossBuilder(new(Built("Assets"))).Files();
        Pack.Write(pack, files);
        Console.WriteLine($"Built {files.Count:N0} crosswords.");
        return 0;
    }

    static int PublishCrosswords()
    {
        var bank = new Bank(Built("Assets"));
        // The shelves share one bank and are published in the order of CrossShelf.All, each with
        // its own clock and its own line of output.
        foreach (var shelf in CrossShelf.All)
        {
            var watch = Stopwatch.StartNew();
            Console.WriteLine($"{shelf.Name}: {shelf.Publish(bank)} new ones in {watch.Elapsed.TotalSeconds:F0} s.");
        }
        return 0;
    }

    static int Check(string packFile)
    {
        var bank = new Bank(Built("Assets"));
        var pack = new Pack(packFile);
        var levels = Level.ReadAll(pack);
        // Faults are collected before the figures but printed after them by Judge, so the figures
        // appear even when a rule is broken. Income and price faults join the same list, and one
        // run reports them together.
        var faults = Checker.Faults(bank, pack, levels);
        Figures.Print(bank, levels);
        var tables = new Tables(Built("Assets"));
        faults.AddRange([.. IncomeRules.Faults(tables, pack, levels), .. PriceRules.Faults(tables)]);
        return Judge(faults, $"All {levels.Count:N0} levels keep every rule.");
    }

    static int CheckCrosswords(string packFile)
    {
        var bank = new Bank(Built("Assets"));
        var pack = new Pack(packFile);
        // The rules run on the crosswords in the pack, so changed lists count only after they are
        // built.
        var faults = new CrosswordRules(bank).Faults(pack);
        new CrosswordFigures(bank, pack).Print();
        return Judge(faults, $"All {pack.Names.Count():N0} crosswords keep every rule.");
    }

    static int ShowCrossword(string file)
    {
        // A file that the pack lacks reads as null, which Show turns into an error with the file's
        // name.
        return Show(new Pack(Built("Crosswords")).Read(file) is { } bytes ? CrossLevel.Read(bytes).ToText() : null, file);
    }

    static int MakePuzzles(string pack)
    {
        var watch = Stopwatch.StartNew();
        var pages = LogicPage.ReadAll(Built("Assets"));
        var tiles = TileLevel.ReadAll(Built("Assets"));
        var quiz = Bank.ReadQuiz(Built("Assets"));
        // One call writes the whole pack. The quiz goes in twice, as the files of QuizNight and as
        // those of QuizDay.
        Pack.Write(pack,
        [
            .. pages.Select(page => (page.FileName, page.ToBytes())),
            .. tiles.Select(level => (level.FileName, level.ToBytes())),
            .. QuizNight.Files(quiz),
            .. QuizDay.All(quiz).Select(day => (day.FileName, day.ToBytes())),
        ]);
        Console.WriteLine($"Built {pages.Count} logic pages, {tiles.Count} tile levels and {quiz.Count:N0} quiz questions " +
            $"in {watch.Elapsed.TotalSeconds:F1} s.");
        return 0;
    }

    static int CheckLogic()
    {
        // Reads the assets and not the puzzle pack, so edited pages can be checked without making
        // the pack first.
        var pages = LogicPage.ReadAll(Built("Assets"));
        LogicFigures.Print(pages);
        return Judge(new LogicRules(Built("Assets")).Faults(pages), $"All {pages.Count} logic pages keep every rule.");
    }

    static int CheckTrivia()
    {
        var quiz = Bank.ReadQuiz(Built("Assets"));
        QuizRules.PrintFigures(quiz);
        return Judge(new QuizRules(Built("Assets")).Faults(quiz), $"All {quiz.Count:N0} quiz questions keep every rule.");
    }

    static int PublishTiles()
    {
        // Prints a line for each level that Publish hands back; with none it prints nothing and
        // still returns 0.
        foreach (var level in TileDealer.Publish(Built("Assets"))) Console.WriteLine($"{level.Line.Name} {level}");
        return 0;
    }

    static int CheckTiles()
    {
        var levels = TileLevel.ReadAll(Built("Assets"));
        // The games are measured once, and both the printed figures and the rules use them, so the
        // two speak of the same results.
        var games = TileCurve.Measure(levels);
        TileCurve.Print(games);
        return Judge(TileRules.Faults(levels, games), $"All {levels.Count} tile levels can be won without a prop, and keep every rule.");
    }

    static int Judge(IEnumerable<string> found, string praise)
    {
        // Copied first, so that a lazy sequence runs its checks only once. With 250 faults, 100
        // are printed, then the total, and the code is 1; the praise needs none at all.
        string[] faults = [.. found];
        foreach (string fault in faults.Take(100)) Console.Error.WriteLine(fault);
        if (faults.Length > 0) return Fail($"{faults.Length:N0} faults.");
        Console.WriteLine(praise);
        return 0;
    }

    static int Show(string? text, string name)
    {
        // Callers pass null for what they couldn't find, and the name serves only this message.
        if (text == null) return Fail($"There is no {name}.");
        Console.WriteLine(text);
        return 0;
    }

    static int Show(string range, bool json)
    {
        // "12-15" gives two ends, and "12" one that serves as both. "15-12", "-5" and "1-2-3"
        // bring up the usage, the last because its second part, "2-3", is no number.
        string[] ends = range.Split('-', 2);
        if (!int.TryParse(ends[0], out int first) || !int.TryParse(ends[^1], out int last) || last < first) return Fail(Usage);
        var pack = new Pack(Built("Pack"));
        var hard = Journey.HardLevels(pack);
        for (int number = first; number <= last; number++)
        {
            // Levels are printed as they are read, so a range that runs past the last one shows
            // those before it and then fails. The level is read for JSON too, which shows that it
            // exists before its text is fetched.
            if (Level.Read(pack, number, hard) is not { } level) return Fail($"There is no level {number}.");
            Console.WriteLine(json ? Journey.Text(pack, Level.FileName(number)) : level.ToText());
        }
        return 0;
    }

    /// <summary>
    /// The paths are stored in the assembly as metadata, under keys such as Assets and Pack. For an
    /// unknown key, First throws InvalidOperationException, which Main doesn't catch.
    /// </summary>
    static string Built(string key) =>
        typeof(Program).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(entry => entry.Key == key).Value!;

    /// <summary>
    /// Returns the exit code, so that a caller can report and leave in one statement. Messages go
    /// to the error stream and stay out of redirected output.
    /// </summary>
    static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return 1;
    }
}
