using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Tovel.Desktop;

/// <summary>Shows the window as early as can be, then starts the game behind its first picture.</summary>
static class Program
{
    const string Usage = "Tovel [--store FOLDER] [--develop] [--open WINDOW] [--measure [SECONDS]]";

    static int Main(string[] args)
    {
        if (args is ["--make-first-picture"]) return FirstPicture.Make();
        if (args is ["--tables"]) return AssetCheck.Run();

        var options = new LaunchOptions();
        Measuring? measuring = null;
        for (int i = 0; i < args.Length; i++)
        {
            if (args[i] == "--store" && i + 1 < args.Length) options = options with { StoreFolder = args[++i] };
            else if (args[i] == "--open" && i + 1 < args.Length) options = options with { Window = args[++i] };
            else if (args[i] == "--develop") options = options with { Development = true };
            else if (args[i] != "--measure") return Fail(Usage);
            else if (i + 1 < args.Length && int.TryParse(args[i + 1], out int seconds)) (measuring, i) = (new(seconds), i + 1);
            else measuring = new(10);
        }

        // Trying windows out must not touch the player's progress.
        if (options.Window is not null) options = options with { StoreFolder = Path.Combine(options.StoreFolder, "gallery") };

        try
        {
            NativeHeap.Tune();
            Run(options, measuring);
            return 0;
        }
        catch (NoDesktopException e)
        {
            return Fail(e.Message);
        }
        catch (StoreInUseException)
        {
            return Fail("Tovel is already running.");
        }
    }

    static void Run(LaunchOptions options, Measuring? measuring)
    {
        var sinceStart = Stopwatch.StartNew();
        var window = new Window(options.StoreFolder);
        window.Show();
        measuring?.PictureShown();
        Play(window, options, measuring, sinceStart);
    }

    // A method of its own, so that nothing of the game is loaded before the first picture stands.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Play(Window window, LaunchOptions options, Measuring? measuring, Stopwatch sinceStart)
    {
        Game.GameInitLoadBar.SecondsWaited = () => sinceStart.Elapsed.TotalSeconds;
        Log.Least = options.Development ? LogLevel.Info : LogLevel.Warning;
        Log.Written += entry =>
        {
            // However quiet the game asks to be: a grey place-holder must not stay a riddle.
            if (entry.Level >= Log.Least || entry.Level >= LogLevel.Error) Console.Error.WriteLine(entry);
        };
        var warm = Task.Run(Painter.Warm);
        Device.Host = new DesktopHost();
        LocalNotifications.Show = Notifier.Find();
        Launcher.Start(options);
        warm.Wait();
        window.Resized();
        window.SetIcon();
        Speaker.Open();

        new GameLoop(window, measuring).Run();
        window.Close();
        Launcher.Quit();
    }

    static int Fail(string sentence)
    {
        Console.Error.WriteLine(sentence);
        return 1;
    }
}

/// <summary>There is nothing to open a window on; the message says in one sentence what is missing.</summary>
sealed class NoDesktopException(string sentence) : Exception(sentence);
