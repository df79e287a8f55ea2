using Zumbrile.Model;

namespace Zumbrile;

/// <summary>A level, if there is one, with the player's progress in it.</summary>
public sealed class LevelWrapper(LogicProcessData processData, Level? level)
{
    public LogicProcessData processData = processData;
    public Level? level = level;
}

/// <summary>The wrong answers and the solved cells of a level, the cells by their label.</summary>
public sealed class LogicProcessData
{
    public int wrongCount;
    public Dictionary<string, bool> cellState = [];
}
