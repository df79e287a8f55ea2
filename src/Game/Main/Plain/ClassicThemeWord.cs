using System.Text;

namespace Tovel.Game;

/// <summary>The word that the rows spell. Its only clue is what stands of it already.</summary>
public sealed class ClassicThemeWord(BaseCellManager board, string answer)
    : ClassicUpgradeVerticalWord(board, new ClassicUpgradeQuestion { Answer = answer.ToUpperInvariant() })
{
    /// <summary>The runs of squares that stand below each other.</summary>
    public IEnumerable<List<BaseCell>> Parts
    {
        get
        {
            int from = 0;
            for (int next = 1; next <= Cells.Count; next++)
            {
                if (next < Cells.Count && Cells[next].ColIndex == Cells[from].ColIndex)
                    continue;
                yield return Cells[from..next];
                from = next;
            }
        }
    }

    /// <summary>A line for each letter that is not known yet; a change of column begins a new part.</summary>
    public override string GetWordQuestion()
    {
        var text = new StringBuilder();
        foreach (var part in Parts)
        {
            if (text.Length > 0)
                text.Append(' ');
            part.ForEach(square => text.Append(square.State == CellState.filled ? square.Answer : "_"));
        }
        return text.ToString();
    }

    public override string GetDisplayQuestion() => GetWordQuestion();

    public override void DisAppear()
    {
    }
}
