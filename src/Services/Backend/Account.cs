using System.Security.Cryptography;
using System.Text;

namespace Tovel.Services;

/// <summary>An account as the local backend keeps it, in server/accounts/.</summary>
public sealed class Account
{
    private const string Kind = "accounts";
    private const int FirstId = 100001, TokensKept = 20;

    public string passportId = "";
    public string? userName, handUrl;
    public int handIndex;

    // What leads to this account: an installation, an advertising id, a social account.
    public string? deviceId, afId, fbId;

    public bool isRemoveAd;

    /// <summary>Only digests, so that this file logs nobody in.</summary>
    public List<string> tokenDigests = [];

    public static IEnumerable<Account> All => BackendFiles.Names(Kind).Select(Find).OfType<Account>();

    public static Account? Find(string passportId) => int.TryParse(passportId, out _) ? BackendFiles.Read<Account>(Kind, passportId) : null;

    public static Account Create(string deviceId)
    {
        var taken = BackendFiles.Names(Kind).Select(name => int.TryParse(name, out var id) ? id : 0);
        return new Account { passportId = (taken.Append(FirstId - 1).Max() + 1).ToString(), deviceId = deviceId };
    }

    public bool Admits(string token) => tokenDigests.Contains(Digest(token));

    /// <summary>Hands out a new token, and saves the account.</summary>
    public LoginBackInfo LogIn()
    {
        var token = RandomNumberGenerator.GetHexString(32, lowercase: true);
        tokenDigests = [.. tokenDigests.TakeLast(TokensKept - 1), Digest(token)];
        Save();
        return new() { passportId = passportId, token = token, userName = userName, handIndex = handIndex.ToString(), handUrl = handUrl };
    }

    public void Save() => BackendFiles.Write(Kind, passportId, this);

    private static string Digest(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
