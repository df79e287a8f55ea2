namespace Tovel.Game;

/// <summary>The words and cells of a board.</summary>
public partial class BaseCellManager
{
    public List<BaseWord> Words { get; } = [];

    public int WrongTimes { get; set; }
}
