namespace TaskSystem;

/// <summary>Tells on a win window of the seasonal coins that the win brought; the feature is closed.</summary>
public sealed class SummerCoinSideBar : Component
{
    public static void Show(Node parent, int amount) { }
}
