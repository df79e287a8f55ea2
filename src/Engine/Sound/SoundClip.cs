/*
 * Turns WAV, Ogg or already packed bytes into one packed array and unpacks it block by block for
 * playing. The constructor picks a reader by the leading bytes; both readers go through Resample
 * to reach 48 kHz stereo, which Pack then encodes with Adpcm. Whatever the source, the result must
 * pass the same header and length check, and a failure throws InvalidDataException, which
 * Audio.Read logs and turns into null.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Tovel.Engine;

/// <summary>A sound in memory: stereo at 48 kHz, kept packed and unpacked block by block as it plays.</summary>
public sealed class SoundClip
{
    public const int Rate = 48000;

    const int HeadBytes = 8;

    readonly byte[] packed;

    static ReadOnlySpan<byte> Mark => "SND1"u8;

    public string Name { get; }
    public int Frames { get; }
    public float Seconds => (float)Frames / Rate;

    /// <summary>Takes our packed form, a 16-bit WAV file or Ogg Vorbis; the content tells which, never the name.</summary>
    public SoundClip(string name, byte[] file)
    {
        Name = name;
        packed = file.AsSpan().StartsWith("RIFF"u8) ? Pack(ReadWave(name, file))
            : file.AsSpan().StartsWith("OggS"u8) ? Pack(ReadOgg(name, file))
            : file;
        Frames = packed.Length >= HeadBytes && packed.AsSpan().StartsWith(Mark) ? BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(4)) : 0;
        // PackedLength counts in long, so a huge frame count in a damaged header ends as a
        // mismatch, not an overflow. A source without samples packs to a bare head and is refused
        // too.
        if (Frames <= 0 || packed.Length != PackedLength(Frames)) throw new InvalidDataException($"{name} is not a sound.");
    }

    /// <summary>Makes the packed form of left and right samples in turn.</summary>
    public static byte[] Pack(ReadOnlySpan<short> stereo)
    {
        int frames = stereo.Length / 2;
        var file = new byte[PackedLength(frames)];
        Mark.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), frames);
        Span<short> samples = stackalloc short[Adpcm.BlockFrames + 2];
        for (int at = HeadBytes, block = 0; at < file.Length; at += Adpcm.BlockBytes, block++)
        {
            // Beyond its ends a sound goes on as its loop would.
            int first = block / 2 * Adpcm.BlockFrames - 2 + 2 * frames;
            // Adding 2 * frames keeps the index from going negative, even for a single frame. With
            // 1000 frames, block 0 starts at 1998, which wraps to 998: the encoder gets the last
            // two frames as its history.
            for (int i = 0; i < samples.Length; i++) samples[i] = stereo[(first + i) % frames * 2 + block % 2];
            Adpcm.Encode(samples, file.AsSpan(at, Adpcm.BlockBytes));
        }
        return file;
    }

    /// <summary>
    /// Counts blocks in left and right pairs. The right channel is written one place further on, so
    /// the buffer needs 512 floats. The last pair may run past Frames, where the caller must stop.
    /// </summary>
    internal void Unpack(int block, Span<float> stereo)
    {
        var both = packed.AsSpan(HeadBytes + block * 2 * Adpcm.BlockBytes);
        Adpcm.Decode(both, stereo);
        Adpcm.Decode(both[Adpcm.BlockBytes..], stereo[1..]);
    }

    static long PackedLength(long frames) => HeadBytes + (frames + Adpcm.BlockFrames - 1) / Adpcm.BlockFrames * 2 * Adpcm.BlockBytes;

    static short[] ReadWave(string name, ReadOnlySpan<byte> file)
    {
        int channels = 0, rate = 0;
        for (int at = 12; at + 8 <= file.Length;)
        {
            var chunk = file.Slice(at + 8, (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]), file.Length - at - 8));
            var words = MemoryMarshal.Cast<byte, short>(chunk);
            if (file[at..].StartsWith("fmt "u8) && words is [1, 1 or 2, _, _, _, _, _, 16, ..])
                (channels, rate) = (words[1], BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]));
            // The rate stays 0 until a 16-bit PCM format chunk with one or two channels has been
            // read, so data before that is passed over.
            if (file[at..].StartsWith("data"u8) && rate >= 8000) return Resample(words, channels, rate);
            at += 8 + chunk.Length + chunk.Length % 2;
        }
        throw new InvalidDataException($"{name} is not a 16-bit WAV file.");
    }

    static short[] ReadOgg(string name, byte[] file)
    {
        try
        {
            using var reader = new NVorbis.VorbisReader(new MemoryStream(file));
            List<short> samples = [];
            var part = new float[4096 * reader.Channels];
            for (int count; (count = reader.ReadSamples(part, 0, part.Length)) > 0;)
            {
                foreach (float sample in part.AsSpan(0, count)) samples.Add((short)(sample * short.MaxValue));
            }
            return Resample(CollectionsMarshal.AsSpan(samples), reader.Channels, reader.SampleRate);
        }
        catch (Exception error)
        {
            throw new InvalidDataException($"{name} is not an Ogg Vorbis file.", error);
        }
    }

    static short[] Resample(ReadOnlySpan<short> samples, int channels, int rate)
    {
        int frames = samples.Length / channels;
        var stereo = new short[(long)frames * Rate / rate * 2];
        for (int i = 0; i < stereo.Length; i++)
        {
            double at = (double)(i / 2) * rate / Rate;
            // From 24 kHz, output frame 3 lies at 1.5, halfway between source frames 1 and 2. The
            // last source frame blends with itself, and mono gives side 0 for both ears.
            int from = (int)at, to = Math.Min(from + 1, frames - 1), side = i % 2 % channels;
            stereo[i] = (short)double.Lerp(samples[from * channels + side], samples[to * channels + side], at - from);
        }
        return stereo;
    }
}
