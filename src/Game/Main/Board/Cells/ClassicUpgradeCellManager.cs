/*
 * Builds the board of one level: its rows, the words that run down through them, the links between
 * clues, and the scroll area that gives way to a title or a picture. InitCells does the building
 * in a fixed order, because vertical words look up finished rows, links need both kinds of word,
 * and saved progress needs squares to fill. Vertical words stay out of wordList and have a list of
 * their own. The level's mode steers much of this; in themed levels the rows form a chain in which
 * each refers to the one before.
 */
using System.Collections;
using System.Numerics;
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The main board: rows with their links, words that run down through them, and the room for a title or a picture.</summary>
public partial class ClassicUpgradeCellManager : RowCellManager
{
    /// <summary>What a number beside its row takes, in squares.</summary>
    private const float NumberRoom = 0.44f;

    public Node ThemeTitle = null!;
    public Label ThemeTitleText = null!;

    private readonly List<ClassicUpgradeVerticalWord> verticalWords = [];
    /// <summary>
    /// The content height as the last layout left it, without the box's room. Adding the room to
    /// this value, not to the current height, keeps repeated changes from piling up.
    /// </summary>
    private float originalContentHight;
    private float boxRoom;
    private RateReward_Data? rateRewardConfig;
    private ClassicUpgradeNormalWord? rateRewardRow;

    public ClassicUpgradeLevel? level { get; private set; }

    /// <summary>Rows share their columns and are numbered at their side where columns or clues refer to them.</summary>
    public bool NumbersBeside { get; private set; }

    public ClassicUpgradeGameManager _GameManager => (ClassicUpgradeGameManager)GameManager;
    public override UpgradeLevelMode? LevelMode => level?.Mode;
    public IEnumerable<ClassicUpgradeNormalWord> Rows => wordList.Cast<ClassicUpgradeNormalWord>();
    public IReadOnlyList<ClassicUpgradeVerticalWord> VerticalWords => verticalWords;

    /// <summary>
    /// Vertical clues and clues with an empty answer get no row, so a clue's place in Questions can
    /// differ from its row's index.
    /// </summary>
    protected override IReadOnlyList<BaseQuestionEntity> RowClues => level?.Questions.FindAll(clue => !clue.IsVertical && clue.Answer != "") ?? [];
    protected override float LeastTop => base.LeastTop + (IsBomb ? ClassicUpgradeCell.BombOffset : 0);

    /// <summary>Answers begin below each other, because words run down through them.</summary>
    protected virtual bool KeepsColumns => NumbersBeside;

    private bool IsBomb => LevelMode == UpgradeLevelMode.bomb;
    private bool IsChain => LevelMode == UpgradeLevelMode.themed;
    private bool HasThemeTitle => LevelMode == UpgradeLevelMode.themeNew && !string.IsNullOrEmpty(level?.Theme);
    private new ClassicUpgradeLevelProgressData? Progress => _GameManager.ProgressData;
    private ClassicUpgradeQuestionDisplay Clue => GameManager.GetEntity<ClassicUpgradeQuestionDisplay>()!;

    public override void Init()
    {
        base.Init();
        scrollRect.OnEndDrag(OnScrollEndDrag);
        rateRewardRow = null;
        rateRewardConfig = PreLoadManager.GetPreLoadConfig<RateReward>("RateReward_rate.asset")?.dataList.FirstOrDefault();
        ThemeTitle.Active = false;
    }

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.ClassicUpgradeCell;

    /// <summary>
    /// The base layout sets the plain height anew; the box's room is then added again, so an open
    /// box keeps its place through a new layout.
    /// </summary>
    public override void AdjustRect()
    {
        base.AdjustRect();
        originalContentHight = contentHeight;
        ChangeScrollRectData(boxRoom);
    }

    /// <summary>Makes room under the rows for a picture or a video; 0 takes it away.</summary>
    public void ChangeScrollRectData(float delta)
    {
        boxRoom = delta;
        // Aims at the middle of what the box leaves free: a viewport of 10 with a box of 4 gives
        // 3. A negative delta leaves the aim at half the viewport, though it still shortens the
        // content.
        targetPosY = (viewPortHeight - Math.Max(delta, 0)) * 0.5f;
        SetContentHeight(originalContentHight + delta);
    }

    public void ChangeScrollRect(float delta)
    {
        ChangeScrollRectData(delta);
        // The board doesn't scroll back to a word that runs down.
        if (curWord is not ClassicUpgradeVerticalWord)
            MoveToWord(curWord);
    }

