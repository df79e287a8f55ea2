namespace Tovel.Engine;

/// <summary>The mixer. A sound device pulls from <see cref="Mix"/>; without one the frames move the voices on, in silence.</summary>
public static class Audio
{
    public const int Rate = SoundClip.Rate;

    internal static readonly System.Threading.Lock Gate = new();
    static readonly List<Voice> voices = [];

    // All sound fades in 20 ms when the app goes to the background, and as quickly back: a cut would click.
    const int FullLevel = 2 * Rate / 50;
    static int level = FullLevel;

    /// <summary>Set by the host while a device calls <see cref="Mix"/>.</summary>
    public static bool HasDevice { get; set; }

    /// <summary>All voices that sound now, the oldest first.</summary>
    public static IReadOnlyList<Voice> Sounding
    {
        get { lock (Gate) return voices.FindAll(voice => voice.Sounding); }
    }

    public static event Action<Voice>? Started;

    public static void Open()
    {
        Catalog.AddKind(Read);
        Stage.FrameEnded += Step;
    }

    /// <summary>Plays a sound of the catalogue, which keeps it from then on. A missing or damaged one gives a voice that has ended.</summary>
    public static Voice Play(string name, float volume = 1, bool loop = false) => Start(name, Catalog.Load<SoundClip>(name), volume, loop);

    public static Voice Play(SoundClip clip, float volume = 1, bool loop = false) => Start(clip.Name, clip, volume, loop);

    /// <summary>Stops every voice of this name; without a name, all.</summary>
    public static void Stop(string? name = null)
    {
        lock (Gate)
        {
            foreach (var voice in voices)
            {
                if (name is null || voice.Name == name) voice.Stop();
            }
        }
    }

    /// <summary>Fills the buffer with left and right samples in turn. Any thread; makes no garbage.</summary>
    public static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        bool paused = Stage.Paused;
        if (paused) stereo = stereo[..Math.Min(stereo.Length, level)];
        Advance(stereo.Length / 2, stereo);
        foreach (ref float sample in stereo)
        {
            level = Math.Clamp(level + (paused ? -1 : 1), 0, FullLevel);
            sample = Math.Clamp(sample * ((float)level / FullLevel), -1, 1);
        }
    }

    static SoundClip? Read(string name)
    {
        try
        {
            return Catalog.Bytes(name) is { } file ? new(name, file) : null;
        }
        catch (InvalidDataException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    static Voice Start(string name, SoundClip? clip, float volume, bool loop)
    {
        var voice = new Voice(name, clip, volume, loop);
        if (clip is null)
        {
            Log.Error($"There is no sound \"{name}\".");
            return voice;
        }
        lock (Gate) voices.Add(voice);
        Started?.Invoke(voice);
        return voice;
    }

    static void Step()
    {
        if (!HasDevice && !Stage.Paused) Advance((int)MathF.Round(Clock.RealDelta * Rate), []);
    }

    static void Advance(int frames, Span<float> mix)
    {
        lock (Gate)
        {
            foreach (var voice in voices) voice.Advance(frames, mix);
            voices.RemoveAll(static voice => voice.Silent);
        }
    }
}
