using System.Buffers.Binary;

namespace Tovel.Engine;

/// <summary>
/// Packs sound into 4.4 bits a sample: each sample is guessed from the two before it, and only the miss is kept. A block holds
/// one channel and stands alone, so playing can start anywhere and a loop needs no run-in.
/// </summary>
public static class Adpcm
{
    public const int BlockFrames = 256;
    public const int BlockBytes = 4 + BlockFrames / RunFrames * RunBytes;

    // A run shares one byte that names its guess (3 bits) and its step (5 bits).
    const int RunFrames = 32, RunBytes = 1 + RunFrames / 2;

    // Weights of the last two samples: for noise first, then for tones from low to high.
    static ReadOnlySpan<float> Last => [0, 0.95f, 1.995f, 1.97f, 1.92f, 1.8f, 1.55f, 1.1f];
    static ReadOnlySpan<float> Before => [0, 0, -0.998f, -0.985f, -0.96f, -0.92f, -0.85f, -0.7f];

    static readonly float[] Steps = [.. Enumerable.Range(0, 32).Select(step => MathF.Pow(2, step * 0.42f - 1))];

    /// <summary>Writes <see cref="BlockFrames"/> samples between -1 and 1 into every second place.</summary>
    public static void Decode(ReadOnlySpan<byte> block, Span<float> stereo)
    {
        float before = BinaryPrimitives.ReadInt16LittleEndian(block), last = BinaryPrimitives.ReadInt16LittleEndian(block[2..]);
        for (int at = 4, to = 0; at < BlockBytes; at += RunBytes)
        {
            float a = Last[block[at] >> 5], b = Before[block[at] >> 5], step = Steps[block[at] & 31];
            for (int i = 0; i < RunFrames; i++, to += 2)
            {
                int miss = (block[at + 1 + i / 2] >> (i & 1) * 4 & 15) - 8;
                (before, last) = (last, a * last + b * before + miss * step);
                stereo[to] = last / 32768;
            }
        }
    }

    /// <summary>Takes the two samples before the block, then its own <see cref="BlockFrames"/>.</summary>
    public static void Encode(ReadOnlySpan<short> samples, Span<byte> block)
    {
        BinaryPrimitives.WriteInt16LittleEndian(block, samples[0]);
        BinaryPrimitives.WriteInt16LittleEndian(block[2..], samples[1]);
        (float Before, float Last) history = (samples[0], samples[1]);
        Span<byte> trial = stackalloc byte[RunBytes];
        for (int run = 0; run < BlockFrames / RunFrames; run++)
        {
            var source = samples.Slice(run * RunFrames, RunFrames + 2);
            var best = (Error: float.MaxValue, History: history);
            for (int guess = 0; guess < Last.Length; guess++)
            {
                int fitting = FittingStep(source, guess);
                for (int step = Math.Max(0, fitting - 1); step <= Math.Min(31, fitting + 1); step++)
                {
                    var after = history;
                    float error = EncodeRun(source[2..], guess, step, best.Error, ref after, trial);
                    if (error >= best.Error) continue;
                    best = (error, after);
                    trial.CopyTo(block[(4 + run * RunBytes)..]);
                }
            }
            history = best.History;
        }
    }

    static int FittingStep(ReadOnlySpan<short> source, int guess)
    {
        float widest = 0;
        for (int i = 2; i < source.Length; i++)
            widest = Math.Max(widest, Math.Abs(source[i] - Last[guess] * source[i - 1] - Before[guess] * source[i - 2]));
        int step = 0;
        while (step < 31 && Steps[step] * 7 < widest) step++;
        return step;
    }

    static float EncodeRun(ReadOnlySpan<short> source, int guess, int step, float toBeat, ref (float Before, float Last) history, Span<byte> run)
    {
        run.Clear();
        run[0] = (byte)(guess << 5 | step);
        float error = 0;
        for (int i = 0; i < RunFrames && error < toBeat; i++)
        {
            float guessed = Last[guess] * history.Last + Before[guess] * history.Before;
            int miss = Math.Clamp((int)MathF.Round((source[i] - guessed) / Steps[step]), -8, 7);
            history = (history.Last, guessed + miss * Steps[step]);
            error += (source[i] - history.Last) * (source[i] - history.Last);
            run[1 + i / 2] |= (byte)(miss + 8 << (i & 1) * 4);
        }
        return error;
    }
}
