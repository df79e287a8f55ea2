namespace Tovel.Game;

/// <summary>Defaults of remote values that features know by name.</summary>
public static class ConfigDefault
{
    public static string TilePopupConfigDefault => FireBaseSDK.defaultDic["TilePopupConfig"];
}
