namespace Tovel.Game;

/// <summary>The six categories with which every daily clue is tagged.</summary>
public sealed class WordCategorySystem : ISystem
{
    private readonly List<WordCategoryEntity> cateList =
        [new(1, "Entertainment"), new(2, "Science"), new(3, "Geography"), new(4, "Language"), new(5, "History"), new(6, "Lifestyle")];

    public List<int> GetAllIDs() => cateList.ConvertAll(category => category.ID);

    public WordCategoryEntity? GetCategory(int id) => cateList.Find(category => category.ID == id);

    public string GetCategoryName(int id) => GetCategory(id)?.Name ?? "unknown";

    public Art? GetCategoryIcon(int id) => GetCategory(id)?.Icon;
}

/// <summary>A category of words.</summary>
public sealed record WordCategoryEntity(int ID, string Name)
{
    public Art? Icon => Art.Named("people/category-" + Name.ToLowerInvariant());
}
