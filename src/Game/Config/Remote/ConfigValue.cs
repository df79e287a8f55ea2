using System.Globalization;

namespace Tovel.Game;

/// <summary>One remote value. A reading that doesn't fit its text fails, and so does any reading of a key that nobody knows.</summary>
public readonly record struct ConfigValue(string? Text, bool Fetched = false)
{
    public string StringValue => Text ?? throw new InvalidOperationException("This remote value is unknown, or was read before the defaults.");

    public bool BooleanValue => StringValue.ToLowerInvariant() switch
    {
        "1" or "true" or "t" or "yes" or "y" or "on" => true,
        "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
        _ => throw new FormatException($"The remote value \"{Text}\" is no switch."),
    };

    public long LongValue => long.Parse(StringValue, CultureInfo.InvariantCulture);

    public double DoubleValue => double.Parse(StringValue, NumberStyles.Float, CultureInfo.InvariantCulture);
}