    public override void SetCurCell(BaseCell? cell)
    {
        // Has to come before the base call, while CurCell is still the square being left. The room
        // goes only when the player moves from a flagged square to an unflagged one of another
        // word; a null cell leaves it alone.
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
        // Without a title the callback runs at once; with one it waits until the entrance has
        // played.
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
        // Nothing is resized when the title is already in the wanted state.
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
        // The pattern matches only a list with at least one ID, so null or empty LinkIDs don't
        // bring numbers.
        NumbersBeside = IsChain || level.Questions.Exists(clue => clue.IsVertical || clue.LinkIDs is [_, ..]);
        gridLayout.CentreRows = !KeepsColumns;
        gridLayout.Gutter = NumbersBeside ? NumberRoom : 0;

        MakeRows();
        verticalWords.Clear();
        LayVerticalWords();
        // Rows and vertical words share one table, so a clue may refer to either kind. Two words
        // with the same ID would make ToDictionary throw.
        Link(Rows.Concat(verticalWords).ToDictionary(word => word.Question!.ID));
        RecoveryLastProgress();
    }

    protected virtual void LayVerticalWords()
    {
        var rows = Rows.ToDictionary(row => row.Question!.ID);
        foreach (var clue in level!.Questions.Where(clue => clue.IsVertical))
        {
            var word = new ClassicUpgradeVerticalWord(this, clue);
            // VPos names a row by its ID, not its index, and then a place counted from 1: [7, 3]
            // becomes the index of the row with ID 7, and 2. An ID without a row throws.
            Lay(word, rows[clue.VPos[0]].Index, clue.VPos[1] - 1);
            AddVerticalWord(word);
        }
    }

    protected void AddVerticalWord(ClassicUpgradeVerticalWord word)
    {
        // Continues after the rows: with 8 rows the first vertical word gets 8, the next 9. It
        // must be set before the word joins the list, or the count would be one too high.
        word.Index = wordList.Count + verticalWords.Count;
        verticalWords.Add(word);
    }

    /// <summary>
    /// In a chain only the first row starts unlocked; this relies on wordList still being empty
    /// when that row is made.
    /// </summary>
    protected override BaseNormalWord MakeWord(BaseQuestionEntity clue) =>
        new ClassicUpgradeNormalWord(this, clue) { isLocking = IsChain && wordList.Count > 0 };

    protected override void InitSquare(BaseCell square, int row, int column) =>
        ((ClassicUpgradeCell)square).Init(this, level!.Mode, null, row, column, cellSize);

    protected override void Restore(BoardProgressData saved)
    {
        // The first row of a chain is given to the player: its entry is overwritten as fully
        // solved, so a five-letter answer gets "11111". This has to be in place before the base
        // restores from the data.
        if (IsChain)
            saved.levelData[wordList[0].Answer] = new string('1', wordList[0].Answer.Length);
        base.Restore(saved);
        // Vertical words are judged by their filled squares, so this must follow the base call,
        // which restores the rows.
        verticalWords.ForEach(word => word.IsComplete = word.GetCellFilled() == word.Answer.Length);
        if (IsChain)
            UnlockUpToOpenRow();
        // A negative value means that nothing has been drawn yet; the draw is kept in the progress
        // and not repeated. The limit is two less than the rows, but at least 0: 10 rows give 8,
        // one row gives 0.
        if (Progress!.RateRewardWordSeq < 0)
            Progress.RateRewardWordSeq = BoardShortcuts.Chance.Next(Math.Max(wordList.Count - 2, 0));
        // The initial -1 finds no row, and neither does RateRewardClaimed, which lies far past the
        // last one, so no coins appear in those cases.
        if (Rows.ElementAtOrDefault(Progress.RateRewardWordIndex) is { } rewarded)
            rewarded.ShowRateRewardCoin();
    }

    private void Link(Dictionary<int, ClassicUpgradeNormalWord> words)
    {
        // A chain ignores LinkIDs: of rows A, B and C, B refers to A and C to B, while A refers to
        // nothing.
        if (IsChain)
        {
            foreach (var (before, word) in Rows.Zip(Rows.Skip(1)))
                word.AddLinkWord(before);
            return;
        }
        foreach (var (own, word) in words)
            foreach (int id in word.Question!.LinkIDs?.Where(id => id != own) ?? [])
                word.AddLinkWord(words[id]);
    }

    private void UnlockUpToOpenRow()
    {
        foreach (var row in Rows)
        {
            // Unlocking comes before the check, so the first unsolved row is opened too: with two
            // rows solved, three are unlocked and the rest stay shut.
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
        // A title of height 2 makes the scroll area 2 shorter than the board and shifts it by -1,
        // half the loss. The viewport's height is read again afterwards, because it feeds the
        // scroll target.
        scrollRect.Node.Height = Node.Height - height;
        scrollRect.Node.Offset = new Vector2(0, -height / 2);
        ThemeTitleAdjust();
    }
}
