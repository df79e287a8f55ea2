namespace Tovel.Engine;

/// <summary>
/// The device store: whole numbers, reals and texts under text keys. Reading and writing touch memory only; what a frame
/// changed reaches the disk together or not at all, a moment later or at <see cref="Flush"/>.
/// </summary>
public static class Store
{
    const double LongestWait = 0.15;

    static readonly System.Threading.Lock gate = new();
    static Dictionary<string, object> values = [];
    static StoreBatch changes = new();
    static StoreFile? file;
    static double? changedAt;
    static string? notice;

    /// <summary>Where the store lies; other files of the player belong beside it.</summary>
    public static string Folder { get; private set; } = "";

    public static IEnumerable<string> Keys
    {
        get { lock (gate) return [.. values.Keys]; }
    }

    /// <exception cref="StoreInUseException">Another process has this store open.</exception>
    public static void Open(string folder)
    {
        Close();
        Folder = Path.GetFullPath(folder);
        file = StoreFile.Open(Folder, text => notice = text, out values);
        changes = new();
        Stage.FrameEnded += WriteWhenDue;
    }

    public static void Close()
    {
        if (file is null) return;
        Flush();
        file.Dispose();
        file = null;
        Stage.FrameEnded -= WriteWhenDue;
    }

    /// <summary>One sentence for the player if the store was damaged or can't be written; each is given out once.</summary>
    public static string? TakeNotice() => System.Threading.Interlocked.Exchange(ref notice, null);

    /// <summary>The value in its own type (int, float or string), or null.</summary>
    public static object? Get(string key)
    {
        lock (gate) return values.GetValueOrDefault(key);
    }

    public static int GetInt(string key, int fallback = 0) => Get(key) is int value ? value : fallback;

    public static float GetFloat(string key, float fallback = 0) => Get(key) is float value ? value : fallback;

    public static string GetText(string key, string fallback = "") => Get(key) as string ?? fallback;

    public static bool Has(string key) => Get(key) is not null;

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void SetText(string key, string? value) => Set(key, value ?? "");

    public static void Delete(string key)
    {
        lock (gate)
        {
            if (values.Remove(key)) changes.Values[key] = null;
        }
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            values.Clear();
            changes = new() { DeletesAll = true };
        }
    }

    /// <summary>Returns when everything written so far would survive a kill.</summary>
    public static void Flush()
    {
        HandOver();
        file?.WriteWaiting();
    }

    /// <summary>What has been written so far goes to the disk when this frame ends, without anybody waiting for it.</summary>
    public static void WriteSoon()
    {
        if (!changes.IsEmpty) changedAt = double.NegativeInfinity;
    }

    static void Set(string key, object value)
    {
        lock (gate)
        {
            if (value.Equals(values.GetValueOrDefault(key))) return;
            values[key] = value;
            changes.Values[key] = value;
        }
    }

    // Batches are cut between frames only, so that a price paid and the thing bought are never parted.
    static void WriteWhenDue()
    {
        if (changes.IsEmpty) return;
        changedAt ??= Clock.RealTime;
        if (Clock.RealTime - changedAt < LongestWait) return;
        HandOver();
        Work.Run(file!.WriteWaiting).Forget();
    }

    static void HandOver()
    {
        lock (gate)
        {
            changedAt = null;
            if (changes.IsEmpty) return;
            file?.Add(changes);
            changes = new();
        }
    }
}

/// <summary>Changes that are written in one transaction; a null value deletes its key.</summary>
sealed class StoreBatch
{
    public bool DeletesAll { get; init; }
    public Dictionary<string, object?> Values { get; } = [];
    public bool IsEmpty => !DeletesAll && Values.Count == 0;
}

/// <summary>Two programs on one store would overwrite each other's progress, so the second is refused.</summary>
public sealed class StoreInUseException(string folder) : IOException($"The store in {folder} is in use by another program.");
