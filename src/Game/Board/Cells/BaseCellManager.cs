using System.Numerics;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The board of words and squares: its layout, scrolling, focus and input. A mode fills it in <see cref="InitCells"/>.</summary>
public partial class BaseCellManager : GameEntity
{
    /// <summary>Hints and wrong answers since the last solved word.</summary>
    public struct DataForReport
    {
        public int Hint1;
        public int Hint2;
        public int Hint3;
        public int Hint4;
        public int WrongTimes;
    }

    private const float EffectCellSize = 114.4f;
    private const float ScrollSeconds = 0.3f;
    private const float ContentMargin = 20;

    public Node scrollContent = null!;
    public CellGrid gridLayout = null!;
    public BaseWordFocusBox focusWordFlag = null!;

    /// <summary>Cells, with their gap, never grow beyond this.</summary>
    public float largestCell = BaseCell.DrawnSize;

    /// <summary>Cells shrink down to this if the whole board then fits in the view.</summary>
    public float smallestCell = 80;

    /// <summary>The size of cells on a board that has to scroll anyway.</summary>
    public float scrollingCell = 100;

    public DataForReport ReportData;

    protected readonly List<BaseWord> wordList = [];
    protected readonly List<BaseCell> allCells = [];
    protected BaseWord? curWord;
    protected int rowCellCount;
    protected float cellSize;
    protected float viewPortHeight;
    protected float contentHeight;
    protected float lineSpace = 20;
    protected float maxDeltaY;
    protected float gridTop;
    protected float targetPosY;
    protected int rowCountInView;
    protected int aroundRowOffset;
    protected Template? FRStar;

    public Node scrollViewport => scrollContent.Parent!;
    public CellsScrollRect scrollRect => scrollViewport.Parent!.Get<CellsScrollRect>()!;
    public List<BaseWord> Words => wordList;
    public List<BaseCell> Cells => allCells;
    public BaseWord? CurWord => curWord;

    /// <summary>The current direction: a tap on a crossing selects the word that runs the same way.</summary>
    public bool CurSelHorizontalWord { get; private set; } = true;

    public BaseCell? CurCell { get; private set; }
    public BaseCell? LastClickCell { get; set; }
    public int RowCellCount => rowCellCount;
    public float effectScale { get; private set; } = 1;
    public int WrongTimes => ReportData.WrongTimes;
    public int ValidCellCount => allCells.Count(cell => cell.State != CellState.none);
    public int CompletedWordsCount => wordList.Count(word => word.IsComplete);

    /// <summary>The kind of a main-line level, by which its clues are marked; none on other boards.</summary>
    public virtual UpgradeLevelMode? LevelMode => null;

    public virtual void Init()
    {
        lineSpace = 20;
        ResetDatas();
        InitCells();
        gridLayout.Arrange();
        GameManager.GetEntity<BaseQuestionDisplay>()?.Init();
        Settings.MarkFlyCell.ValueChanged.Add(RefreshCurWord);
        if (beePrefab == null)
            Load<Template>("BeeFly.prefab", bee => beePrefab = bee);
        GameManager.GameTempData.isFRClassic = AppEngine.GetSystem<FastRacePlaySystem>().GameActivityIng();
        Load<Template>("FRStar.prefab", star => FRStar = star);
        EventDispatcher.AddEventListener(GlobalEvents.BannerAppeared, BannerAppeared);
        EventDispatcher.AddEventListener(GlobalEvents.BannerDisaAppeared, BannerDisappeared);
    }

    public void ResetDatas()
    {
        foreach (var cell in allCells)
            cell.Node.Destroy();
        allCells.Clear();
        wordList.Clear();
        CurCell = null;
        curWord = null;
        celebrations = 0;
        awaitingLetters.Clear();
    }

    /// <summary>
    /// Calls <see cref="AdjustRect"/>, makes a word and a full row of cells under <see cref="gridLayout"/> for each clue,
    /// and ends with <see cref="RecoveryLastProgress"/>.
    /// </summary>
    protected virtual void InitCells()
    {
    }

    public virtual string GetCellResName() => "";

    public virtual int GetRowCellCount() => 3;

    public virtual int GetRowCount() => 0;

    public virtual void AdjustRect()
    {
        rowCellCount = GetRowCellCount();
        scrollRect.View.Position = 0;
        viewPortHeight = scrollViewport.LocalBox.Size.Y;
        gridTop = gridLayout.UpperOffset + gridLayout.PaddingTop;

        float fitting = (viewPortHeight - gridTop - ContentMargin) / Math.Max(GetRowCount(), 1) - lineSpace;
        float byHeight = fitting >= smallestCell ? Math.Min(fitting, largestCell) : scrollingCell;
        cellSize = MathF.Floor(Math.Min(scrollContent.LocalBox.Size.X / (rowCellCount + gridLayout.Gutter), byHeight));
        effectScale = cellSize / EffectCellSize;
        gridLayout.Columns = rowCellCount;
        gridLayout.Cell = new Vector2(cellSize, cellSize + lineSpace);
        focusWordFlag.Init(cellSize);

        SetContentHeight(gridLayout.UpperOffset + gridLayout.PaddingBottom + gridTop + (cellSize + lineSpace) * GetRowCount() + ContentMargin);
        targetPosY = viewPortHeight * 0.5f;
        gridLayout.Arrange();
        foreach (var cell in allCells)
            cell.Resize(cellSize);
    }

    protected void SetContentHeight(float height)
    {
        contentHeight = height;
        maxDeltaY = Math.Max(0, contentHeight - viewPortHeight);
        scrollContent.Height = contentHeight;
    }

    public virtual void BannerAppeared() => After(0.1f, FitAgain);

    public virtual void BannerDisappeared() => After(0.1f, FitAgain);

