using System.Numerics;

namespace Tovel.Game;

/// <summary>A picture of the jigsaw, its number of pieces, and what it says when it is whole.</summary>
public sealed class JigsawImageContent(string title, string url, int size, string desc)
{
    public string title = title;
    public string url = url;
    public int size = size;
    public string desc = desc;

    /// <summary>The size of a piece on the page.</summary>
    public Vector2 cellSize = size switch
    {
        1 => new(871, 861),
        4 => new(435.5f, 431),
        9 => new(290.3f, 287),
        16 => new(217.7f, 215.3f),
        _ => default,
    };
}

/// <summary>The pieces of a picture that have been uncovered, as they are stored.</summary>
public sealed class SpringActivityData
{
    public int Index;
    public List<int> UnlockedSet = [];
    public bool IsCompleted;
    public int Size;
}

/// <summary>The flowers and pieces as they stand now.</summary>
public readonly record struct SpringFlowerContext(
    int costFlowerOneTime, int ownedFlowerCount, int maxFlowerCount, int availableFlowerCount, int curPicIndex, int curPicBlockCount, int curPicUnlockCount)
{
    public int availableBlockCount => availableFlowerCount / costFlowerOneTime;

    public bool CanUnlock => availableBlockCount > 0 && curPicUnlockCount < curPicBlockCount;
}
