/*
 * Holds one answer and its clue, takes typed letters, and draws the square to suit its state. Init
 * must come first, since drawing asks the board which squares are solved or led to. Each change of
 * state goes through SetState, which redraws with UpdateVisuals and from there ShowInput or
 * ShowClue. Keys reach HandleInput from the board, CheckAnswer compares, and Solve makes the
 * answer stay; for a hint the board calls Solve directly. A square redraws only itself, so the
 * board has to refresh the others.
 */
using System.Text.RegularExpressions;

namespace Zumbrile;

/// <summary>A square of the logic page: first the place for an answer, then the answer and a clue that leads to another square.</summary>
public sealed partial class Cell : Component
{
    public const int LongestInput = 25;

    private const string LabelTag = "<color=#c705ff>", LabelEnd = "</color>";
    private const int ShortAnswer = 11;
    private const float BlinkSeconds = 0.5f, FlashSeconds = 0.5f;

    /// <summary>Its label, such as "B2".</summary>
    public string position = "";

    public Label topLeftText = null!;

    /// <summary>What is typed, with a dash for each letter that is still missing.</summary>
    public Label inputText = null!;

    public Label answerText = null!;
    public Panel title = null!, face = null!, greenBG = null!, redBG = null!;
    public Node frame = null!, caret = null!;
    public Button selectButton = null!;

    private Routine? blinking;
    private Board board = null!;
    private string clue = "";

    /// <summary>The states of a square; the last two are solved, with the clue in colour or put aside by the player.</summary>
    public enum CellState { Unselected, Selected, Highlighted, NonHighlighted }

    public CellState currentState { get; private set; }

    /// <summary>Trimmed and in capitals.</summary>
    public string answer { get; private set; } = "";

    /// <summary>What has been typed.</summary>
    public string input { get; private set; } = "";

    /// <summary>What a solved square says of others, with its own word.</summary>
    public string Saying => $"<b><color=leaf.mark>{answer}</color></b>  {ClueWithChips}";

    public bool IsSolved => currentState is CellState.Highlighted or CellState.NonHighlighted;

    /// <summary>The squares that the clue speaks of.</summary>
    public IReadOnlyList<string> Targets { get; private set; } = [];

    private string ClueWithChips => Labels().Replace(clue, match => Chip(match.Groups[1].Value));

    public void Init(string pos, string ans, string ansText, Board board)
    {
        this.board = board;
        (position, answer, clue) = (pos, ans.Trim().ToUpperInvariant(), ansText);
        Targets = [.. Labels().Matches(clue).Select(match => match.Groups[1].Value)];
        topLeftText.Text = pos;
        selectButton.Click.Add(HandleClick);
        SetState(CellState.Unselected);
    }

    public void SetState(CellState state)
    {
        currentState = state;
        // Only the chosen square holds input, so leaving or solving it drops the letters. This
        // comes before the drawing, which reads them.
        if (state != CellState.Selected)
            input = "";
        UpdateVisuals();
    }

    public void HandleClick()
    {
        switch (currentState)
        {
            case CellState.Unselected:
                board.SelectCell(this);
                PlaySound("clickwordcell.wav");
                break;
            case CellState.Selected:
                board.SelectCell(null);
                PlaySound("clickdown.wav");
                break;
            default:
                // A solved square only switches between its two looks. Both count as solved, so
                // the board's choice and the other squares need no update.
                SetState(currentState == CellState.Highlighted ? CellState.NonHighlighted : CellState.Highlighted);
                break;
        }
    }

    public void HandleInput(KeyBoard key)
    {
        switch (key)
        {
            // No space at the start and never two in a row. One at the end is allowed, and
            // CheckAnswer trims it.
            case KeyBoard.Space when input != "" && !input.EndsWith(' ') && input.Length < LongestInput:
                input += " ";
                break;
            case KeyBoard.Delete when input != "":
                input = input[..^1];
                break;
            // Keys up to Z in the enum's order add their own name as text.
            case <= KeyBoard.Z when input.Length < LongestInput:
                input += key;
                break;
        }
        ShowInput();
    }

