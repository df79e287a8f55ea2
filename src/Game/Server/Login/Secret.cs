/*
 * Encrypts text with AES-GCM and marks the result with a prefix, by which Reveal tells sealed text
 * from plain. Both directions take their key from Key, which reads it from the store folder or
 * makes it there, and caches it.
 */
using System.Security.Cryptography;
using System.Text;

namespace Tovel.Game;

/// <summary>Seals login tokens with a key of this installation, so that a copy of the device store alone gives none away.</summary>
public static class Secret
{
    private const string Seal = "sealed:";
    private const int KeySize = 32, NonceSize = 12, TagSize = 16;

    private static (string Folder, byte[] Key) kept;

    public static string Protect(string text)
    {
        if (text == "")
            return text;
        var plain = Encoding.UTF8.GetBytes(text);
        // The layout is nonce, tag, ciphertext, and Reveal must slice it alike. Five bytes of text
        // make a box of 12 + 16 + 5 = 33.
        var box = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(box.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(box.AsSpan(0, NonceSize), plain, box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize));
        return Seal + Convert.ToBase64String(box);
    }

    /// <summary>A text that an older version stored unsealed comes back as it is; one that this key cannot open, empty.</summary>
    public static string Reveal(string stored)
    {
        if (!IsSealed(stored))
            return stored;
        try
        {
            var box = Convert.FromBase64String(stored[Seal.Length..]);
            // Only sizes the output buffer, since Decrypt overwrites it. A box shorter than 28
            // bytes throws here and ends in the catch below.
            var plain = box[(NonceSize + TagSize)..];
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Decrypt(box.AsSpan(0, NonceSize), box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception e) when (e is CryptographicException or FormatException or ArgumentException)
        {
            Log.Warning("A stored login cannot be opened with this installation's key.");
            return "";
        }
    }

    public static bool IsSealed(string stored) => stored.StartsWith(Seal, StringComparison.Ordinal);

    private static byte[] Key()
    {
        // The cache holds for one folder, so a change of Store.Folder brings in that folder's key.
        if (kept.Folder != Store.Folder)
            kept = (Store.Folder, ReadOrMakeKey(Path.Combine(Store.Folder, "installation.key")));
        return kept.Key;
    }

    private static byte[] ReadOrMakeKey(string path)
    {
        var fresh = RandomNumberGenerator.GetBytes(KeySize);
        try
        {
            // A file of any length but 32 bytes counts as no key and is overwritten.
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeySize } key)
                return key;
            PrivateFiles.Write(path, fresh);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The installation's key cannot be kept: {e.Message}");
        }
        // If writing failed, this key lasts only as long as the cache.
        return fresh;
    }
}
