namespace Tovel.Game;

/// <summary>What a month of daily puzzles has come to: the days won, and, once it has been left, its stars and its claimed steps.</summary>
public sealed class DailyMonth
{
    public List<string> Won = [];
    public int Stars;
    public string Claimed = "0,0,0,0";
}