    /// <summary>A wrong answer is taken away, a right one stays for good.</summary>
    public bool CheckAnswer()
    {
        // The comparison is exact but for outer spaces: the answer is already in capitals, and a
        // space inside it has to be typed.
        bool right = input.Trim() == answer;
        if (right)
        {
            Solve();
        }
        else
        {
            input = "";
            ShowInput();
            PlaySound("wordWrong.wav");
            Flash(redBG);
            face.Node.Shake(0.4f, 14, 4);
        }
        return right;
    }

    public void Solve()
    {
        SetState(CellState.Highlighted);
        PlaySound("finger.wav");
        Flash(greenBG);
        Node.Get<Animator>()?.Play("solved");
    }

    /// <summary>Also to be called when another square is chosen or solved: the labels in the clue show what they lead to.</summary>
    public void UpdateVisuals()
    {
        bool selected = currentState == CellState.Selected;
        inputText.Node.Active = !IsSolved;
        answerText.Node.Active = IsSolved;
        frame.Active = selected;
        face.Look = selected ? "logic-typing" : IsSolved ? "logic-solved" : "logic-open";
        var (label, colour) = selected ? ("typing", "sun.mark") : IsSolved ? ("solved", "white")
            : board.IsAimedAt(position) ? ("next", "grape.mark") : ("open", "soft");
        title.Look = "logic-label-" + label;
        topLeftText.Colour = Colour.Parse(colour);
        if (IsSolved)
            ShowClue();
        else
            ShowInput();
        // Each redraw of a chosen square starts a new blink, so the old one, which never ends by
        // itself, must stop first.
        blinking?.Stop();
        caret.Active = selected;
        if (selected)
            blinking = StartRoutine(Blink());
    }

    /// <summary>
    /// The lazy match ends at the nearest closing tag; a greedy one would take two labels in one
    /// clue, and the words between them, as a single label.
    /// </summary>
    [GeneratedRegex($"{LabelTag}(.*?){LabelEnd}")]
    private static partial Regex Labels();

    private void ShowClue()
    {
        // A clue fades once it has nothing left to lead to. With no labels in it, All is true and
        // it fades at once.
        bool aside = currentState == CellState.NonHighlighted || Targets.All(board.IsSolved);
        string size = answer.Length > ShortAnswer ? "40" : "48";
        answerText.Text = $"<b><size={size}><color={(currentState == CellState.NonHighlighted ? "soft" : "leaf.mark")}>{answer}</color></size></b><br>{ClueWithChips}";
        answerText.Colour = Colour.Parse(aside ? "soft" : "ink");
    }

    private string Chip(string label)
    {
        if (currentState == CellState.NonHighlighted || board.IsSolved(label))
            return $"<b>{label}</b>";
        string hue = board.curCell?.position == label ? "sun" : "grape";
        return $"<mark={(hue == "sun" ? "sun.base" : "grape.tint")}><color={hue}.mark><b>{label}</b></color></mark>";
    }

    private void ShowInput()
    {
        // One dash for each letter beyond what is typed, and two blanks for a space. ICE CREAM
        // after ICE leaves the blanks and five dashes; input as long as the answer or longer
        // leaves none.
        string dashes = string.Concat(answer.Skip(input.Length).Select(letter => letter == ' ' ? "  " : " –"));
        if (input == "")
            dashes = dashes.TrimStart();
        inputText.Text = $"{input}<color={(currentState == CellState.Selected ? "sun.foot" : "faint")}>{dashes}</color>";
        // This index is one past the last typed character, so the box is read only once the new
        // text is set.
        var end = inputText.CharacterBox(input.Length);
        caret.Offset = new(end.Left + 2, 0);
    }

    private void Flash(Panel light)
    {
        // Stops a flash that is still running, so that a second wrong answer soon after the first
        // starts again from nothing.
        light.Node.KillTweens();
        light.Node.Active = true;
        light.Node.Alpha = 0;
        light.Node.TweenAlpha(1, FlashSeconds).Then(() => light.Node.TweenAlpha(0, FlashSeconds).Then(() => light.Node.Active = false));
    }

    private IEnumerator Blink()
    {
        for (bool shown = true; ; shown = !shown)
        {
            caret.Alpha = shown ? 1 : 0;
            yield return Wait.Seconds(BlinkSeconds);
        }
    }
}
