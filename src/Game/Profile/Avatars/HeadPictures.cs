using System.Text.RegularExpressions;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Players' pictures as the server names them: "head_7" is one of ours, all else an address, which comes from other players.</summary>
public static partial class HeadPictures
{
    private const int MostBytes = 1 << 20, MostPixelsAcross = 2048;
    private const float MostSeconds = 10;

    private static readonly Dictionary<string, Art> fetched = [];
    private static readonly Dictionary<string, Task<Art?>> onTheWay = [];

    public static bool IsOurs(string? url) => url != null && OurName().IsMatch(url);

    /// <summary>What can be shown at once.</summary>
    public static Art? Known(string? url) => IsOurs(url) ? PictureOf($"championships_{url}.png") : fetched.GetValueOrDefault(url ?? "");

    public static void Keep(string url, Art picture) => fetched.TryAdd(url, picture);

    /// <summary>Fetches a picture once, however many ask for it. Nothing comes of an address that is unsafe or leads nowhere.</summary>
    public static async Task<Art?> Fetch(string address)
    {
        if (Known(address) is { } known)
            return known;
        if (!onTheWay.TryGetValue(address, out var download))
            onTheWay[address] = download = Download(address);
        try
        {
            if (await download is { } picture)
                Keep(address, picture);
        }
        finally
        {
            onTheWay.Remove(address);
        }
        return Known(address);
    }

    private static async Task<Art?> Download(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return null;
        var answer = await Web.Send(new WebRequest(address) { TimeLimit = MostSeconds, SizeLimit = MostBytes });
        return answer.Ok && Art.FromEncoded(answer.Bytes) is { Size: { X: <= MostPixelsAcross, Y: <= MostPixelsAcross } } picture ? picture : null;
    }

    [GeneratedRegex("^head_[0-9]+$")]
    private static partial Regex OurName();
}
