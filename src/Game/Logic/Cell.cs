namespace Zumbrile;

/// <summary>A cell of the logic board, as far as the rules know it.</summary>
public sealed class Cell : Component
{
    /// <summary>Its label, such as "B2".</summary>
    public string position = "";
}
