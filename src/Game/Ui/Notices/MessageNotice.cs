namespace Tovel.Game;

/// <summary>A short remark on what the player has just tried. Its argument is the text.</summary>
public sealed class MessageNotice : DroppingNotice
{
    public static void Show(string text) => UIManager.OpenUIAsync("MessageNotice.prefab", OpenType.Over, null, text);
}
