namespace Tovel.Sounds;

/// <summary>An effect or a piece of music, with all the names by which the game asks for it.</summary>
abstract record Sound(string[] Names)
{
    /// <summary>Its own lines of the score: while they stay the same, so does the sound.</summary>
    public required string Source { get; init; }

    /// <summary>The left and the right channel.</summary>
    public abstract float[][] Render(Score score);

    public abstract Report Measure(float[][] sound);
}
