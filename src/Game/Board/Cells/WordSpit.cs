/*
 * Scales the two halves of the mark with the square they belong to.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>The mark between two parts of an answer.</summary>
public sealed class WordSpit : Component
{
    public Node top = null!;
    public Node bottom = null!;
    public float cellnativeSize = 144;
    public float nativesizex = 60;
    public float nativesizey = 50;

    public void SetSize(float cellsize)
    {
        Node.Size = new Vector2(cellsize);
        // With the default values a square of 72 gives a factor of 0.5, so each half is 22.5 wide
        // and 25 high.
        top.Size = bottom.Size = new Vector2(nativesizex * 0.75f, nativesizey) * (cellsize / cellnativeSize);
    }
}
