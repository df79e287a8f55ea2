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
        if (reader.ReadInt32() != Mark) throw new InvalidDataException($"{path} is not a pack.");
        long at = reader.ReadInt64();
        int count = reader.ReadInt32();
        index = new(count);
        for (int i = 0; i < count; i++)
        {
            string name = reader.ReadString();
            int length = reader.ReadInt32();
            index[name] = (at, length);
            at += length;
        }
        file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);
    }

    public IEnumerable<string> Names => index.Keys;

    public bool Has(string name) => index.ContainsKey(name);

    public byte[]? Read(string name)
    {
        if (!index.TryGetValue(name, out var place)) return null;
        var bytes = new byte[place.Length];
        return RandomAccess.Read(file, bytes, place.At) == bytes.Length ? bytes : null;
    }

    /// <summary>Writes a whole pack or none: an interrupted build leaves no half file behind.</summary>
    public static void Write(string path, IReadOnlyCollection<(string Name, byte[] Bytes)> files)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var writer = new BinaryWriter(File.Create(path + ".part"), Encoding.UTF8))
        {
            writer.Write(Mark);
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
