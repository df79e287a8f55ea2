using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>What a knowledge card shows.</summary>
public class KnowledgeCardEntity
{
    public string ID = "";
    public string CardTheme = "";
    public string Description = "";
    public string Story = "";
    public int SeriesID = 1;
    public string ImageFileName = "";
    [JsonIgnore] public Art? Image;

    /// <summary>From the content server. A card without a picture is complete at once.</summary>
    public void LoadImage(Action<bool> ok)
    {
        if (string.IsNullOrEmpty(ImageFileName))
        {
            ok(true);
            return;
        }
        EngineCommUtil.LoadBundleCacheImage(ImageFileName, picture =>
        {
            Image = picture ?? Image;
            ok(picture != null);
        });
    }

    /// <summary>From the catalogue.</summary>
    public async Task<bool> LoadLocalImage()
    {
        if (string.IsNullOrEmpty(ImageFileName))
            return false;
        Image ??= await ResourceManager.LoadAsync<Art>(ImageFileName, false);
        return Image != null;
    }
}
