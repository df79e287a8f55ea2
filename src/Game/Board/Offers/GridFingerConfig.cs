namespace Game;

/// <summary>When a square offers its letter for a video. Nothing publishes it, so it stays closed.</summary>
public sealed class GridFingerConfig
{
    public bool IsOpen;
    public int BeginLevel;

    /// <summary>Seconds without an answer after which there is a badge anyway.</summary>
    public int IntervalTime = 30;

    /// <summary>Wrong tries at one word that call for a badge.</summary>
    public int SingleWordWrongCount = 5;

    /// <summary>So many words with so many wrong tries each call for one, too.</summary>
    public int MultiWordCount = 4, MultiWordWrongCount = 2;
}
