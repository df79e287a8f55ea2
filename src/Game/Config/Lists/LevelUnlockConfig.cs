namespace Tovel.Game;

/// <summary>Within a range of main levels, every IntervalLevel wins open LogicLevel logic puzzles.</summary>
public sealed class LevelUnlockConfig
{
    public int ClassicStartLevel;
    public int ClassicEndLevel;
    public int IntervalLevel;
    public int LogicLevel;
}
