namespace Tovel.Game;

/// <summary>The pets.</summary>
public sealed class Pets : BaseSheet<Pets_Data>;

/// <summary>A pet; prefab names its template, without ".prefab".</summary>
public sealed class Pets_Data : BaseExcelData
{
    public string prefab = "";
    public string name = "";
    public string bgSprite = "";
    public string theme = "";
    public string des = "";
    public string SiereName = "";
    public string PreloadingImage = "";
}
