using System.Collections;
using System.Numerics;
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The main board: builds rows, vertical words and links from a level, lays them out, and puts saved progress back.</summary>
public sealed partial class ClassicUpgradeCellManager : BaseCellManager
{
    /// <summary>Above the first row, so that its frame is seen whole.</summary>
    private const float LeastTop = 12;

    /// <summary>What a number beside its row takes, in squares.</summary>
    private const float NumberRoom = 0.44f;

    public Node ThemeTitle = null!;
    public Label ThemeTitleText = null!;

    private readonly List<ClassicUpgradeVerticalWord> verticalWords = [];
    private ClassicUpgradeCell?[,] cellArray = new ClassicUpgradeCell?[0, 0];
    private float originalContentHight;
    private float boxRoom;
    private RateReward_Data? rateRewardConfig;
    private ClassicUpgradeNormalWord? rateRewardRow;
    private Action? initCallback;

    public ClassicUpgradeLevel? level { get; private set; }
    public bool CurSelHorizontalWord { get; private set; } = true;

    /// <summary>Rows share their columns and are numbered at their side where columns or clues refer to them.</summary>
    public bool NumbersBeside { get; private set; }

    public ClassicUpgradeGameManager _GameManager => (ClassicUpgradeGameManager)GameManager;
    public override UpgradeLevelMode? LevelMode => level?.Mode;
    public IEnumerable<ClassicUpgradeNormalWord> Rows => wordList.Cast<ClassicUpgradeNormalWord>();
    public IReadOnlyList<ClassicUpgradeVerticalWord> VerticalWords => verticalWords;

    private bool IsBomb => LevelMode == UpgradeLevelMode.bomb;
    private bool IsChain => LevelMode == UpgradeLevelMode.themed;
    private bool HasThemeTitle => LevelMode == UpgradeLevelMode.themeNew && !string.IsNullOrEmpty(level?.Theme);
    private IEnumerable<ClassicUpgradeQuestion> RowClues => level?.Questions.Where(clue => !clue.IsVertical) ?? [];
    private ClassicUpgradeLevelProgressData? Progress => _GameManager.ProgressData;
    private ClassicUpgradeQuestionDisplay Clue => GameManager.GetEntity<ClassicUpgradeQuestionDisplay>()!;

    public void Init(Action? callback)
    {
        initCallback = callback;
        Init();
    }

    public override void Init()
    {
        base.Init();
        scrollRect.OnEndDrag(OnScrollEndDrag);
        rateRewardRow = null;
        rateRewardConfig = PreLoadManager.GetPreLoadConfig<RateReward>("RateReward_rate.asset")?.dataList.FirstOrDefault();
        rowCountInView = (int)(viewPortHeight / (cellSize + lineSpace) + 0.3f);
        aroundRowOffset = (rowCountInView - 1) / 2;
        ThemeTitle.Active = false;
    }

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.ClassicUpgradeCell;

    public override int GetRowCellCount() => RowClues.Select(clue => clue.Answer.Length).Append(base.GetRowCellCount()).Max();

    public override int GetRowCount() => RowClues.Count(clue => clue.Answer != "");

    public ClassicUpgradeCell? GetCellByPos(int row, int col) => cellArray[row, col];

    public override void CacheLevelProgress() => Progress?.CacheMemary(wordList);

    /// <summary>A board that is shorter than the view stands in its middle.</summary>
    public override void AdjustRect()
    {
        float least = LeastTop + (IsBomb ? ClassicUpgradeCell.BombOffset : 0);
        gridLayout.PaddingTop = least;
        base.AdjustRect();
        float spare = MathF.Floor(Math.Max(viewPortHeight - contentHeight, 0) / 2);
        gridLayout.PaddingTop += spare;
        gridTop += spare;
        originalContentHight = contentHeight + spare;
        ChangeScrollRectData(boxRoom);
        gridLayout.Arrange();
    }

    /// <summary>Makes room under the rows for a picture or a video; 0 takes it away.</summary>
    public void ChangeScrollRectData(float delta)
    {
        boxRoom = delta;
        targetPosY = (viewPortHeight - Math.Max(delta, 0)) * 0.5f;
        SetContentHeight(originalContentHight + delta);
    }

    public void ChangeScrollRect(float delta)
    {
        ChangeScrollRectData(delta);
        if (curWord is not ClassicUpgradeVerticalWord)
            MoveToWord(curWord);
    }

    public override void SetCurCell(BaseCell? cell)
    {
        if (CurCell is ClassicUpgradeCell { IsHaveWordFlag: true } && cell is ClassicUpgradeCell { IsHaveWordFlag: false }
            && CurCell.ParentWord != cell.ParentWord)
            ChangeScrollRect(0);
        base.SetCurCell(cell);
    }

    public void OnScrollEndDrag()
    {
        Clue.ClosePicBox();
        Clue.CloseVideoBox();
    }

    public IEnumerator ShowThemeAni(Action? aniOverCallback)
    {
        if (HasThemeTitle)
        {
            ThemeTitleText.Text = level!.Theme;
            ThemeTitle.Active = true;
            var entrance = ThemeTitle.Get<Animator>()!;
            entrance.Play("enter");
            yield return Wait.Seconds(entrance.CurrentLength);
        }
        aniOverCallback?.Invoke();
    }

    public void OpenOrCloseThemeTitle(bool isOpen)
    {
        if (!HasThemeTitle || ThemeTitle.Active == isOpen)
            return;
        ThemeTitle.Active = isOpen;
        MakeRoomForTitle(isOpen);
    }

