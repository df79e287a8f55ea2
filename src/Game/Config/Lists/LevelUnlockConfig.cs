namespace Tovel.Game;

/// <summary>Within a range of main levels, every IntervalLevel wins open LogicLevel logic puzzles.</summary>
[ListFile("android_logicpuzzleconfig_default.json", WithEvents = true)]
public sealed class LevelUnlockConfig
{
    public int ClassicStartLevel;
    public int ClassicEndLevel;
    public int IntervalLevel;
    public int LogicLevel;
}
