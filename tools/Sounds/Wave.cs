using System.Numerics;
using System.Runtime.InteropServices;

namespace Tovel.Sounds;

/// <summary>Arithmetic on samples, and WAV files.</summary>
static class Wave
{
    public const int Rate = SoundClip.Rate;

    public static double Db(double level) => 20 * Math.Log10(level + 1e-9);

    /// <summary>What to multiply by at each sample to fall by 60 dB in so many seconds.</summary>
    public static double Keep(double seconds) => Math.Pow(10, -3 / (seconds * Rate));

    /// <summary>How much of its end a sound of this length is faded out: a quarter, 0.2 s at most.</summary>
    public static double Fade(double length) => Math.Min(length / 4, 0.2);

    /// <summary>0 to 1 along half a cosine.</summary>
    public static double Ease(double way) => way >= 1 ? 1 : way <= 0 ? 0 : 0.5 - 0.5 * Math.Cos(Math.PI * way);

    public static float[] FadeOut(this float[] wave, double seconds)
    {
        var n = Math.Min(wave.Length, (int)(seconds * Rate));
        for (var i = 0; i < n; i++) wave[^(i + 1)] *= (float)Ease((double)i / n);
        return wave;
    }

    public static float[][] Scale(this float[][] sound, double db)
    {
        var by = (float)Math.Pow(10, db / 20);
        foreach (var side in sound)
            for (var i = 0; i < side.Length; i++) side[i] *= by;
        return sound;
    }

    /// <summary>The loudest moment, in LUFS. A fifth of a second is about what the ear takes as one event.</summary>
    public static double Loudest(float[][] sound, double seconds = 0.2)
    {
        var parts = Heard(sound, Rate / 20);
        var most = Enumerable.Range(0, parts.Length).Max(i => parts.Skip(i).Take((int)(seconds * 20)).Sum());
        return -0.691 + 10 * Math.Log10(most / (Rate * seconds) + 1e-12);
    }

    public static double Average(float[][] sound) => -0.691 + 10 * Math.Log10(Heard(sound, Rate).Sum() / sound[0].Length + 1e-12);

    /// <summary>How far the sound has died away, of itself, when its fade begins.</summary>
    public static double Fallen(float[][] sound)
    {
        var parts = Heard(sound, Rate / 50);
        var last = parts.Length - 1 - (int)(Fade((double)sound[0].Length / Rate) * 50);
        return 10 * Math.Log10((parts[last] + 1e-12) / parts.Max());
    }

    /// <summary>Power as the ear weighs it (ITU-R BS.1770), both channels together, summed over stretches of so many samples.</summary>
    static double[] Heard(float[][] sound, int stretch)
    {
        var power = new double[(sound[0].Length + stretch - 1) / stretch];
        foreach (var side in sound)
        {
            double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
            for (var i = 0; i < side.Length; i++)
            {
                // The tiny offset keeps silence from decaying into denormal numbers, which are slow.
                var a = side[i] + 1e-12 + 1.69065929318241 * a1 - 0.73248077421585 * a2;
                var shelf = 1.53512485958697 * a - 2.69169618940638 * a1 + 1.19839281085285 * a2;
                (a2, a1) = (a1, a);
                var b = shelf + 1.99004745483398 * b1 - 0.99007225036621 * b2;
                var heard = b - 2 * b1 + b2;
                (b2, b1) = (b1, b);
                power[i / stretch] += heard * heard;
            }
        }
        return power;
    }

    /// <summary>Mean power spectrum of the whole sound, in 2048 steps up to half the rate.</summary>
    public static double[] Spectrum(float[] wave)
    {
        const int n = 4096;
        var power = new double[n / 2];
        for (var start = 0; start < wave.Length; start += n / 2)
        {
            var x = new Complex[n];
            for (var i = 0; i < n && start + i < wave.Length; i++) x[i] = wave[start + i] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / n));
            Transform(x);
            for (var i = 0; i < n / 2; i++) power[i] += x[i].Real * x[i].Real + x[i].Imaginary * x[i].Imaginary;
        }
        return power;
    }

    static void Transform(Complex[] x)
    {
        var n = x.Length;
        if (n == 1) return;
        var even = new Complex[n / 2];
        var odd = new Complex[n / 2];
        for (var i = 0; i < n / 2; i++) (even[i], odd[i]) = (x[2 * i], x[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (var i = 0; i < n / 2; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.Tau * i / n) * odd[i];
            (x[i], x[i + n / 2]) = (even[i] + turned, even[i] - turned);
        }
    }

    /// <summary>Left and right in turn, as 16 bits.</summary>
    public static short[] Samples(float[][] sound)
    {
        var samples = new short[sound[0].Length * 2];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)Math.Round(Math.Clamp(sound[i % 2][i / 2], -1, 1) * 32767);
        return samples;
    }

    public static void Write(string path, float[][] sound)
    {
        var data = MemoryMarshal.AsBytes<short>(Samples(sound));
        using var file = File.Create(path);
        file.Write([.. "RIFF"u8, .. BitConverter.GetBytes(36 + data.Length), .. "WAVEfmt "u8]);
        // 16 bytes of format: plain samples in two channels, the rates, four bytes a frame and 16 bits a sample.
        file.Write(MemoryMarshal.AsBytes<int>([16, 1 | 2 << 16, Rate, Rate * 4, 4 | 16 << 16]));
        file.Write([.. "data"u8, .. BitConverter.GetBytes(data.Length)]);
        file.Write(data);
    }
}
