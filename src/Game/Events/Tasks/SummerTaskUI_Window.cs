namespace Tovel.Game;

/// <summary>Opens and closes the window of the event's tasks.</summary>
public static class SummerTaskUI_Window
{
    public const string Template = "ActivityTaskUI.prefab";

    public static void Show() => EventWindow.Show(Template);

    public static void Hide() => EventWindow.Hide(Template);
}
