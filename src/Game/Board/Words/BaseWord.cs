namespace Tovel.Game;

/// <summary>A word of the board.</summary>
public partial class BaseWord
{
    public bool IsComplete { get; set; }
}
