namespace Tovel.Game;

/// <summary>A letter that may fly or be flown to, with those of its words that take part.</summary>
public sealed class TheFlyCrossCell(BaseCell cell, TheFlyCrossWord? across, TheFlyCrossWord? down)
{
    public readonly BaseCell cell = cell;
    public readonly TheFlyCrossWord? HWord = across;
    public readonly TheFlyCrossWord? VWord = down;

    /// <summary>Some letter flies here.</summary>
    public bool isUsed;

    /// <summary>It flies somewhere itself.</summary>
    public bool isFlyOut;

    public IEnumerable<TheFlyCrossWord> Words => new[] { HWord, VWord }.OfType<TheFlyCrossWord>();
}
