using System.Numerics;

namespace Tovel.Game;

/// <summary>A small square that spells the answer on the rating panel.</summary>
public sealed class ClassicQuestionRateCell : Component
{
    public CellLetter letter = null!;

    public void Init(float cellSize, string text)
    {
        Node.Size = new Vector2(cellSize);
        letter.SetSize(0.6f * cellSize);
        letter.text = text;
    }
}
