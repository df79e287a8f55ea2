/*
 * Keeps many small files in one, laid out as a mark, the position of the data, a count, each
 * file's name and length, then the contents in the same order. The constructor reads only the
 * index and keeps a handle open, through which Read fetches one file's bytes. Write and ReadIndex
 * must agree on this layout.
 */
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Tovel.Engine;

/// <summary>Many small files in one, behind an index of their names. Safe to read from any thread.</summary>
public sealed class Pack
{
    const int Mark = 0x4B434150;

    readonly SafeFileHandle file;
    readonly Dictionary<string, (long At, int Length)> index;

    public Pack(string path)
    {
        using var reader = new BinaryReader(new BufferedStream(File.OpenRead(path), 1 << 16), Encoding.UTF8);
        try
        {
            index = ReadIndex(reader);
        }
        catch (Exception error) when (error is FormatException or EndOfStreamException)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)} is no pack, or a damaged one.");
        }
        file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);
    }

    public IEnumerable<string> Names => index.Keys;

    public bool Has(string name) => index.ContainsKey(name);

    public byte[]? Read(string name)
    {
        if (!index.TryGetValue(name, out var place)) return null;
        var bytes = new byte[place.Length];
        // The position goes with each call, so threads share no file pointer. A read that ends
        // short gives null, as an unknown name does.
        return RandomAccess.Read(file, bytes, place.At) == bytes.Length ? bytes : null;
    }

    static Dictionary<string, (long, int)> ReadIndex(BinaryReader reader)
    {
        long size = reader.BaseStream.Length;
        // A number below zero or beyond the file's size means damage; this also bounds the count
        // before memory is reserved for it.
        long Sane(long number) => number >= 0 && number <= size ? number : throw new FormatException();

        if (reader.ReadInt32() != Mark) throw new FormatException();
        long at = Sane(reader.ReadInt64());
        int count = (int)Sane(reader.ReadInt32());
        var places = new Dictionary<string, (long, int)>(count);
        for (int i = 0; i < count; i++)
        {
            string name = reader.ReadString();
            int length = (int)Sane(reader.ReadInt32());
            places[name] = (at, length);
            // Positions are summed, not stored: with data at 100 and lengths 10 and 5, the files
            // lie at 100 and 110.
            at += length;
        }
        return places;
    }

    /// <summary>Writes a whole pack or none: an interrupted build leaves no half file behind.</summary>
    public static void Write(string path, IReadOnlyCollection<(string Name, byte[] Bytes)> files)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var writer = new BinaryWriter(File.Create(path + ".part"), Encoding.UTF8))
        {
            writer.Write(Mark);
            // Keeps room for the data's position, known only after the index is written; the Seek
            // past the four-byte mark returns here.
            writer.Write(0L);
            writer.Write(files.Count);
            foreach (var (name, bytes) in files)
            {
                writer.Write(name);
                writer.Write(bytes.Length);
            }
            long start = writer.BaseStream.Position;
            foreach (var (_, bytes) in files) writer.Write(bytes);
            writer.Seek(sizeof(int), SeekOrigin.Begin);
            writer.Write(start);
        }
        File.Move(path + ".part", path, overwrite: true);
    }
}
