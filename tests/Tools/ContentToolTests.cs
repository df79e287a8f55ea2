/*
 * Runs the built level tool as a process of its own and judges it by exit code, output and error
 * text. One test makes the pack again and compares it with the built one, one spoils a copy and
 * expects the checker to report each fault, and one reads levels back as text and as JSON. Run
 * starts the tool and gathers both streams; whatever a test makes goes to its own scratch pack.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Json.Nodes;

namespace Tovel.Tests;

/// <summary>Runs the level tool as a person would.</summary>
public sealed class ContentToolTests : IDisposable
{
    static readonly string BuiltPack = Path.Combine(Assets.MadeFolder, "levels.pack");

    /// <summary>
    /// xUnit creates the class anew for each test, so each has its own file, which Dispose deletes.
    /// </summary>
    readonly string scratchPack = Path.GetTempFileName();

    public void Dispose() => File.Delete(scratchPack);

    [Fact]
    public void The_levels_come_out_the_same_each_time_and_keep_every_rule()
    {
        Assert.Equal(0, Run("make", scratchPack).Code);
        // The comparison is byte for byte, so the order of the files in the pack counts as well.
        Assert.True(File.ReadAllBytes(BuiltPack).AsSpan().SequenceEqual(File.ReadAllBytes(scratchPack)));

        var (code, output, faults) = Run("check");
        Assert.True(code == 0, faults);
        Assert.Contains("All 13,165 levels keep every rule.", output);
    }

    [Fact]
    public void The_checker_finds_spoilt_levels()
    {
        var pack = new Pack(BuiltPack);
        var files = pack.Names.ToDictionary(name => name, name => pack.Read(name)!);
        List<string> expected = [];
        // Shared by the calls of Spoil: each goes on from the level after the last one spoilt, so
        // no level carries two faults.
        int level = 1000;

        // Looks for the next level of the given mode, changes its questions in place and puts the
        // file back. The fault is a regular expression that must match on the same line as the
        // level's number.
        void Spoil(int mode, string fault, Action<JsonArray> change)
        {
            JsonNode file;
            do file = JsonNode.Parse(files[$"A/MainLevel_{++level}.txt"])!;
            while ((int)file["Mode"]! != mode);
            change(file["Questions"]!.AsArray());
            files[$"A/MainLevel_{level}.txt"] = Encoding.UTF8.GetBytes(file.ToJsonString());
            expected.Add($"Level {level}: .*{fault}");
        }

        Spoil(1, "stands twice", rows => rows[1]!["answer"] = (string)rows[0]!["answer"]!);
        Spoil(1, "gives away", rows => rows[1]!["question"] = $"Not {rows[2]!["answer"]}");
        // The plural must count as the same word, as both clues are reported under "zebra".
        Spoil(1, "clues say \"zebra\"", rows => (rows[1]!["question"], rows[2]!["question"]) = ("Zebra", "Zebras"));
        Spoil(1, "of one root", rows => (rows[1]!["answer"], rows[2]!["answer"]) = ("SNOWMAN", "MAN"));
        Spoil(1, "no maxHt", rows => rows[0]!.AsObject().Remove("maxHt"));
        Spoil(2, "does not run down", rows => rows[^1]!["VPos"]![0] = 2);
        Spoil(3, "not linked", rows => rows[^1]!["LinkIDs"]![0] = 99);
        Spoil(5, "is no step", rows =>
            (rows[0]!["answer"], rows[1]!["question"], rows[1]!["LinkIDs"]) = ("ZZZ", "[Anagram] Else", new JsonArray()));
        Spoil(7, "not of one topic", rows => rows[0]!["question"] = "Something else");
        // Level 900 comes before all the spoilt ones, so its answer returns in a later level, too
        // soon after its first use.
        string usedBefore = (string)JsonNode.Parse(files["A/MainLevel_900.txt"])!["Questions"]![0]!["answer"]!;
        Spoil(1, "is back after", rows => rows[0]!["answer"] = usedBefore);
        // Cuts off as many bytes as the last row has; the text itself isn't compared, so it must
        // be kept in step with the table's end.
        files["SubwordRewardTable_Table.csv"] = files["SubwordRewardTable_Table.csv"][..^"2633,13165,2104,1,1\n".Length];
        expected.Add("chests don't stand at the ends");
        Pack.Write(scratchPack, [.. files.Select(file => (file.Key, file.Value))]);

        var (code, _, faults) = Run("check", scratchPack);
        Assert.Equal(1, code);
        Assert.All(expected, fault => Assert.Matches(fault, faults));
    }

    [Fact]
    public void Levels_are_shown_as_text_or_as_their_files()
    {
        Assert.Matches("^Level 1, Plain\n +1 CAT +It says meow", Run("level", "1").Output);
        string[] lines = Run("show", "13164-13165", "--json").Output.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // Each level comes as one line of JSON, and its ID is 100000 plus its number.
        Assert.Equal([113164, 113165], lines.Select(line => Json.Read<ClassicUpgradeLevel>(line)!.ID));
        Assert.Equal(1, Run("show", "13166").Code);
    }

    static (int Code, string Output, string Errors) Run(params string[] arguments)
    {
        var own = new DirectoryInfo(AppContext.BaseDirectory);
        // The tool is looked for beside the tests' output, in Content and a folder named like the
        // tests' own, so both must be built in the same configuration.
        string tool = Path.Combine(own.Parent!.Parent!.FullName, "Content", own.Name, "Tovel.Content.dll");
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [tool, .. arguments]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // Errors are read alongside the output. Read one after the other, a full error pipe could
        // stop the tool while this side still waits for its output to end.
        var errors = process.StandardError.ReadToEndAsync();
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output, errors.Result);
    }
}
