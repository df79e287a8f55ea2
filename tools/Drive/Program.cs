/*
 * Plays a script from a file or the console against a game in a child process, which is this same
 * program started with --inside. Main settles the options and the store folder, a temporary one if
 * none is named; Play sends the child each command, prints the answer and stops at the first error
 * not marked "try".
 */
namespace Tovel.Drive;

/// <summary>Reads a script and hands its lines to a second process that holds the game, so that a restart is a real one.</summary>
static class Program
{
    const string Usage = "Drive [--store FOLDER] [--size 1080x1920] [--scale 2] [--seed N] [--date 2026-03-11T10:00|now] [--develop] [--verbose] [SCRIPT]";

    static int Main(string[] args)
    {
        if (args is ["--tables"]) return AssetCheck.Run();
        if (DriveOptions.Read(args) is not { } options || options.Script is { } missing && !File.Exists(missing))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        if (options.Inside) return GameProcess.Serve(options);

        var scratch = options.Store is null ? Directory.CreateTempSubdirectory("tovel-drive-") : null;
        try
        {
            using var script = options.Script is null ? Console.In : File.OpenText(options.Script);
            return Play(script, options with { Store = options.Store ?? scratch!.FullName });
        }
        finally
        {
            // Play has waited for the child to exit by now, so the child no longer uses the
            // folder.
            scratch?.Delete(recursive: true);
        }
    }

    static int Play(TextReader script, DriveOptions options)
    {
        var game = new GameProcess(options);
        try
        {
            // Blank lines and remarks are counted too, so that the number in an error message is
            // the line's place in the script.
            for (int number = 1; script.ReadLine()?.Trim() is { } line; number++)
            {
                if (line is "" or ['#', ..]) continue;
                bool trying = line.StartsWith("try ");
                string command = trying ? line[4..].Trim() : line;
                string answer = game.Ask(command);
                Console.WriteLine(answer);
                if (answer.StartsWith("error") && !trying)
                {
                    Console.Error.WriteLine($"{options.Script ?? "input"}:{number}: {line}");
                    return 1;
                }
                if (command == "quit") return 0;
                // The next process must open at this size. Scale goes back to 1 because the
                // command's size is final: after --scale 2, "size 720x1280" would otherwise come
                // back as 1440x2560.
                if (command.StartsWith("size ") && answer == "ok") options = options with { Size = command[5..].Trim(), Scale = 1 };
                if (command is not ("restart" or "kill")) continue;
                game.Dispose();
                // Without a date the clock goes on from the one kept in the store, instead of
                // jumping back to --date.
                game = new GameProcess(options with { Date = null });
            }
            // Quitting answers with an error if the game logged any that no "log" command has
            // taken, and that fails the run.
            string last = game.Ask("quit");
            if (last == "ok") return 0;
            Console.WriteLine(last);
            return 1;
        }
        finally
        {
            game.Dispose();
        }
    }
}
