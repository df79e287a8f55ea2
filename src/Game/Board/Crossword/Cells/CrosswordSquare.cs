using System.Numerics;

namespace Tovel.Game;

/// <summary>A square of any crossword, with the number of the clue that begins here.</summary>
public class CrosswordSquare : BaseCell
{
    private const float SmallestNumber = 28, NumberSize = 40;
    private const float LetterShare = 0.55f;

    /// <summary>In squares smaller than this the number, which must stay legible, needs more of the room.</summary>
    private const float CrowdedSize = 80, CrowdedShare = 0.5f, CrowdedDrop = 0.17f;

    /// <summary>How far the letter makes room for the number above it.</summary>
    protected const float LetterDrop = 0.125f;

    public Label numText = null!;

    /// <summary>The square looks different now: its copy beside a clue's picture follows it.</summary>
    public event Action? Updated;

    protected override bool IsTappedAgain => base.IsTappedAgain || CellManager.CurCell == this;

    /// <summary>The current word stands out whole, also where solved words cross it.</summary>
    protected virtual string RestingLook =>
        curSelectedWord is { IsComplete: false } ? bg_sprite_current_word :
        State == CellState.filled ? bg_sprite_filled :
        bg_sprite_normal;

    public override void Resize(float cellSize)
    {
        base.Resize(cellSize);
        bool crowded = cellSize < CrowdedSize;
        letterText.SetSize(cellSize * (crowded ? CrowdedShare : LetterShare));
        numText.FontSize = Math.Max(NumberSize, SmallestNumber * DrawnSize / cellSize);
        letterText.Node.LayoutPosition -= new Vector2(0, cellSize * (crowded ? CrowdedDrop : LetterDrop));
    }

    public override void SetParentWord(BaseWord word)
    {
        if (word is CrosswordWord { Question.Number: var number } && word.Cells[0] == this)
        {
            numText.Text = $"{number}";
            Resize(CellSize);
        }
        base.SetParentWord(word);
    }

    public override void UpdateContent()
    {
        base.UpdateContent();
        Colour();
        Updated?.Invoke();
    }

    protected virtual void Colour()
    {
        if (State != CellState.none && !Has(Flag_Wrong) && !Has(Flag_HintSel) && !IsFocused)
            bgImage.Look = RestingLook;
    }
}
