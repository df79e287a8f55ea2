using System.Security.Cryptography;
using System.Text;

namespace Tovel.Game;

/// <summary>Reads the reply fields that the game server encrypts; single DES in ECB mode is the server's format.</summary>
public static class DESEncrypt
{
    /// <summary>Gives back its input when the cipher refuses it.</summary>
    public static string DesDecryptECB(string decryptString)
    {
        var bytes = Convert.FromBase64String(decryptString);
        try
        {
            using var cipher = DES.Create();
            cipher.Key = Encoding.UTF8.GetBytes(AppSettings.ServerKey);
            return Encoding.UTF8.GetString(cipher.DecryptEcb(bytes, PaddingMode.None)).TrimEnd('\0');
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException)
        {
            return decryptString;
        }
    }
}
