namespace Zumbrile;

/// <summary>The line that a logic level belongs to.</summary>
public enum LogicGameMode
{
    None = 0,
    Normal = 1,
    Activity = 2,
}
