using System.Numerics;

namespace Tovel.Game;

/// <summary>A square that may be circled, lit for a related clue, or marked wrong.</summary>
public class ClassicCrossCell : CrosswordSquare
{
    private const float NarrowShare = 0.46f, NarrowCircle = 0.8f;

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

    protected override string RestingLook =>
        IsWrong ? bg_sprite_error :
        curSelectedWord is { IsComplete: false } ? base.RestingLook :
        light2 ? bg_sprite_light2 :
        light ? bg_sprite_light :
        base.RestingLook;

    private ClassicCrossCellManager Board => (ClassicCrossCellManager)CellManager;

    public override void Init(BaseCellManager cellManager, string? answerLetter, int row, int index, float cellSize)
    {
        HintPriority = 0;
        wrongLetter = "";
        light = light2 = false;
        base.Init(cellManager, answerLetter, row, index, cellSize);
        circleUI.Active = IsCircleCell;
    }

    /// <summary>In a circle the letter stays in the middle; beside a number both step aside.</summary>
    public override void Resize(float cellSize)
    {
        base.Resize(cellSize);
        if (!IsCircleCell)
            return;
        letterText.Node.LayoutPosition = bgImage.Node.LayoutBox.Middle;
        if (numText.Text == "")
            return;
        letterText.SetSize(cellSize * NarrowShare);
        letterText.Node.LayoutPosition += new Vector2(cellSize, -cellSize) * LetterDrop;
        circleUI.SetScale(NarrowCircle);
        circleUI.LayoutPosition = letterText.Node.LayoutPosition;
    }

    public override void SetParentWord(BaseWord word)
    {
        HintPriority = Math.Max(HintPriority, word.GetHintOrder());
        base.SetParentWord(word);
    }

    protected override void Colour()
    {
        base.Colour();
        if (IsWrong)
            letterText.color = WrongTextColor;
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
