namespace Tovel.Game;

/// <summary>One paid impression as the mediation SDK tells it, with its revenue in US dollars.</summary>
public readonly record struct AdImpressionData(string? NetworkName, string? Placement, double Revenue);
