using Zumbrile.Model;

namespace Zumbrile;

/// <summary>A level, if there is one, with the player's progress in it.</summary>
public sealed class LevelWrapper(LogicProcessData processData, Level? level, int? levelId = null)
{
    /// <summary>What the level counts as. In an event's line another page may stand behind it.</summary>
    public int? levelId = levelId ?? level?.id;

    public LogicProcessData processData = processData;
    public Level? level = level;
}

/// <summary>The wrong answers and the solved cells of a level, the cells by their label.</summary>
public sealed class LogicProcessData
{
    public int wrongCount;
    public Dictionary<string, bool> cellState = [];
}
