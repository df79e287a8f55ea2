/*
 * Turns text into UTF-8 bytes, gzips them and writes Base64, and undoes these steps in reverse
 * order. The string methods wrap the byte methods, which work alone on binary data.
 */
using System.IO.Compression;
using System.Text;

namespace Tovel.Game;

/// <summary>Packs a text into gzip and Base64, and back.</summary>
public static class StringCompressUtils
{
    public static string CompressString(string str) => Convert.ToBase64String(Compress(Encoding.UTF8.GetBytes(str)));

    public static string DecompressString(string str) => Encoding.UTF8.GetString(Decompress(Convert.FromBase64String(str)));

    public static byte[] Compress(byte[] data)
    {
        var packed = new MemoryStream();
        // The gzip stream must be closed before ToArray, as closing writes the last block and the
        // trailer. MemoryStream still allows ToArray once closed.
        using (var zip = new GZipStream(packed, CompressionMode.Compress))
            zip.Write(data);
        return packed.ToArray();
    }

    public static byte[] Decompress(byte[] data)
    {
        using var zip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress);
        var plain = new MemoryStream();
        zip.CopyTo(plain);
        return plain.ToArray();
    }
}
