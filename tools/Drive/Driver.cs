using System.Collections.Concurrent;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Tovel.Drive;

/// <summary>What a script or a test asked for and the game did not allow.</summary>
public sealed class DriveException(string message) : Exception(message);

/// <summary>Plays the game without a window, on a clock that runs as fast as the machine. There can be one in a process.</summary>
public sealed partial class Driver
{
    public const float FrameSeconds = 1 / 60f;

    /// <summary>A Wednesday morning, where a new store begins unless it is told otherwise.</summary>
    public static readonly DateTime FirstDate = new(2026, 3, 11, 10, 0, 0, DateTimeKind.Utc);

    readonly ConcurrentQueue<LogEntry> errors = new();
    readonly List<Report> reports = [];
    readonly List<string> heard = [];
    (string Folder, int Every)? film;
    int filmed;
    bool closed;

    /// <summary>Opens the engine; the game begins with <see cref="Start"/>. Without a date, the clock goes on where the store's last run ended.</summary>
    public Driver(LaunchOptions options, DateTime? date = null)
    {
        NativeHeap.Tune();
        Log.Written += entry =>
        {
            if (entry.Level >= LogLevel.Error) errors.Enqueue(entry);
        };
        ReportLog.Written += reports.Add;
        Audio.Started += voice => heard.Add(voice.Name);
        Launcher.OpenEngine(options);
        Screen.Resize(Screen.Width, Screen.Height);
        Clock.SetDate(date ?? (File.Exists(DateFile) ? DateTime.Parse(File.ReadAllText(DateFile), null, DateTimeStyles.RoundtripKind) : FirstDate));
    }

    public bool Started { get; private set; }

    /// <summary>Raised just before <see cref="Kill"/> ends the process.</summary>
    public event Action? Killing;

    static string DateFile => Path.Combine(Store.Folder, "drive-date.txt");

    /// <summary>Begins the game with its loading screen, unless it has begun.</summary>
    public void Start()
    {
        if (Started) return;
        Started = true;
        Launcher.StartGame();
    }

    /// <summary>Starts the game and runs until the loading screen has gone.</summary>
    public void Load()
    {
        Start();
        Until(() => Launcher.Loaded, 60, "the end of loading");
    }

    /// <summary>One frame. The clock stands still while other threads work; a paused app has no frames, only the date moves.</summary>
    public void Step()
    {
        if (closed) throw new DriveException("The game has quit.");
        Work.Finish();
        if (Stage.Paused) Clock.Shift(TimeSpan.FromSeconds(FrameSeconds));
        else Frame();
        if (film is var (folder, every) && filmed++ % every == 0) Shot(Path.Combine(folder, $"{filmed - 1:00000}.png"));
    }

    public void Run(double seconds)
    {
        for (long left = (long)Math.Ceiling(seconds / FrameSeconds - 1e-3); left > 0; left--) Step();
        Work.Finish();
    }

    /// <summary>Runs until the condition holds, and answers the seconds that passed. Fails when the time is up.</summary>
    public double Until(Func<bool> done, double seconds = 10, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(done))] string what = "") =>
        TryUntil(done, seconds) ?? throw Failure($"Waited {seconds} s in vain for {what}.");

    /// <summary>Runs the game until the task is done; a test can't use <c>await</c>, since nobody would move the frames meanwhile.</summary>
    public void Await(Task task, double seconds = 60)
    {
        Until(() => task.IsCompleted, seconds, "a task");
        task.GetAwaiter().GetResult();
    }

    public T Await<T>(Task<T> task, double seconds = 60)
    {
        Await((Task)task, seconds);
        return task.Result;
    }

    /// <summary>From now on writes a picture every so many frames, numbered by the frame; without a folder, stops.</summary>
    public void Film(string? folder, int every = 4) =>
        (film, filmed) = (folder is null ? null : (Directory.CreateDirectory(folder).FullName, Math.Max(1, every)), 0);

    public void Pause()
    {
        Stage.Focus(false);
        Launcher.Pause(true);
    }

    public void Resume()
    {
        Launcher.Pause(false);
        Stage.Focus(true);
        Step();
    }

    /// <summary>Takes the errors that were logged since the last asking.</summary>
    public List<string> Errors()
    {
        List<string> taken = [];
        while (errors.TryDequeue(out var entry)) taken.Add(entry.Exception?.ToString() ?? entry.Text);
        return taken;
    }

    /// <summary>Takes what was reported since the last asking, and answers those whose line holds the text.</summary>
    public List<Report> Reports(string text = "")
    {
        var taken = reports.FindAll(report => report.ToString().Contains(text));
        reports.Clear();
        return taken;
    }

    /// <summary>The names of all that sounds now, or has begun to since the last asking.</summary>
    public List<string> Hear()
    {
        List<string> names = [.. heard.Union(Audio.Sounding.Select(voice => voice.Name))];
        heard.Clear();
        return names;
    }

    /// <summary>Closes the game as its window would.</summary>
    public void Quit()
    {
        if (closed) return;
        closed = true;
        Launcher.Quit();
        KeepDate();
    }

    /// <summary>Ends the process at once: the game is told nothing and saves nothing more.</summary>
    [DoesNotReturn]
    public void Kill()
    {
        KeepDate();
        Killing?.Invoke();
        Process.GetCurrentProcess().Kill();
        System.Threading.Thread.Sleep(System.Threading.Timeout.Infinite);
        throw new UnreachableException();
    }

    double? TryUntil(Func<bool> done, double seconds)
    {
        for (int frames = 0; ; frames++)
        {
            Work.Finish();
            if (done()) return Math.Round(frames * FrameSeconds, 2);
            if (frames * FrameSeconds >= seconds) return null;
            Step();
        }
    }

    DriveException Failure(string text) => new(Started ? $"{text} Seen: {See()}" : text);

    static void KeepDate() => PrivateFiles.Write(DateFile, Clock.UtcNow.ToString("O"));
}