    public void ThemeTitleAdjust() => viewPortHeight = scrollViewport.LocalBox.Size.Y;

    public void ClickTitle() => ThemeNotice.Show("ThemeTitle");

    protected override void InitCells()
    {
        lineSpace = 10;
        level = _GameManager._levelEntity;
        if (level == null)
            return;

        // The title's room is kept from the start, so that the squares don't jump when it arrives.
        MakeRoomForTitle(HasThemeTitle);
        NumbersBeside = IsChain || level.Questions.Exists(clue => clue.IsVertical || clue.LinkIDs is [_, ..]);
        gridLayout.CentreRows = !NumbersBeside;
        gridLayout.Gutter = NumbersBeside ? NumberRoom : 0;
        AdjustRect();

        cellArray = new ClassicUpgradeCell?[level.Questions.Count, rowCellCount];
        verticalWords.Clear();
        var words = new OrderedDictionary<int, ClassicUpgradeNormalWord>();
        foreach (var (index, clue) in level.Questions.Index().OrderBy(entry => entry.Item.IsVertical))
            words[clue.ID] = clue.IsVertical ? BuildVerticalWord(clue, index, words) : BuildRow(clue, index);
        Link(words);

        RecoveryLastProgress();
        gridLayout.Arrange();
        initCallback?.Invoke();
    }

    protected override void RecoveryLastProgress()
    {
        if (Progress is not { } saved)
            return;
        try
        {
            Restore(saved);
        }
        catch (Exception error)
        {
            Log.Warning($"The saved board is put back only in part: {error.Message}");
        }
    }

    private ClassicUpgradeNormalWord BuildRow(ClassicUpgradeQuestion clue, int index)
    {
        clue.Answer = clue.Answer.ToUpperInvariant();
        var row = new ClassicUpgradeNormalWord(this, clue) { Index = index, isLocking = IsChain && index != 0 };
        AppendMaxHint(clue.MaxAutoHint, row.Answer.Length);
        var template = Template.Find(GetCellResName())!;
        for (int column = 0; column < rowCellCount; column++)
        {
            var square = template.Make<ClassicUpgradeCell>(gridLayout.Node);
            square.Init(this, level!.Mode, column < row.Answer.Length ? $"{row.Answer[column]}" : null, index, column, cellSize);
            cellArray[index, column] = square;
            row.AddCell(square);
            allCells.Add(square);
        }
        wordList.Add(row);
        return row;
    }

    private ClassicUpgradeVerticalWord BuildVerticalWord(ClassicUpgradeQuestion clue, int index, OrderedDictionary<int, ClassicUpgradeNormalWord> rows)
    {
        var word = new ClassicUpgradeVerticalWord(this, clue) { Index = index };
        for (int step = 0; step < word.Answer.Length; step++)
            word.AddCell(rows[clue.VPos[0] + step].ValidCells[clue.VPos[1] - 1]);
        verticalWords.Add(word);
        return word;
    }

    private void Link(OrderedDictionary<int, ClassicUpgradeNormalWord> words)
    {
        if (IsChain)
        {
            foreach (var (before, word) in words.Values.Zip(words.Values.Skip(1)))
                word.AddLinkWord(before);
            return;
        }
        foreach (var (own, word) in words)
            foreach (int id in word.Question!.LinkIDs?.Where(id => id != own) ?? [])
                word.AddLinkWord(words[id]);
    }

    private void Restore(ClassicUpgradeLevelProgressData saved)
    {
        if (IsChain)
            saved.levelData[wordList[0].Answer] = new string('1', wordList[0].Answer.Length);
        foreach (var row in Rows)
        {
            if (saved.levelData.TryGetValue(row.Answer, out string? letters))
                row.StateInfo = letters ?? "";
            row.HintCount = saved.wordHints.GetValueOrDefault(row.Answer);
            row.IsKeyboardHintUsed = saved.wordUseHint2.GetValueOrDefault(row.Answer);
            row.CellsState = saved.cellsState.GetValueOrDefault(row.Answer) ?? "";
            row.Refresh();
            if (row.Index == saved.RateRewardWordIndex)
                row.ShowRateRewardCoin();
        }
        verticalWords.ForEach(word => word.IsComplete = word.IsSpelledOut);
        if (IsChain)
            UnlockUpToOpenRow();
        if (saved.RateRewardWordSeq < 0)
            saved.RateRewardWordSeq = BoardShortcuts.Chance.Next(Math.Max(wordList.Count - 2, 0));

        foreach (var (place, collected) in saved.ChristmasCollectCells)
            if (!collected && Json.Parse(place) is { } position)
                GetCellByPos((int)position["Row"]!, (int)position["Col"]!)?.SetChristmas(true);
        foreach (var (word, column) in saved.ballCells)
            GetCell(word, column)?.SetBall(false);
    }

    private void UnlockUpToOpenRow()
    {
        foreach (var row in Rows)
        {
            row.isLocking = false;
            foreach (var square in row.Squares)
                square.CellUnlock();
            if (!row.IsComplete)
                return;
        }
    }

    private void MakeRoomForTitle(bool room)
    {
        float height = room ? ThemeTitle.Height : 0;
        scrollRect.Node.Height = Node.Height - height;
        scrollRect.Node.Offset = new Vector2(0, -height / 2);
        ThemeTitleAdjust();
    }
}
