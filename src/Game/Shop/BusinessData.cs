namespace Tovel.Game;

/// <summary>What the game knows of how the player came to it.</summary>
public sealed class BusinessData : IData
{
    public static string Campaign => Record.GetString("campaign", "");
}
