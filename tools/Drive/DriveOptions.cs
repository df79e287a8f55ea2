/*
 * Turns the command line into one record by recursion: each arm of Read takes the words it knows
 * off the front and leaves the rest to With. An unknown word or a number that can't be parsed
 * makes the whole result null, wherever it stands. The same record travels to the game's process
 * as JSON behind --inside.
 */
namespace Tovel.Drive;

/// <summary>What the command line says.</summary>
sealed record DriveOptions
{
    public string? Store { get; init; }
    public string? Script { get; init; }
    public string? Date { get; init; }
    public string Size { get; init; } = "1080x1920";
    public double Scale { get; init; } = 1;
    public int Seed { get; init; } = 1;
    public bool Develop { get; init; }
    public bool Verbose { get; init; }

    /// <summary>This process is the one that holds the game.</summary>
    public bool Inside { get; init; }

    /// <summary>Null if the words make no sense.</summary>
    public static DriveOptions? Read(string[] args) => args switch
    {
        [] => new(),
        ["--inside", var json] => Json.Read<DriveOptions>(json)! with { Inside = true },
        ["--store", var folder, .. var rest] => With(rest, options => options with { Store = folder }),
        ["--size", var size, .. var rest] => With(rest, options => options with { Size = size }),
        ["--date", var date, .. var rest] => With(rest, options => options with { Date = date }),
        ["--scale", var text, .. var rest] when double.TryParse(text, out double scale) => With(rest, options => options with { Scale = scale }),
        ["--seed", var text, .. var rest] when int.TryParse(text, out int seed) => With(rest, options => options with { Seed = seed }),
        ["--develop", .. var rest] => With(rest, options => options with { Develop = true }),
        ["--verbose", .. var rest] => With(rest, options => options with { Verbose = true }),
        [[not '-', ..] script, .. var rest] => With(rest, options => options with { Script = script }),
        _ => null,
    };

    /// <summary>
    /// The rest is read first and the change applied on top, so of a repeated option the first
    /// wins: "--seed 1 --seed 2" sets 2, then overwrites it with 1.
    /// </summary>
    static DriveOptions? With(string[] rest, Func<DriveOptions, DriveOptions> change) => Read(rest) is { } options ? change(options) : null;
}
