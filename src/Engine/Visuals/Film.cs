namespace Tovel.Engine;

/// <summary>Plays a short, silent film in a loop: a pack of encoded pictures, in the order of their names.</summary>
public class Film : Picture
{
    const float PicturesPerSecond = 12;

    Pack? reel;
    string[] names = [];
    int shown = -1;
    bool announced = true;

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
    public bool Playing { get; private set; }

    /// <summary>Films have no sound; the switch is kept for those who ask.</summary>
    public bool Muted { get; set; }

    public void Play() => Playing = true;

    public void Pause() => Playing = false;

    protected override void WhenStepped(float seconds)
    {
        if (Playing) Time += seconds;
        if (names.Length > 0) Show((int)(Math.Max(0, Time) * PicturesPerSecond) % names.Length);
        if (announced) return;
        announced = true;
        Ready?.Invoke();
    }

    void Show(int index)
    {
        if (index == shown) return;
        shown = index;
        Art = Art.FromEncoded(reel!.Read(names[index]) ?? []) ?? Art;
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
