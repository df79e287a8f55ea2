namespace Tovel.Game;

/// <summary>The tutorials of the main line's crosswords.</summary>
public enum ClassicCrossGuide
{
    none,
    hint1,
    hint2,
    hint3,
    hint4,
    ball,
    doubleStar,
    welcome,
    welcome2,
    picWord,
    linkWord,
    feedback,
    hardTip,
    hardTip2,
    firstWordPuzzle,
    firstWordPuzzle2,
    circle,
}
