namespace Tovel.Game;

/// <summary>Puts a property or method of <see cref="SROptions"/> on the developer's page: under which heading, by which label, and what it does.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class OptionAttribute(string group, string label, string meaning) : Attribute
{
    public string Group => group;
    public string Label => label;
    public string Meaning => meaning;

    /// <summary>Lower ones stand first in their group, and those without a number last.</summary>
    public int Sort { get; set; } = int.MaxValue;

    public double Min { get; set; } = double.NegativeInfinity;
    public double Max { get; set; } = double.PositiveInfinity;

    /// <summary>With a step, the value is changed by two buttons.</summary>
    public double Step { get; set; }
}
