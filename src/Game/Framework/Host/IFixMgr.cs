using System.Security.Cryptography;

namespace Tovel.Game;

/// <summary>The outside component that replaces methods of the game with those of a patch.</summary>
public interface IPatchRuntime
{
    void Load(Stream patch, bool checkNew);
}

/// <summary>Fetches the code patch for this version, and hands it on only when the publisher has signed it.</summary>
public static class IFixMgr
{
    // A patch file ends with the P-256 signature of all that stands before it.
    private const int SignatureLength = 64;

    public static IPatchRuntime? Runtime { get; set; }

    public static string Address =>
        PathLevelConst.FolderUrl(PathLevelConst.debugOrRelease)
        + $"Patch/{Const.Platform}/{Const.Version}/{AppSettings.PatchModule}.patch.bytes"
        + (PlatformUtil.GetAppIsRelease(true) ? "" : $"?{XUtils.GetTimeStamp()}");

    public static void Init() => Fetch(AppSettings.PatchPublicKey).Forget();

    public static async Task Fetch(string publicKey)
    {
        var answer = await Web.Get(Address);
        if (!answer.Ok || answer.Bytes.Length == 0)
            return;
        Log.Error($"{answer.Error} --ifixmgr--  {answer.Bytes.Length}");
        if (!IsSigned(answer.Bytes, publicKey))
        {
            Log.Error("The patch is dropped: it does not carry the publisher's signature.");
            return;
        }
        Runtime?.Load(new MemoryStream(answer.Bytes[..^SignatureLength]), true);
        PatchHolder();
    }

    public static void PatchHolder() => Log.Error("PatchHolder 0");

    private static bool IsSigned(ReadOnlySpan<byte> file, string publicKey)
    {
        if (publicKey == "" || file.Length <= SignatureLength)
            return false;
        using var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
        return key.VerifyData(file[..^SignatureLength], file[^SignatureLength..], HashAlgorithmName.SHA256);
    }
}
