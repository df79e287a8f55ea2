using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A clue that may come with a picture, or with a video that has one.</summary>
public abstract class PicturedQuestion : BaseQuestionEntity
{
    public string SpriteName = "";
    public string VideoName = "";
    [JsonIgnore] public Art? ImageSprite;

    [JsonIgnore] public bool HasPicture => !string.IsNullOrEmpty(SpriteName);
}
