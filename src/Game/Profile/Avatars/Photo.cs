namespace Tovel.Game;

/// <summary>Shows a player's picture from its address. Until that arrives, and if it never does, a friendly face stands in.</summary>
public class Photo : Component
{
    private const string OwnPicture = "FaceBookImageCache";

    public Picture photo = null!;

    /// <summary>The name of one of our pictures, or an address.</summary>
    public string url = "";

    /// <summary>Shown in place of a download.</summary>
    public Art? sprite { get; set; }

    public Action<Art>? onPhotoLoaded { get; set; }

    protected virtual string DefaultHead => "head_21";

    /// <param name="usecache">Takes the picture that this device keeps of its own player.</param>
    public void Load(bool usecache) => Load(usecache, 0);

    public void ResetDefaultHead() => photo.Art = HeadPictures.Known(DefaultHead);

    protected void Load(bool usecache, float delay)
    {
        if ((HeadPictures.Known(url) ?? sprite) is { } picture)
        {
            photo.Art = picture;
            return;
        }
        ResetDefaultHead();
        if (!HeadPictures.IsOurs(url))
            ShowLate(url, usecache, delay).Forget();
    }

    /// <summary>A row of a list may have passed on to another player by the time that the picture arrives.</summary>
    private async Task ShowLate(string asked, bool usecache, float delay)
    {
        if (delay > 0)
            await Clock.Delay(delay);
        if (usecache && Art.FromEncoded(Record.LoadFileByBytes(OwnPicture) ?? []) is { } own)
            HeadPictures.Keep(asked, own);
        if (await HeadPictures.Fetch(asked) is not { } picture || Gone || asked != url)
            return;
        photo.Art = picture;
        onPhotoLoaded?.Invoke(picture);
    }
}
