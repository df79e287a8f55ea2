using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Draws any player's avatar in its frame.</summary>
public sealed class HeadDisplay : Component
{
    private const string DefaultPicture = "pp_1.png";
    private const int LongestPictureName = 30;

    public Picture headerImg = null!, headerFrameImg = null!;
    public Node headerFrameEffectContent = null!;

    /// <summary>Counts the redraws, so that what arrives late for an earlier one is dropped.</summary>
    private int drawing;

    public string? headUrl { get; private set; }

    public string? headFrameId { get; private set; } = "";

    /// <summary><paramref name="headUrl"/> is the name of a picture or, if it is long, its address.</summary>
    public void SetData(string? headUrl, string? headId, string? headFrameId)
    {
        this.headUrl = headUrl;
        this.headFrameId = headFrameId;
        UpdateContent();
    }

    public void ResetData()
    {
        drawing++;
        headUrl = null;
        headFrameId = "";
        RemoveEffect();
    }

    public void UpdateContent()
    {
        drawing++;
        if (string.IsNullOrEmpty(headUrl))
            headUrl = DefaultPicture;
        if (headUrl.Length > LongestPictureName)
            ShowFromWeb(headUrl, drawing).Forget();
        else
            headerImg.Art = HeadPictures.Known(headUrl) ?? PictureOf(headUrl) ?? PictureOf(DefaultPicture);

        if (AppEngine.GetSystem<HeadSystem>().GetHeadFrame(headFrameId) is not { } frame)
            return;
        headerFrameImg.Art = PictureOf(frame.Resource);
        RemoveEffect();
        if (frame.EffectRes.Trim().Length > 1)
            ShowEffect(frame.EffectRes + ".prefab", drawing).Forget();
    }

    private async Task ShowFromWeb(string address, int asked)
    {
        // A reused row must not show its former player meanwhile.
        headerImg.Art = HeadPictures.Known(address) ?? PictureOf(DefaultPicture);
        if (await HeadPictures.Fetch(address) is { } picture && asked == drawing && !Gone)
            headerImg.Art = picture;
    }

    private async Task ShowEffect(string name, int asked)
    {
        if (await ResourceManager.LoadAsync<Template>(name) is { } effect && asked == drawing && !Gone)
            ObjectPoolManager.ResetRecttransform(effect.Make(headerFrameEffectContent));
    }

    private void RemoveEffect() => headerFrameEffectContent.Children.ToList().ForEach(effect => effect.DestroyNow());
}
