namespace Tovel.Game;

/// <summary>Lets only the uncovered pieces of a picture be seen.</summary>
public sealed class TextureMaskGenerator : Component
{
    public PuzzlePicture targetImage = null!;

    /// <summary>For a picture of so many pieces, of which these are uncovered.</summary>
    public void SetMaskTexture(int size, List<int> maskList)
    {
        targetImage.Across = (int)Math.Sqrt(size);
        targetImage.Mask = maskList.Aggregate(0UL, (mask, piece) => mask | 1UL << piece);
    }
}
