using System.Numerics;

namespace Tovel.Game;

/// <summary>One square of a board: its letter, its state and its look.</summary>
public partial class BaseCell : Component
{
    public const ushort Flag_Disable = 1;
    public const ushort Flag_Normal = 2;
    public const ushort Flag_Focus = 4;
    public const ushort Flag_HintSel = 8;
    public const ushort Flag_Wrong = 16;
    public const ushort Flag_WordSel = 32;
    public const ushort Flag_WordCompleted = 64;

    /// <summary>The cell size for which <see cref="square"/> is drawn in its template.</summary>
    public const float DrawnSize = 124;

    private const float EraseDelay = 0.5f;

    /// <summary>Holds the square, the letter and the effects; the clips move it.</summary>
    public Node content = null!;

    /// <summary>The face and all marks on it; scaled to the cell size as a whole.</summary>
    public Node square = null!;

    public Panel bgImage = null!;
    public CellLetter letterText = null!;
    public Node? cursor;
    public Node? cardRoot;
    public Node? beeCoinImg;

    /// <summary>What a seasonal event has laid here.</summary>
    public Node? eventItemImg;

    /// <summary>A line under a letter that is not fixed yet; a cross or a tick on the last square of a wrong or a solved row.</summary>
    public Node? typedMark, wrongMark, solvedMark;

    public Colour FilledTextColor;
    public Colour InputTextColor;
    public Colour WrongTextColor;
    public Colour HintSelTextColor;
    public Colour CompleteTextColor;

    // Names of looks for the face. Without one for blanks, they are not drawn.
    public string bg_sprite_disable = "";
    public string bg_sprite_normal = "";
    public string bg_sprite_current_word = "";
    public string bg_sprite_filled = "";
    public string bg_sprite_focus = "";
    public string bg_sprite_error = "";
    public string bg_sprite_hint_select = "";
    public string bg_sprite_christmas_word = "";
    public string bg_sprite_christmas_wrongword = "";

    protected ushort bgFlag;
    protected string answerLetter = "";
    protected string inputLetter = "";
    protected CheckAnswerResult _checkAnswerResult;
    private bool beeCoinDue;
    private string letterAhead = "";

    public BaseCellManager CellManager { get; private set; } = null!;
    public int ColIndex { get; set; }
    public int RowIndex { get; set; }
    public CellState State { get; set; }
    public float CellSize { get; private set; }
    public float effectScale { get; private set; } = 1;
    public bool BeeCoin { get; set; }
    public bool HasChristmas { get; set; }

    /// <summary>Under which the saved board notes the event item of this square.</summary>
    public string PlaceKey => Json.Write(new CellPosition(RowIndex, ColIndex));

    public bool BallFlag { get; set; }
    public IngameCellAdHint? adHint { get; set; }

    /// <summary>Where this flying copy lands.</summary>
    public BaseCell? FlyToCell { get; set; }

    /// <summary>A paid hint is on its way here: the letter is saved as fixed already.</summary>
    public bool IsPromised { get; private set; }

    public Animator? cellAnimator => Node.Get<Animator>();
    public virtual Vector2 Hint2Pos => Node.WorldPosition;
    public string Answer => answerLetter;
    public char AnswerLetter => answerLetter.Length > 0 ? answerLetter[0] : ' ';
    public bool IsWordSelected => Has(Flag_WordSel);
    public bool IsFocused => Has(Flag_Focus);
    public bool IsMarkedWrong => Has(Flag_Wrong);

    /// <summary>Empty or typed: a letter is still wanted here.</summary>
    public bool IsOpen => State is CellState.normal or CellState.inputted;

    public bool IsRight => State == CellState.filled || CellInputRight();

    public string Letter => State switch
    {
        CellState.filled => answerLetter,
        CellState.inputted => inputLetter,
        _ => "",
    };

    /// <summary>Where the square takes taps and hints.</summary>
    public Box TouchBox => Node.Children[0].LayoutBox;

    public static void Promise(IEnumerable<BaseCell> cells)
    {
        foreach (var cell in cells)
            cell.IsPromised = true;
    }

    public virtual void Init(BaseCellManager cellManager, string? answerLetter, int row, int index, float cellSize)
    {
        CellManager = cellManager;
        RowIndex = row;
        ColIndex = index;
        Node.Name = $"Cell_{row}_{index}";
        Node.Tag = "cell";
        this.answerLetter = answerLetter ?? "";
        inputLetter = "";
        horizontalWord = verticalWord = null;
        curSelectedWord = null;
        State = this.answerLetter == "" ? CellState.none : CellState.normal;
        bgFlag = State == CellState.none ? Flag_Disable : Flag_Normal;
        Resize(cellSize);
        BeeCoin = HasChristmas = IsPromised = false;
        SetBeeCoin(false);
        UpdateContent();
        content.Find("Img_Tips")?.Destroy();
    }

