using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The board of a crossword with the words that are related lit, and every way from word to word.</summary>
public partial class ClassicCrossCellManager : CrosswordCellManager
{
    protected ClassicCrossLevel? level;

    private readonly Dictionary<string, ClassicCrossNormalWord> wordMap = [];
    private readonly List<ClassicCrossCell> lastHighLightCells = [];
    private readonly List<ClassicCrossCell> lastHighLightCells2 = [];

    /// <summary>Letters are checked as they are typed.</summary>
    public bool SeeWrong => Progress is { SeeWrong: true };

    /// <summary>Whether the level line wants to hear how its last words went.</summary>
    public virtual bool ReportsWords => true;

    public virtual ClassicCrossLevel? GetLevel() => GetGameManager<CrosswordGameManager>()?.GetLevel();

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.ClassicCrossCell;

    public override int GetRowCellCount() => level?.SizeCol ?? 0;

    public override int GetRowCount() => level?.SizeRow ?? 0;

    public override void SetCurWord(BaseWord? word)
    {
        base.SetCurWord(word);
        var related = word is ClassicCrossNormalWord { Question: ClassicCrossQuestion clue } ? level!.GetRelatedQues(clue) : [];
        Light(lastHighLightCells, related, (cell, lit) => cell.HighLight(lit));
    }

    public override void SetCurCell(BaseCell? cell)
    {
        base.SetCurCell(cell);
        var related = cell is ClassicCrossCell { IsCircleCell: true, CircleTag: var tag } ? level!.GetCircleCellRelatedQues(tag!) : [];
        Light(lastHighLightCells2, related, (other, lit) => other.HighLight2(lit));
    }

    /// <summary>The words that a word's clue speaks of.</summary>
    public List<ClassicCrossNormalWord> GetWordRelatedWords(BaseWord word) => word.BaseQuestion is ClassicCrossQuestion clue
        ? [.. level!.GetRelatedQues(clue).Select(other => wordMap.GetValueOrDefault(other.Seq)).OfType<ClassicCrossNormalWord>()] : [];

    /// <summary>On to a word with empty squares, or else to one that is full and wrong. Unless it is forced, a word that wants letters is kept.</summary>
    public void FocusNextWord(bool next, bool forceChange)
    {
        if (!forceChange && curWord is { IsComplete: false })
            return;
        (WordBeside(next, word => word is { IsComplete: false, HasEmpty: true }) ?? WordBeside(next, word => !word.IsComplete))?.SetSelect(true);
    }

    public override void FocusOneNotFilledWord() => FocusNextWord(true, false);

    public override void OnClickChangeWord(bool next)
    {
        if (display)
            base.OnClickChangeWord(next);
        else
            FocusNextWord(next, true);
    }

    /// <summary>The delete key at the beginning of a word.</summary>
    public void BackWord() => WordBeside(false, word => !word.IsComplete)?.BackSelect();

    /// <summary>Checks all letters that have been typed, and keeps what was found.</summary>
    public void SeeWrongCells()
    {
        foreach (var cell in allCells.Cast<ClassicCrossCell>())
            cell.Mark();
        SaveProgress();
    }

    protected override void InitCells()
    {
        level = GetLevel();
        wordMap.Clear();
        lastHighLightCells.Clear();
        lastHighLightCells2.Clear();
        if (level == null)
            return;
        LayOut(level.Questions, clue => wordMap[clue.Seq] = new(this, clue));
        RecoveryLastProgress();
    }

    protected override void InitSquare(BaseCell square, int row, int column)
    {
        ((ClassicCrossCell)square).CircleTag = level!.GetCellCircleTag(row, column);
        base.InitSquare(square, row, column);
    }

    protected override void Restore(BoardProgressData saved)
    {
        base.Restore(saved);
        if (SeeWrong)
            SeeWrongCells();
    }

    protected override void RestoreWord(BaseWord word, BoardProgressData saved)
    {
        base.RestoreWord(word, saved);
        if (saved is not ClassicCrossLevelProgressData kept || word is not ClassicCrossNormalWord own)
            return;
        own.WrongStateInfo = kept.cellsWrongState.GetValueOrDefault(word.Answer) ?? "";
        own.CanCheck = kept.wordCheckState.GetValueOrDefault(word.Answer, 1) == 1;
        own.InitLastBQWord();
    }

    /// <summary>The nearest such word after or before the current one, going round.</summary>
    private ClassicCrossNormalWord? WordBeside(bool next, Func<ClassicCrossNormalWord, bool> wanted)
    {
        int start = curWord?.Index ?? (next ? -1 : 0), count = wordList.Count;
        return Enumerable.Range(1, count).Select(step => wordList[((next ? start + step : start - step) % count + count) % count])
            .OfType<ClassicCrossNormalWord>().FirstOrDefault(wanted);
    }

    private void Light(List<ClassicCrossCell> lit, List<ClassicCrossQuestion> clues, Action<ClassicCrossCell, bool> light)
    {
        lit.ForEach(cell => light(cell, false));
        lit.Clear();
        lit.AddRange(clues.SelectMany(clue => wordMap.GetValueOrDefault(clue.Seq)?.Cells ?? []).Cast<ClassicCrossCell>().Distinct());
        lit.ForEach(cell => light(cell, true));
    }
}
