using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>Facts about the machine and this run, and the few things that the game asks of the desktop.</summary>
public static class Device
{
    /// <summary>Whether the developer's tools are on.</summary>
    public static bool IsDevelopment { get; private set; }

    /// <summary>Every random generator starts from this, so that a run can be played again.</summary>
    public static int Seed { get; private set; }

    /// <summary>32 hex digits that stay the same for one store folder, also when the store is emptied.</summary>
    public static string Id { get; private set; } = "";

    /// <summary>The window puts the real desktop here; without one, clipboard and links stay inside the process.</summary>
    public static DeviceHost Host { get; set; } = new();

    public static string Clipboard
    {
        get => Host.Clipboard;
        set => Host.Clipboard = value;
    }

    /// <summary>Two letters, such as "en".</summary>
    public static string Language => Host.Locale.Split('-')[0];

    /// <summary>Two capital letters, such as "US".</summary>
    public static string Country => Host.Locale.Split('-').ElementAtOrDefault(1) ?? "US";

    public static string Version => typeof(Device).Assembly.GetName().Version!.ToString(3);
    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";
    public static string SystemName => RuntimeInformation.OSDescription;
    public static int ProcessorCount => Environment.ProcessorCount;
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Call after the store is open. Without a seed, each run gets its own.</summary>
    public static void Open(bool development, int? seed)
    {
        IsDevelopment = development;
        Seed = seed ?? Random.Shared.Next();
        Id = KeptId("device-id.txt", seed is null ? Guid.NewGuid().ToString("N") : new Random(Seed).GetHexString(32, lowercase: true));
    }

    /// <summary>Opens a web or mail address outside the game. Anything else could start a program, and is refused.</summary>
    public static bool OpenLink(string? link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme is "https" or "http" or "mailto")
            return Host.Open(address.AbsoluteUri);
        Log.Warning($"Not a link that may be opened: {link}");
        return false;
    }

    /// <summary>The id in a file beside the store, which outlives the store; a fresh one where there is none yet.</summary>
    public static string KeptId(string file, string fresh)
    {
        string path = Path.Combine(Store.Folder, file);
        try
        {
            if (File.Exists(path) && File.ReadAllText(path).Trim() is { Length: 32 or 36 } kept) return kept;
            PrivateFiles.Write(path, fresh);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} can't be kept: {e.Message}");
        }
        return fresh;
    }
}

/// <summary>What <see cref="Device"/> asks of the desktop; this one stands in where there is no window.</summary>
public class DeviceHost
{
    public virtual string Clipboard { get; set; } = "";
    public virtual string Locale => "en-US";

    public virtual bool Open(string link)
    {
        Log.Info($"Opened {link}");
        return true;
    }
}
