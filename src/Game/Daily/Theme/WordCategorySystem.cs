namespace Tovel.Game;

/// <summary>The six categories with which every daily clue is tagged.</summary>
public sealed class WordCategorySystem : ISystem
{
    private readonly List<WordCategoryEntity> cateList =
    [
        new(1, "Entertainment", "pink"), new(2, "Science", "leaf"), new(3, "Geography", "sun"),
        new(4, "Language", "grape"), new(5, "History", "sky"), new(6, "Lifestyle", "coral"),
    ];

    public List<int> GetAllIDs() => cateList.ConvertAll(category => category.ID);

    public WordCategoryEntity? GetCategory(int id) => cateList.Find(category => category.ID == id);

    public string GetCategoryName(int id) => GetCategory(id)?.Name ?? "unknown";

    public Art? GetCategoryIcon(int id) => GetCategory(id)?.Icon;
}

/// <summary>A category of words, with the hue of its field on the wheel.</summary>
public sealed record WordCategoryEntity(int ID, string Name, string Hue)
{
    public Art? Icon => Art.Named("people/category-" + Name.ToLowerInvariant());
}
