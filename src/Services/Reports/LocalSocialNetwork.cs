/*
 * Keeps one signed-in person as a text in the store, where "" means nobody, and derives token, id,
 * name and picture from it on demand. Requests from the game go through Outside.Answer, so a
 * callback can come late, twice or never. The picture url that Get hands out leads back to
 * Portrait, which Open has set to serve that address.
 */
using SkiaSharp;

namespace Tovel.Services;

/// <summary>
/// Stands in for the social network: it knows whoever sits at this desktop, or the "person" that it is told, and signs them in when asked.
/// App events go to the report log.
/// </summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    public const string Service = "social";

    private const string SignedInKey = "social.person", Pictures = "https://social.tovel.test/pictures/";
    private const int Avatars = 14, PictureSize = 120, TokenDays = 60;

    public bool IsInitialized { get; private set; }

    public bool AdvertiserTracking { get; set; }

    /// <summary>
    /// The sixty days count from the moment of reading, so a token just read has its full term and
    /// RefreshToken has nothing to renew.
    /// </summary>
    public SocialToken? Token => Person == "" ? null : new($"local {Person}", Clock.UtcNow.AddDays(TokenDays));

    private static string Person
    {
        get => Store.GetText(SignedInKey);
        set => Store.SetText(SignedInKey, value);
    }

    public static void Open()
    {
        FaceBookSDK.Social = new LocalSocialNetwork();
        Outside.Serve(Service, Pictures, request => WebAnswer.Of(Portrait(request.Url[Pictures.Length..])));
    }

    /// <summary>The same name is the same person on every store.</summary>
    public static string IdOf(string person) => NumberOf(person).ToString();

    public void Init(Action done) => Outside.Answer(Service, _ =>
    {
        IsInitialized = true;
        done();
    });

    public void LogIn(IReadOnlyList<string> permissions, Action done) => Outside.Answer(Service, conduct =>
    {
        // A failed login leaves the person as it was and still calls done, so the caller must look
        // at Token for the outcome.
        if (conduct.Ok)
            Person = Outside.Get("person") is { Length: > 0 } told ? told : Environment.UserName is { Length: > 0 } user ? user : "Player";
        done();
    });

    public void LogOut() => Person = "";

    public void RefreshToken(Action done) => Outside.Answer(Service, _ => done());

    public void Get(string path, Action<string?> answered) => Outside.Answer(Service, conduct => answered(conduct.Ok && Person != ""
        ? Json.Write(new
        {
            id = IdOf(Person),
            name = char.ToUpperInvariant(Person[0]) + Person[1..],
            picture = new { data = new { url = $"{Pictures}{NumberOf(Person) % Avatars + 1:00}.png" } },
        })
        : null));

    public void LogAppEvent(string name) => ReportLog.WriteUnlessRefused(Service, name);

    /// <summary>
    /// The mask keeps the sum within 24 bits, so it can't overflow or turn negative. "A" gives 17 *
    /// 31 + 65 = 592, and 592 % 14 + 1 = 5 makes its picture 05.png.
    /// </summary>
    private static int NumberOf(string person) => person.Aggregate(17, (sum, letter) => (sum * 31 + letter) & 0xFFFFFF);

    /// <summary>
    /// The name 05.png leads to the artwork people/avatar-05.
    /// </summary>
    private static byte[] Portrait(string name)
    {
        using var bitmap = Art.Named("people/avatar-" + Path.GetFileNameWithoutExtension(name)).ToBitmap(PictureSize, PictureSize);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
