/*
 * Draws one square of the main board and answers taps on it, on top of what BaseCell does. Init
 * clears the marks of the square, SetParentWord ties it to a row or a word that runs down, and
 * UpdateContent paints it from its flags, state and words. The painting is layered: own face,
 * rainbow, event item, then link look, where a later layer may replace the background of an
 * earlier one. Taps on a locked row stop in OnClick.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>A square of the main board. It belongs to its row, and perhaps to a word that runs down through it.</summary>
public class ClassicUpgradeCell : BaseCell
{
    public enum FlagType { None = 0, Pic = 1, Video = 2 }

    public const float BombOffset = 50;
    public const ushort Flag_Rainbow = 256;
    private const float VerticalSeconds = 0.667f;

    // Names of looks for the face.
    public string bg_sprite_solution_word = "";
    public string bg_sprite_rainbow_word = "";
    public string bg_sprite_rainbow_wrongword = "";
    public string bg_sprite_locked_word = "";
    public string bg_sprite_link_word = "";

    public Colour LinkTextColor;
    public Colour SolutionTextColor;

    /// <summary>The rims of the rainbow row, from its first square to its last.</summary>
    public Colour[] RainbowColors = [];

    /// <summary>Beside smaller squares than this, a row's number shrinks no further.</summary>
    private const float SmallestNumberedSquare = 98;

    public Template? EffectPrefab_CorrectVertical;
    public Node coinImg = null!;
    public Node lockImg = null!;
    public Node OffsetTrans = null!;

    /// <summary>The row's number, beside its first square, on boards whose clues speak of rows.</summary>
    public Label NumText = null!;

    /// <summary>Signs for a square of the hidden word, and for one of a row that the clue speaks of.</summary>
    public Node DownMark = null!, LinkMark = null!;

    public Panel RainbowRim = null!;
    public Node RainbowSelect = null!;
    public Node RainbowLetterOwn = null!;
    public Node RainbowLetterSelect = null!;
    public Node? SpringCommonSelect;
    public Node? SpringCommonLetterOwn;
    public Node? SpringCommonLetterSelect;

    public int rowIndex => RowIndex;
    public FlagType flagType { get; private set; }
    public bool hideWordFlag { get; private set; }
    public bool IsHaveWordFlag => flagType != FlagType.None;
    public ClassicUpgradeCellManager CellMgr => (ClassicUpgradeCellManager)CellManager;
    public ClassicUpgradeLevel? level => CellMgr.level;
    public bool IsLocking => Row is { isLocking: true };
    public override Vector2 Hint2Pos => OffsetTrans.WorldPosition;

    private ClassicUpgradeNormalWord? Row => horizontalWord as ClassicUpgradeNormalWord;
    /// <summary>
    /// Row 2, column 7 gives 207; the letter appended to it keeps the answer (n) and the selection
    /// (c) apart in crash reports.
    /// </summary>
    private int CrashKey => RowIndex * 100 + ColIndex;

    public void Init(ClassicUpgradeCellManager cellManager, UpgradeLevelMode levelMode, string? answerLetter, int row, int col, float cellSize)
    {
        Init(cellManager, answerLetter, row, col, cellSize);
        // Only the top row of a bomb level gets the rainbow and the shift of 50; the other squares
        // leave after the common Init.
        if (levelMode != UpgradeLevelMode.bomb || row != 0)
            return;
        bgFlag |= Flag_Rainbow;
        OffsetTrans.Offset = new Vector2(0, BombOffset);
    }

    public override void Init(BaseCellManager cellManager, string? answerLetter, int row, int index, float cellSize)
    {
        // These are cleared before the base Init, so a square set up again carries no flag or coin
        // over from its last use.
        flagType = FlagType.None;
        hideWordFlag = false;
        coinImg.Active = false;
        base.Init(cellManager, answerLetter, row, index, cellSize);
    }

    public override void SetParentWord(BaseWord word)
    {
        // Only the row decides the flag, and a video name wins over a picture; a word that runs
        // down leaves it as it is.
        if (word is ClassicUpgradeNormalWord { IsHorizontal: true } row)
        {
            if (!string.IsNullOrEmpty(row.Question?.VideoName))
                flagType = FlagType.Video;
            else if (row.Question?.ImageSprite != null)
                flagType = FlagType.Pic;
            CrashReporter.SetCustomKey($"{CrashKey}n", row.Answer);
        }
        base.SetParentWord(word);
    }

    public override void UpdateContent()
    {
        base.UpdateContent();
        if (Has(Flag_Disable))
            return;
        DownMark.Active = verticalWord != null;
        LinkMark.Active = false;
        DrawOwnFace();
        DrawRainbow();
        DrawEventItem();
        // The link look comes last, since it must cover the layers above; a finished game, a hint
        // choice or a wrong word holds it back.
        if (!CellManager.GameFinished && !Has(Flag_HintSel | Flag_Wrong)
            && CellManager.CurWord is ClassicUpgradeNormalWord { LinkWord: { } links } && links.Contains(Row!))
            ShowLinkWordCellBG(true);
        ShowNumber();
    }

    public void ShowNumber()
    {
        bool shown = Row != null && Row.Cells[0] == this && CellMgr.NumbersBeside;
        NumText.Node.Parent!.Active = shown;
        if (!shown)
            return;
        NumText.Text = $"{Row!.Question?.ID}";
        // A square of 70 gives 98 / 70 = 1.4, while one of 98 or more leaves the scale at 1.
        NumText.Node.Parent.SetScale(Math.Max(1, SmallestNumberedSquare / CellSize));
    }

    public void ShowLinkWordCellBG(bool isShow)
    {
        if (State == CellState.none)
            return;
        if (!isShow)
        {
            // Hiding repaints the whole square, so the link look comes straight back if the
            // current word still links to this row.
            UpdateContent();
            return;
        }
        letterText.color = LinkTextColor;
        bgImage.Look = bg_sprite_link_word;
        LinkMark.Active = true;
    }

    public override void OnClick()
    {
        // A locked row makes only a sound; neither the base's handling nor the guide event is
        // reached.
        if (IsLocking)
        {
            PlaySound("clickwordcell.wav");
            return;
        }
        base.OnClick();
        if (State != CellState.none)
            CellManager.GameManager.StateMachine.TriggerEvent(BaseFSMManager.Event_GuideClose_RateReward);
    }

    public override void SetWordSelected(bool sel, BaseWord? word)
    {
        CrashReporter.SetCustomKey($"{CrashKey}c", $"{sel}");
        base.SetWordSelected(sel, word);
    }

    public override void Disappear(float delay)
    {
        if (verticalWord != null)
            PlayCorrectVerticalAni(null);
        else
            Node.TweenAlpha(0.1f, 0.2f);
    }

    public float PlayCorrectVerticalAni(Action? callback)
    {
        cellAnimator?.Play("correct");
        PlayAni(EffectPrefab_CorrectVertical, VerticalSeconds, callback);
        return VerticalSeconds;
    }

    /// <summary>Shows or hides the coin for a rating; false where the square can't carry one.</summary>
    public bool SetCoinActive(bool active)
    {
        if (verticalWord != null || State == CellState.none)
            return false;
        coinImg.Active = active;
        return true;
    }

    public void HidePicWordFlag() => hideWordFlag = true;

    /// <summary>This board draws no mark on a row with a picture.</summary>
    public virtual void ShowPicWordFlag(bool show) { }

    public void CellUnlock() => UpdateContent();

    private void DrawOwnFace()
    {
        // The lock gives way to a letter or a bee's coin on the same square.
        lockImg.Active = IsLocking && Letter == "" && beeCoinImg is not { Active: true };
        if (IsLocking)
        {
            bgImage.Look = bg_sprite_locked_word;
            cursor?.Active = false;
            return;
        }
        if (Has(Flag_WordCompleted))
            hideWordFlag = true;
        // A completed word keeps its solution look even under focus or a hint choice; before that,
        // those looks stay.
        if (verticalWord == null || Has(Flag_Wrong) || (!Has(Flag_WordCompleted) && Has(Flag_HintSel | Flag_Focus)))
            return;
        bgImage.Look = bg_sprite_solution_word;
        if (State == CellState.filled)
            letterText.color = SolutionTextColor;
    }

    private void DrawRainbow()
    {
        bool rainbow = Has(Flag_Rainbow);
        RainbowRim.Node.Active = rainbow;
        // Called before the early return, so that overlays left from an earlier draw go out when
        // the flag is gone.
        ShowOverlays(rainbow, State != CellState.normal, RainbowSelect, RainbowLetterOwn, RainbowLetterSelect);
        if (!rainbow)
            return;
        if (Has(Flag_Wrong))
            bgImage.Look = bg_sprite_rainbow_wrongword;
        else if (!Has(Flag_HintSel | Flag_Focus))
            bgImage.Look = bg_sprite_rainbow_word;

        // The row's columns are spread over the colours: with 7 colours and 5 letters, column 1
        // falls at 1 * 6 / 4 = 1.5, halfway between colours 1 and 2. The divisor is at least 1, so
        // a row of one letter doesn't divide by zero.
        float place = ColIndex * (RainbowColors.Length - 1f) / Math.Max((Row?.Answer.Length ?? 0) - 1, 1);
        RainbowRim.Rim = RainbowColors[(int)place].Mix(RainbowColors[(int)MathF.Ceiling(place)], place % 1);
    }

    private void DrawEventItem()
    {
        // Drawn after the rainbow, so its background wins; its resting letter shows only for
        // inputted squares, the rainbow's for anything but normal.
        ShowOverlays(HasChristmas, State == CellState.inputted, SpringCommonSelect, SpringCommonLetterOwn, SpringCommonLetterSelect);
        if (!HasChristmas)
            return;
        if (Has(Flag_Wrong))
            bgImage.Look = bg_sprite_christmas_wrongword;
        else if (!Has(Flag_HintSel))
            bgImage.Look = bg_sprite_christmas_word;
        // These overlays may be null; a board that lacks one still draws, and each draw with the
        // event item logs the gap.
        ReportIfMissing(SpringCommonSelect, nameof(SpringCommonSelect));
        ReportIfMissing(SpringCommonLetterOwn, nameof(SpringCommonLetterOwn));
        ReportIfMissing(SpringCommonLetterSelect, nameof(SpringCommonLetterSelect));
    }

    private void ShowOverlays(bool wanted, bool lettered, Node? select, Node? letterOwn, Node? letterSelect)
    {
        // A hint choice puts out all three. Otherwise focus decides between the two letter
        // overlays, so they never show together.
        wanted &= !Has(Flag_HintSel);
        select?.Active = wanted && IsFocused && !Has(Flag_Wrong);
        letterOwn?.Active = wanted && !IsFocused && lettered;
        letterSelect?.Active = wanted && IsFocused && State != CellState.normal;
    }

    private static void ReportIfMissing(Node? overlay, string name)
    {
        if (overlay == null)
            Log.Error($"{name} is null");
    }
}