    public virtual void Resize(float cellSize)
    {
        CellSize = cellSize;
        effectScale = CellManager.effectScale;
        square.SetScale(cellSize / DrawnSize);
        letterText.SetSize(cellSize * (CellManager.RowCellCount <= 9 ? 0.62f : 0.68f));
        letterText.Node.LayoutPosition = bgImage.Node.LayoutBox.Middle;
    }

    /// <summary>Turns a blank into a square that wants this letter.</summary>
    public void InitLetter(string letter)
    {
        answerLetter = letter;
        State = CellState.normal;
        bgFlag = (ushort)((bgFlag & ~Flag_Disable) | Flag_Normal);
    }

    public virtual void UpdateContent()
    {
        bool peek = State == CellState.normal && Settings.ShowAnswer.Value;
        bool ahead = State == CellState.normal && letterAhead != "";
        if (State != CellState.locked)
        {
            letterText.Node.Active = peek || ahead || Letter != "";
            letterText.text = peek ? answerLetter : ahead ? letterAhead : Letter;
        }
        adHint?.UpdateState();
        cursor?.Active = IsFocused && State == CellState.normal && !peek && !ahead && !beeCoinDue && !HasChristmas && !Has(Flag_HintSel);
        typedMark?.Active = ahead || (State == CellState.inputted && !Has(Flag_WordCompleted));
        wrongMark?.Active = Has(Flag_Wrong) && ParentWord?.LastCell == this;
        solvedMark?.Active = Has(Flag_WordCompleted) && !Has(Flag_Wrong) && horizontalWord is { IsComplete: true } && horizontalWord.LastCell == this;

        var ink = peek ? Colour.Parse("#00FF00") : State == CellState.filled ? FilledTextColor : InputTextColor;
        if (ahead)
            ink = InputTextColor.WithAlpha(0.5f);
        (string look, letterText.color) =
            Has(Flag_Disable) ? (bg_sprite_disable, ink) :
            Has(Flag_Wrong) ? (bg_sprite_error, WrongTextColor) :
            Has(Flag_WordCompleted) ? (bg_sprite_filled, CompleteTextColor) :
            Has(Flag_HintSel) ? (bg_sprite_hint_select, HintSelTextColor) :
            Has(Flag_Focus) ? (bg_sprite_focus, ink) :
            Has(Flag_WordSel) && bg_sprite_current_word != "" ? (bg_sprite_current_word, ink) :
            (bg_sprite_normal, ink);
        square.Active = look != "";
        if (look != "")
            bgImage.Look = look;
        PlaceBeeCoin();
        PlaceEventItem();
    }

    /// <summary>Takes a typed letter; the empty text is the delete key.</summary>
    public virtual void InputLetter(string letter)
    {
        if (State == CellState.none)
            return;
        inputLetter = letter;
        if (letter != "")
        {
            if (State != CellState.filled)
                State = CellState.inputted;
            cellAnimator?.Play("type");
            CheckAnswer();
            FocusToNextCell(false);
        }
        else if (State is CellState.inputted or CellState.locked)
        {
            State = CellState.normal;
        }
        else
        {
            ParentWord?.OnCellLetterDel(this);
        }
        UpdateContent();
    }

    public virtual void ResetToNormalState()
    {
        if (State is CellState.none or CellState.filled)
            return;
        State = CellState.normal;
        inputLetter = "";
        UpdateContent();
    }

    /// <summary>Shows, pale, a letter that waits for the board to be free; the empty text takes it away.</summary>
    public void ShowAhead(string letter)
    {
        letterAhead = letter;
        UpdateContent();
    }

    /// <summary>Puts a saved letter back, without checking the word.</summary>
    public void SetInput(string letter)
    {
        if (State == CellState.none)
            return;
        inputLetter = letter;
        State = CellState.inputted;
        UpdateContent();
    }

    public virtual void SetFilled(bool moveAdHint = true)
    {
        if (State == CellState.none)
            return;
        State = CellState.filled;
        if (CellManager.CurCell == this)
        {
            CellManager.SetCurCell(null);
            _checkAnswerResult = CheckAnswerResult.miss;
            FocusToNextCell(false);
        }
        if (HasChristmas)
        {
            HasChristmas = false;
            CellManager.GameManager.GetEntity<AnniversaryCandleBar>()?.AddCollectionItem(this);
        }
        UpdateContent();
        if (beeCoinDue)
            PayBeeCoin();
        if (adHint != null)
        {
            adHint.Destroy();
            if (moveAdHint)
                IngameCellAdHintSys.TryCreateAdHint(CellManager, checkTime: false, forceCreate: true);
        }
    }

    public virtual void AutoHintFill()
    {
        SetFilled(true);
        normalWord?.HintCount += 1;
        PlayCorrectAni(null);
    }

    public virtual void SetWordCompleted(BaseWord? word) => SetFlag(Flag_WordCompleted, true);

    public virtual void SetFocus(bool focus)
    {
        SetFlag(Flag_Focus, focus);
        if (focus)
            CellManager.SetCurCell(this);
    }

