using System.Numerics;

namespace Tovel.Game;

/// <summary>A square of a crossword, with the number of the clue that begins here. It may be circled, lit for a related clue, or marked wrong.</summary>
public class ClassicCrossCell : BaseCell
{
    private const float SmallestNumber = 28, NumberSize = 40;
    private const float LetterShare = 0.55f, LetterDrop = 0.125f;

    public Label numText = null!;
    public Node circleUI = null!;

    /// <summary>The looks of related words: of the current one, and of the circle under the cursor.</summary>
    public string bg_sprite_light = "", bg_sprite_light2 = "";

    private bool light, light2;
    private string wrongLetter = "";

    /// <summary>The name of its group of circles, if it has one.</summary>
    public string? CircleTag { get; set; }

    public bool IsCircleCell => !string.IsNullOrEmpty(CircleTag);

    /// <summary>Letters fly to the squares with the highest first.</summary>
    public int HintPriority { get; private set; }

    /// <summary>Holds a letter that was checked and found wrong.</summary>
    public bool IsWrong => State == CellState.inputted && inputLetter == wrongLetter;

    public bool IsEmpty => State == CellState.normal || IsWrong;

    /// <summary>The square looks different now: its copy beside a clue's picture follows it.</summary>
    public event Action? Updated;

    protected override bool IsTappedAgain => base.IsTappedAgain || CellManager.CurCell == this;

    /// <summary>The current word stands out whole, also where solved words cross it.</summary>
    private string RestingLook =>
        IsWrong ? bg_sprite_error :
        curSelectedWord is { IsComplete: false } ? bg_sprite_current_word :
        light2 ? bg_sprite_light2 :
        light ? bg_sprite_light :
        State == CellState.filled ? bg_sprite_filled :
        bg_sprite_normal;

    private ClassicCrossCellManager Board => (ClassicCrossCellManager)CellManager;

    public override void Init(BaseCellManager cellManager, string? answerLetter, int row, int index, float cellSize)
    {
        HintPriority = 0;
        wrongLetter = "";
        light = light2 = false;
        base.Init(cellManager, answerLetter, row, index, cellSize);
        circleUI.Active = IsCircleCell;
    }

    /// <summary>The letter makes room for the number above it.</summary>
    public override void Resize(float cellSize)
    {
        base.Resize(cellSize);
        letterText.SetSize(cellSize * LetterShare);
        numText.FontSize = Math.Max(NumberSize, SmallestNumber * DrawnSize / cellSize);
        if (!IsCircleCell)
            letterText.Node.LayoutPosition -= new Vector2(0, cellSize * LetterDrop);
    }

    public override void SetParentWord(BaseWord word)
    {
        HintPriority = Math.Max(HintPriority, word.GetHintOrder());
        if (word is ClassicCrossNormalWord { Question.Number: var number } && word.Cells[0] == this)
            numText.Text = $"{number}";
        base.SetParentWord(word);
    }

    public override void UpdateContent()
    {
        base.UpdateContent();
        if (State != CellState.none && !Has(Flag_Wrong) && !Has(Flag_HintSel) && !IsFocused)
            bgImage.Look = RestingLook;
        if (IsWrong)
            letterText.color = WrongTextColor;
        Updated?.Invoke();
    }

    public override void InputLetter(string letter)
    {
        if (letter != Letter && State == CellState.inputted)
            AllowCheck();
        base.InputLetter(letter);
    }

    public override void CheckAnswer()
    {
        if (Board.SeeWrong)
            Mark();
        base.CheckAnswer();
    }

    public override void AutoHintFillCheckAnswer()
    {
        if (Board.SeeWrong)
            Mark();
        base.AutoHintFillCheckAnswer();
    }

    /// <summary>Fixes a typed letter that is right, and marks one that is wrong.</summary>
    public void Mark()
    {
        if (State != CellState.inputted)
            return;
        if (CellInputRight())
            SetFilled(true);
        else
            SetWrong(true);
    }

    public void SetWrong(bool wrong)
    {
        wrongLetter = wrong ? inputLetter : "";
        UpdateContent();
    }

    public void HighLight(bool lit)
    {
        light = lit;
        UpdateContent();
    }

    public void HighLight2(bool lit)
    {
        light2 = lit;
        UpdateContent();
    }

    private void AllowCheck()
    {
        foreach (var word in new[] { horizontalWord, verticalWord }.OfType<ClassicCrossNormalWord>())
            word.CanCheck = true;
    }
}
