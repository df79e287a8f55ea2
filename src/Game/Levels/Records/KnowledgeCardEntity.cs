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
}
