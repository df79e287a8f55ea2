/*
 * Reads a score and, by command, packs its sounds into a folder, checks them against limits, or
 * writes them as WAV files. The three commands share RenderEach, which renders sounds in parallel
 * and hands each result to the command's own callback. Make skips sounds whose fingerprint stands
 * in the list from the last finished run. Broken rules, wrong arguments and the errors that Main
 * catches end in Fail, which gives exit code 1; success gives 0.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Tovel.Sounds;

/// <summary>Renders the game's sounds from the score. The same score always gives the same bytes.</summary>
static class Program
{
    const string Usage = """
        make SCORE FOLDER           renders what has changed, in the game's packed form
        check SCORE                 measures every sound, and fails when one breaks a rule of the score's last chapter
        waves SCORE FOLDER [TEXT]   writes WAV files to listen to: all, or those whose name holds TEXT
        """;

    static int Main(string[] args)
    {
        try
        {
            return args switch
            {
                ["make", var score, var folder] => Make(Score.Read(score), folder),
                ["check", var score] => Check(Score.Read(score)),
                ["waves", var score, var folder, .. var only] => Waves(Score.Read(score), folder, only.FirstOrDefault("")),
                _ => Fail(Usage),
            };
        }
        catch (Exception e) when (e.GetBaseException() is FormatException or IOException)
        {
            return Fail("error: " + e.Message);
        }
    }

    static int Fail(string text)
    {
        Console.Error.WriteLine(text);
        return 1;
    }

    /// <summary>The list beside the folder holds a fingerprint of what each sound was made from.</summary>
    static int Make(Score score, string folder)
    {
        // Full paths are needed further down, where files on disk are compared with the wanted
        // ones as strings. Without its last separator, "out/snd/" puts the list at "out/snd.made",
        // outside the folder that gets swept.
        folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        var list = folder + ".made";
        HashSet<string> made = File.Exists(list) ? [.. File.ReadAllLines(list)] : [];
        string PathOf(string name) => Path.GetFullPath(Path.Combine(folder, name));
        // Covers the tool's build, the shared rows, the names and the sound's own lines, so a new
        // build or one edited chord renders every sound again.
        string Fingerprint(Sound sound) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(
            $"{typeof(Program).Module.ModuleVersionId}{score.SharedSource}{string.Join(',', sound.Names)}{sound.Source}")));

        Directory.CreateDirectory(folder);
        // Gone until the end, so a run that breaks off leaves no list and the next one renders
        // everything.
        File.Delete(list);
        var changed = score.Sounds.Where(sound => !made.Contains(Fingerprint(sound)) || !sound.Names.All(name => File.Exists(PathOf(name))));
        RenderEach(score, changed, (sound, wave) =>
        {
            var packed = SoundClip.Pack(Wave.Samples(wave));
            foreach (var path in sound.Names.Select(PathOf))
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllBytes(path, packed);
            }
        });
        var wanted = score.Sounds.SelectMany(sound => sound.Names).Select(PathOf);
        // Deletes whatever the score doesn't name, subfolders included, so the folder must hold
        // nothing but output.
        foreach (var left in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Except(wanted)) File.Delete(left);
        File.WriteAllLines(list, score.Sounds.Select(Fingerprint));
        return 0;
    }

    static int Check(Score score)
    {
        var rendered = new ConcurrentDictionary<string, float[][]>();
        var reports = new ConcurrentDictionary<string, Report>();
        RenderEach(score, score.Sounds, (sound, wave) =>
        {
            // Reports go by the first name, so that a sound is counted once; waves go by every
            // name, since a moment may use any of them.
            reports[sound.Names[0]] = sound.Measure(wave);
            foreach (var name in sound.Names) rendered[name] = wave;
        });

        Console.WriteLine("length   peak   loud centre   >4k fallen  sound");
        foreach (var (name, report) in reports.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            Console.WriteLine($"{report}  {name}  {string.Join(", ", report.Faults)}");
        var faults = reports.Values.Sum(report => report.Faults.Count);
        foreach (var moment in score.Moments)
        {
            var peak = Wave.Db(moment.Peak(rendered));
            if (peak > -1) faults++;
            Console.WriteLine($"{peak,6:0.0} dB  {moment.Name}  {(peak > -1 ? "too loud together" : "")}");
        }
        return faults == 0 ? 0 : Fail($"{faults} rules are broken.");
    }

    static int Waves(Score score, string folder, string only)
    {
        Directory.CreateDirectory(folder);
        // TEXT may match any of a sound's names, but the file is called after the first.
        RenderEach(score, score.Sounds.Where(sound => sound.Names.Any(name => name.Contains(only))), (sound, wave) =>
            Wave.Write(Path.Combine(folder, Path.GetFileNameWithoutExtension(sound.Names[0]) + ".wav"), wave));
        return 0;
    }

    // The music takes longest and stands last in the score, so the work goes from the end, one sound at a time.
    static void RenderEach(Score score, IEnumerable<Sound> sounds, Action<Sound, float[][]> use) =>
        Parallel.ForEach(Partitioner.Create(sounds.Reverse(), EnumerablePartitionerOptions.NoBuffering), sound =>
        {
            try
            {
                // Runs on several threads at once, so a callback should write only to concurrent
                // collections or to files of its own sound.
                use(sound, sound.Render(score));
            }
            catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException)
            {
                // Adds the sound's name and turns errors that a bad score causes into the type
                // that Main reports.
                throw new FormatException($"{sound.Names[0]}: {e.Message}");
            }
        });
}
