using Tovel.Game;

namespace TaskSystem;

/// <summary>Opens and closes the exchange shop.</summary>
public static class SummerShopUI_Window
{
    public const string Template = "ActivityTaskShopUI.prefab";

    public static void Show() => EventWindow.Show(Template);

    public static void Hide() => EventWindow.Hide(Template);
}
