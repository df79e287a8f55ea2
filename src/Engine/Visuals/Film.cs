namespace Tovel.Engine;

/// <summary>Plays a short, silent film in a loop: a pack of encoded pictures, in the order of their names (tools/Pictures makes one).</summary>
public class Film : Picture
{
    const float PicturesPerSecond = 12;

    Pack? reel;
    string[] names = [];
    int shown = -1;
    bool announced = true;
    [NotCopied] bool decoding;

    /// <summary>The first picture stands; raised also when the source has none, so that nobody waits for ever.</summary>
    public event Action? Ready;

    /// <summary>A name of the catalogue, or the path of a file.</summary>
    public string? Source
    {
        get;
        set
        {
            field = value;
            reel = Open(value);
            names = [.. reel?.Names.Order(StringComparer.Ordinal).ToArray() ?? []];
            (shown, Time, announced) = (-1, 0, string.IsNullOrEmpty(value));
        }
    }

    public float Time { get; set; }
    public bool Playing { get; set; }

    /// <summary>Films have no sound; the switch is kept for those who ask.</summary>
    public bool Muted { get; set; }

    public void Play() => Playing = true;

    public void Pause() => Playing = false;

    protected override void WhenStepped(float seconds)
    {
        if (Playing) Time += seconds;
        int due = (int)(Math.Max(0, Time) * PicturesPerSecond) % Math.Max(1, names.Length);
        if (names.Length == 0) Announce();
        else if (due != shown && !decoding) Show(due).Forget();
    }

    async Task Show(int index)
    {
        var (from, name) = (reel!, names[index]);
        (shown, decoding) = (index, true);
        try
        {
            var picture = await Work.Run(() => Art.FromEncoded(from.Read(name) ?? []));
            if (from == reel) Art = picture ?? Art;
        }
        finally
        {
            decoding = false;
            if (from == reel && !Gone) Announce();
        }
    }

    void Announce()
    {
        if (announced) return;
        announced = true;
        Ready?.Invoke();
    }

    static Pack? Open(string? source)
    {
        if (string.IsNullOrEmpty(source)) return null;
        try
        {
            return new Pack(Catalog.PathOf(source) ?? source);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"The film {Path.GetFileName(source)} can't be played.");
            return null;
        }
    }
}