    public virtual void MoveCellCenter(BaseCell cell, Action? callback = null)
    {
        scrollRect.StopInertia();
        float fromTop = scrollContent.LocalBox.Top - scrollContent.FromLayout(cell.Node.LayoutPosition).Y;
        ScrollContentLocalMoveY(Math.Clamp(fromTop - targetPosY, 0, maxDeltaY), ScrollSeconds).Then(() => callback?.Invoke());
    }

    /// <summary>Replaces a scroll that is running, whose callback then never comes.</summary>
    public Tween ScrollContentLocalMoveY(float y, float duration) => scrollRect.View.ScrollTo(y, duration);

    public void StopCellMove() => scrollRect.StopInertia();

    public void MoveToWord(BaseWord? word)
    {
        if (word != null)
            MoveCellCenter(word.Cells[0]);
    }

    /// <summary>Shows the player how long a board is that doesn't fit in the view.</summary>
    public void PlayPreviewAni(Action? aniOverCallback)
    {
        if (maxDeltaY <= 0)
        {
            aniOverCallback?.Invoke();
            return;
        }
        scrollRect.StopInertia();
        ScrollContentLocalMoveY(maxDeltaY, 1).Ease(Curve.InOutSine);
        After(1, () => aniOverCallback?.Invoke());
    }

    public Vector2 GetCenterPosition() => scrollRect.Node.LayoutBox.Middle / Screen.UnitsPerWorld;

    public virtual void SetCurCell(BaseCell? cell)
    {
        if (CurCell != null && CurCell != cell)
            CurCell.SetFocus(false);
        CurCell = cell;
        if (cell != null)
            MoveCellCenter(cell);
    }

    public virtual void SetCurWord(BaseWord? word)
    {
        if (curWord != null && curWord != word)
            curWord.SetSelect(false);
        curWord = word;
        CurSelHorizontalWord = word?.IsHorizontal ?? true;
        focusWordFlag.Node.Active = word != null && !GameFinished;
        if (word == null)
            return;
        if (CurCell == null || word.IsComplete)
            MoveToWord(word);
        focusWordFlag.MoveTo(word, false);
        GameManager.OnWordChangeFocus(word);
    }

    public bool IsCurWord(BaseWord? word) => word != null && word == curWord;

    /// <summary>The one way in for typed letters; the empty text deletes.</summary>
    public virtual void InputLetter(string letter)
    {
        if (CurCell == null)
            FocusOneNotFilledWord();
        else
            CurCell.InputLetter(letter);
        SaveProgress();
    }

    public virtual void FocusOneNotFilledWord()
    {
        if (curWord is not { IsComplete: false })
            OpenWordBeside(next: true)?.SetSelect(true);
    }

    public virtual void OnClickChangeWord(bool next)
    {
        CrashReporter.Log($"curWord is {curWord}");
        curWord?.SetSelect(false);
        OpenWordBeside(next)?.Select();
    }

    /// <summary>Arrows move the cursor, Tab and Enter go to the next open word, Space taps the square again.</summary>
    public virtual bool MoveByKey(KeyPress press)
    {
        switch (press.Key)
        {
            case Key.Left or Key.Right:
                MoveCursor(0, press.Key == Key.Left ? -1 : 1);
                return true;
            case Key.Up or Key.Down:
                MoveCursor(press.Key == Key.Up ? -1 : 1, 0);
                return true;
            case Key.Tab or Key.Enter:
                ChangeClue(next: press is not { Key: Key.Tab, Shift: true });
                return true;
            case Key.Space:
                LastClickCell = CurCell;
                CurCell?.OnClick();
                return true;
            default:
                return false;
        }
    }

    /// <summary>One step down or up the rows, or along the columns.</summary>
    protected virtual void MoveCursor(int rows, int columns)
    {
    }

    /// <summary>Presses an arrow beside the clue.</summary>
    protected void ChangeClue(bool next)
    {
        var clue = GameManager.GetEntity<BaseQuestionDisplay>();
        if (next)
            clue?.OnClickNext();
        else
            clue?.OnClickPrev();
    }

    public void OnEnterPlayState()
    {
        if (curWord == null)
            CheckGame();
    }

    public BaseCell? GetCell(int wordIndex, int cellColIndex) => wordList[wordIndex].Cells.Find(cell => cell.ColIndex == cellColIndex);

    public virtual bool NewFlyCell() => !DataManager.PlayerData.KeepNewFlyRule.Value;

    public virtual void Appear()
    {
    }

    public virtual void DisAppear()
    {
    }

    protected override void WhenCreated() => _beeCountBar?.Node.Order = new DrawOrder(DrawLayer.UI, BeeOrder - 1);

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.BannerAppeared, BannerAppeared);
        EventDispatcher.RemoveEventListener(GlobalEvents.BannerDisaAppeared, BannerDisappeared);
        Settings.MarkFlyCell.ValueChanged.Remove(RefreshCurWord);
    }

    /// <summary>The first open word after the current one, or the last before it, going round.</summary>
    private BaseWord? OpenWordBeside(bool next)
    {
        int index = curWord == null ? -1 : wordList.IndexOf(curWord);
        Predicate<BaseWord> open = word => !word.IsComplete;
        return next
            ? wordList[(index + 1)..].Find(open) ?? wordList.Find(open)
            : wordList[..Math.Max(index, 0)].FindLast(open) ?? wordList.FindLast(open);
    }

    private void RefreshCurWord() => curWord?.Refresh();

    private void FitAgain()
    {
        AdjustRect();
        if (curWord == null || GameFinished)
            return;
        focusWordFlag.Node.Active = true;
        MoveToWord(curWord);
        focusWordFlag.MoveTo(curWord, false);
    }
}
