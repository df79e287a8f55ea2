namespace Tovel.Game;

/// <summary>Chance for the picks among rows, list entries and test groups.</summary>
internal static class Dice
{
    private static readonly Random random = new(Device.Seed);

    public static int Next(int below) => random.Next(below);

    public static int Next(int from, int below) => random.Next(from, below);
}
