namespace Zumbrile;

/// <summary>A cell of the logic board. There is no board yet, so this is only what the rules know of a cell.</summary>
public sealed class Cell : Component
{
    /// <summary>Its label, such as "B2".</summary>
    public string position = "";
}
