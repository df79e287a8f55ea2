using System.Diagnostics;

namespace Tovel.Drive;

/// <summary>One life of the game in a process of its own, which answers each line with one line.</summary>
sealed class GameProcess : IDisposable
{
    readonly Process process;

    public GameProcess(DriveOptions options)
    {
        var start = Again.StartInfo(typeof(GameProcess).Assembly, "--inside", Json.Write(options));
        start.RedirectStandardInput = start.RedirectStandardOutput = true;
        process = Process.Start(start)!;
    }

    public string Ask(string line)
    {
        try
        {
            process.StandardInput.WriteLine(line);
        }
        catch (IOException)
        {
            // It has ended; its last words may still be there to read.
        }
        return process.StandardOutput.ReadLine() ?? "error: The game's process has ended.";
    }

    public void Dispose()
    {
        Ask("quit");
        process.WaitForExit();
    }

    /// <summary>The inner side: runs the game and answers until it is told to end.</summary>
    public static int Serve(DriveOptions options)
    {
        var answers = Console.Out;
        Console.SetOut(Console.Error);
        Log.Written += entry =>
        {
            if (options.Verbose || entry.Level >= LogLevel.Error) Console.Error.WriteLine(entry);
        };
        Driver? game = null;
        while (Console.ReadLine() is { } line)
        {
            try
            {
                game ??= Open(options);
                if (line is "quit" or "restart" or "kill") return End(game, line == "kill", answers);

                // The store, the services and the clock can be prepared before the game begins.
                if (line.Split(' ')[0] is not ("get" or "set" or "service" or "clock" or "size")) game.Start();
                answers.WriteLine($"ok {game.Do(line)}".TrimEnd());
            }
            catch (Exception e)
            {
                answers.WriteLine($"error: {(e is DriveException or IOException ? e.Message : e.ToString())}".ReplaceLineEndings(" "));
                if (game is null) return 1;
            }
        }
        game?.Quit();
        return 0;
    }

    static Driver Open(DriveOptions options)
    {
        var launch = new LaunchOptions { StoreFolder = options.Store!, Development = options.Develop, Seed = options.Seed };
        var game = new Driver(launch, options.Date is null ? null : Driver.DateOf(options.Date));
        Driver.Resize(options.Size, options.Scale);
        return game;
    }

    static int End(Driver game, bool hard, TextWriter answers)
    {
        if (!hard) game.Quit();
        var errors = game.Errors();
        answers.WriteLine(errors is [var first, ..] ? $"error: The game logged {errors.Count} errors; the first: {first.Split('\n')[0]}" : "ok");
        if (hard) game.Kill();
        return 0;
    }
}
