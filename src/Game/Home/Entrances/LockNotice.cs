namespace Tovel.Game;

/// <summary>Tells the player at which level a locked entrance opens.</summary>
public static class LockNotice
{
    public static void Show(string text, Scripts_Game.Views.Type icon) =>
        UIManager.OpenUIAsync("IconNotice.prefab", OpenType.Replace, null, text, icon);

    public static void ShowForRanks() =>
        UIManager.OpenUIAsync("CommonNotice_Level.prefab", OpenType.Replace, null, "Level 1", CommonNotice.IconType.rank);
}
