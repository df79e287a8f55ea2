using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A clue that may come with a picture.</summary>
public abstract class PicturedQuestion : BaseQuestionEntity
{
    public string SpriteName = "";
    [JsonIgnore] public Art? ImageSprite;

    [JsonIgnore] public bool HasPicture => !string.IsNullOrEmpty(SpriteName);
}
