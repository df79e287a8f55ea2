/*
 * Passes requests for assets on to ResourceManager, and those for an item's picture to XUtils.
 */
namespace Framework;

/// <summary>Assets for the features of events.</summary>
public static class ResMgr
{
    public static Art? LoadSprite(string path) => ResourceManager.LoadSprite(path);

    public static T? LoadSync<T>(string path) where T : class => ResourceManager.LoadAsset<T>(path);

    public static Task<T?> LoadAsync<T>(string path) where T : class => ResourceManager.LoadAsync<T>(path);

    public static Node? InstantiateWaitForCompletion(string key, Node? parent) => ResourceManager.InstantiateWaitForCompletion(key, parent);

    /// <summary>
    /// The sub-id goes along as text even when it is 0, unlike in ItemMgr.AddItems, which sends
    /// null then.
    /// </summary>
    public static string? GetImgResourceByItem(ItemData item) => XUtils.GetImgResourceByItem(item.itemType, item.subId.ToString());

    public static string? GetImgResourceByItem(InventoryInfo item) => XUtils.GetImgResourceByItem(item);
}
