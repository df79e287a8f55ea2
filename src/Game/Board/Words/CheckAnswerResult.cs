namespace Tovel.Game;

/// <summary>What the check of a word found.</summary>
public enum CheckAnswerResult
{
    /// <summary>The word was complete already.</summary>
    none = 0,

    right = 1,

    /// <summary>Wrong or partly right, and the wrong letters are being erased.</summary>
    wrong = 2,

    /// <summary>Not fully typed yet, or wrong while the letters stay.</summary>
    miss = 3,
}