    /// <summary>A fixed copy of the square that can fly about.</summary>
    public virtual BaseCell Clone()
    {
        var node = Node.Copy(Node.Parent!.Parent);
        foreach (var extra in node.Children.Skip(1).ToList())
            extra.DestroyNow();
        node.Size = Node.Size;
        node.SetScale(1);
        node.LayoutPosition = Node.LayoutPosition;
        var copy = node.Get<BaseCell>()!;
        foreach (var effect in copy.content.Children.Where(child => child.Tag == EffectTag).ToList())
            effect.DestroyNow();
        copy.Init(CellManager, answerLetter, RowIndex, ColIndex, CellSize);
        node.Name = "FlyingCell";
        copy.SetFilled(true);
        copy.bgImage.Look = bg_sprite_focus;
        copy.letterText.color = InputTextColor;
        return copy;
    }

    public virtual void Disappear(float delay)
    {
    }

    public bool CellInputRight() => State == CellState.inputted && inputLetter == answerLetter;

    public void HintSel(bool sel)
    {
        if (State != CellState.none)
            SetFlag(Flag_HintSel, sel);
    }

    /// <summary>Marks the square wrong, or takes the mark and the typed letter away.</summary>
    public void SetWrongState(bool isWrong)
    {
        if (State == CellState.none)
            return;
        if (isWrong)
            cellAnimator?.Play("wrong");
        else if (State != CellState.filled)
            State = CellState.normal;
        SetFlag(Flag_Wrong, isWrong);
    }

    public void WordNearRight() => SplitWordRight(IsRight);

    /// <summary>In a partly right word: a right square is fixed, a wrong one shakes and is erased if the player wants that.</summary>
    public void SplitWordRight(bool right)
    {
        if (State == CellState.none)
            return;
        if (right || State == CellState.filled)
        {
            cellAnimator?.Play("correct");
            SetFilled(true);
            return;
        }
        SetWrongState(true);
        bool erase = Settings.EraseWrongWord.Value;
        After(EraseDelay, () =>
        {
            if (erase)
                SetWrongState(false);
            else
                SetFlag(Flag_Wrong, false);
        });
    }

    public void SetChristmas(bool has)
    {
        HasChristmas = has;
        UpdateContent();
    }

    public void SetBeeCoin(bool has)
    {
        beeCoinDue = has;
        beeCoinImg?.Active = has;
        if (!has)
            return;
        BeeCoin = true;
        UpdateContent();
    }

    /// <summary>A ball fixes the square, or pays a coin where that has been done.</summary>
    public void OnTriggerBall()
    {
        if (State != CellState.filled)
        {
            SetFilled(true);
            return;
        }
        GrantCoin(RewardLocation.HintBall);
        FlyRewardView.instance?.FlySingleCoin([Node.WorldPosition], null, 0);
    }

    public virtual void SetBall(bool playAppearAni)
    {
    }

    public virtual void TriggerBall()
    {
    }

    public virtual void SetBeFlyToFlag(bool show)
    {
    }

    protected bool Has(ushort flag) => (bgFlag & flag) != 0;

    private void SetFlag(ushort flag, bool set)
    {
        bgFlag = (ushort)(set ? bgFlag | flag : bgFlag & ~flag);
        UpdateContent();
    }

    /// <summary>The coin steps into the corner to make room for a letter.</summary>
    private void PlaceBeeCoin()
    {
        if (beeCoinImg is not { Active: true })
            return;
        bool aside = letterText.Node.Active;
        beeCoinImg.SetScale(aside ? 0.55f : 1);
        beeCoinImg.Offset = aside ? new Vector2(DrawnSize * 0.3f) : Vector2.Zero;
    }

    /// <summary>It leaves the middle to a letter or a coin.</summary>
    private void PlaceEventItem()
    {
        eventItemImg?.Active = HasChristmas && !Has(Flag_HintSel);
        bool aside = letterText.Node.Active || beeCoinDue;
        eventItemImg?.SetScale(aside ? 0.55f : 1);
        eventItemImg?.Offset = aside ? new Vector2(-DrawnSize, DrawnSize) * 0.34f : Vector2.Zero;
    }

    private void PayBeeCoin()
    {
        CellManager.GameManager.GameProgressData?.preBeeCoinCount += 1;
        GrantCoin(RewardLocation.BeeCoin);
        FlyBeeCoin();
    }

    /// <summary>The mark stays until its turn in the flight, but is spent from now on.</summary>
    private void FlyBeeCoin()
    {
        beeCoinDue = false;
        int queued = FlyRewardView.instance?.AddSingleCoinToMultiFly(Node.WorldPosition, 0.1f, 0.05f) ?? 1;
        After(queued * 0.1f, () => beeCoinImg?.Active = false);
    }

    /// <summary>Saves the board with the coin, so that no restart can pay it again.</summary>
    private void GrantCoin(RewardLocation place)
    {
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, 1, place, InventoryTrigger.refresh, true);
        CellManager.SaveProgress();
        Store.Flush();
    }
}
