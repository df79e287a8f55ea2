namespace Tovel.Engine;

/// <summary>One playing of a sound. Every change is faded, so that nothing clicks; a voice that has ended stays harmless to call.</summary>
public sealed class Voice
{
    const float ShortestFade = 0.02f;

    readonly SoundClip? clip;
    readonly float[] block = new float[Adpcm.BlockFrames * 2];
    Ramp volume, gate = new(1);
    int position, unpacked = -1;
    bool stopped, begun;

    internal Voice(string name, SoundClip? clip, float volume, bool loop)
    {
        Name = name;
        Loop = loop;
        this.clip = clip;
        this.volume = new(Math.Clamp(volume, 0, 1));
        stopped = clip is null;
    }

    public string Name { get; }
    public bool Loop { get; set; }
    public bool Paused { get; private set; }
    public bool Sounding => !stopped && !Paused;

    /// <summary>Played to its end or stopped; it never sounds again.</summary>
    public bool Ended => stopped;

    public float Seconds => (float)position / Audio.Rate;

    /// <summary>From 0 to 1; during a fade, where it will end.</summary>
    public float Volume
    {
        get => volume.Target;
        set => FadeTo(value, ShortestFade);
    }

    internal bool Silent => stopped && (clip is null || gate.Value == 0);
    internal bool Audible => gate.Value > 0 || gate.Target > 0;

    public void FadeTo(float target, float seconds)
    {
        lock (Audio.Gate) volume.Go(Math.Clamp(target, 0, 1), Faded(seconds));
    }

    public void Pause(float fadeSeconds = ShortestFade)
    {
        lock (Audio.Gate)
        {
            if (!Sounding) return;
            Paused = true;
            gate.Go(0, Faded(fadeSeconds));
        }
    }

    public void Resume(float fadeSeconds = ShortestFade)
    {
        lock (Audio.Gate)
        {
            if (stopped || !Paused) return;
            Paused = false;
            gate.Go(1, Faded(fadeSeconds));
        }
    }

    public void Stop(float fadeSeconds = ShortestFade)
    {
        lock (Audio.Gate)
        {
            if (stopped) return;
            stopped = true;
            gate.Go(0, Faded(fadeSeconds));
        }
    }

    /// <summary>Moves on by so many frames, and adds them to the mix unless that is empty.</summary>
    internal void Advance(int frames, Span<float> mix)
    {
        begun = true;
        for (int done = 0; done < frames && Audible;)
        {
            int inBlock = position % Adpcm.BlockFrames;
            int count = Math.Min(Math.Min(frames - done, clip!.Frames - position), Adpcm.BlockFrames - inBlock);
            if (mix.IsEmpty)
            {
                volume.Advance(count);
                gate.Advance(count);
            }
            else
            {
                Add(inBlock, mix.Slice(done * 2, count * 2));
            }
            done += count;
            position += count;
            if (position < clip.Frames) continue;
            if (Loop) position = 0;
            else (stopped, gate) = (true, new(0));
        }
    }

    void Add(int inBlock, Span<float> mix)
    {
        if (unpacked != position / Adpcm.BlockFrames) clip!.Unpack(unpacked = position / Adpcm.BlockFrames, block);
        for (int i = 0; i < mix.Length; i += 2)
        {
            float gain = volume.Advance(1) * gate.Advance(1);
            mix[i] += block[inBlock * 2 + i] * gain;
            mix[i + 1] += block[inBlock * 2 + i + 1] * gain;
        }
    }

    // What has not been heard yet can change at once: music that is started and paused in one breath makes no sound.
    float Faded(float seconds) => !begun && seconds <= ShortestFade ? 0 : Math.Max(seconds, ShortestFade);

    struct Ramp(float value)
    {
        float perFrame;
        int framesLeft;

        public float Target { get; private set; } = value;
        public readonly float Value => Target - perFrame * framesLeft;

        public void Go(float target, float seconds)
        {
            float from = Value;
            Target = target;
            framesLeft = from == target ? 0 : (int)(seconds * Audio.Rate);
            perFrame = framesLeft == 0 ? 0 : (target - from) / framesLeft;
        }

        public float Advance(int frames)
        {
            framesLeft = Math.Max(0, framesLeft - frames);
            return Value;
        }
    }
}
