/*
 * Names groups and labels as constants, so that the code that uses them shares one spelling of
 * each.
 */
namespace Tovel.Game;

/// <summary>Groups and labels of preloaded content.</summary>
public static class PreLoadConst
{
    public const string preload_Asset = "preloadAsset";
    public const string preload_Prefab = "preloadPrefab";
    public const string preload_Txt = "preloadTxt";
    public const string Sprite_Image = "Sprite";
    public const string Label_config = "config";
    public const string Label_Prefab = "prefab";
}
