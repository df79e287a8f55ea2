using System.Security.Cryptography;
using System.Text;

namespace Tovel.Game;

/// <summary>
/// Single DES, which is the server's format and hides nothing from anybody who means it. The reply fields that the game server encrypts
/// are read by <see cref="DesDecryptECB"/>.
/// </summary>
public static class DESEncrypt
{
    private const int BlockBytes = 8;

    private static byte[] ServerKey => Encoding.UTF8.GetBytes(AppSettings.ServerKey);

    private static byte[] TextKey => Encoding.UTF8.GetBytes(AppSettings.TextKey[..BlockBytes]);

    /// <summary>Gives back its input when the cipher refuses it.</summary>
    public static string DesDecryptECB(string decryptString)
    {
        var bytes = Convert.FromBase64String(decryptString);
        return Run(ServerKey, cipher => cipher.DecryptEcb(bytes, PaddingMode.None)) is { } plain ? TextOf(plain) : decryptString;
    }

    /// <summary>A text of our own, in Base64; its input when the cipher refuses it.</summary>
    public static string DesEncrypt(string encryptString) =>
        Run(TextKey, cipher => cipher.EncryptCbc(Encoding.UTF8.GetBytes(encryptString), cipher.Key)) is { } bytes
            ? Convert.ToBase64String(bytes) : encryptString;

    /// <summary>Gives back its input when it is no such text.</summary>
    public static string DesDecrypt(string decryptString) =>
        Run(TextKey, cipher => cipher.DecryptCbc(Convert.FromBase64String(decryptString), cipher.Key)) is { } plain
            ? Encoding.UTF8.GetString(plain) : decryptString;

    /// <summary>By the server's key, filled up with zeros, which stay when it is decrypted.</summary>
    public static byte[] DesEncrypt(byte[] bytes) => Run(ServerKey, cipher => cipher.EncryptEcb(bytes, PaddingMode.Zeros)) ?? bytes;

    public static byte[] DesDecrypt(byte[] bytes) => Run(ServerKey, cipher => cipher.DecryptEcb(bytes, PaddingMode.None)) ?? bytes;

    /// <summary>By a key of eight characters; null when the cipher refuses it.</summary>
    public static byte[]? DesEncrypt(string key, byte[] bytes) =>
        Run(Encoding.UTF8.GetBytes(key), cipher => cipher.EncryptEcb(bytes, PaddingMode.PKCS7));

    /// <summary>As long as the input, with zeros behind the plain bytes; empty when the cipher refuses it.</summary>
    public static byte[] DesDecrypt(string key, byte[] bytes)
    {
        var plain = Run(Encoding.UTF8.GetBytes(key), cipher => cipher.DecryptEcb(bytes, PaddingMode.PKCS7)) ?? [];
        if (plain.Length > 0)
            Array.Resize(ref plain, bytes.Length);
        return plain;
    }

    public static string? DesEncrypt(string key, string content) =>
        DesEncrypt(key, Encoding.UTF8.GetBytes(content)) is { } bytes ? Convert.ToBase64String(bytes) : null;

    public static string DesDecrypt(string key, string content) => TextOf(DesDecrypt(key, Convert.FromBase64String(content)));

    private static string TextOf(byte[] plain) => Encoding.UTF8.GetString(plain).TrimEnd('\0');

    private static byte[]? Run(byte[] key, Func<DES, byte[]> step)
    {
        try
        {
            using var cipher = DES.Create();
            cipher.Key = key;
            return step(cipher);
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException or FormatException)
        {
            return null;
        }
    }
}
