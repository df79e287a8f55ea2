using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The plain board: one square of each row belongs to the theme word, which is read down the board.</summary>
public sealed class ClassicCellManager : ClassicUpgradeCellManager
{
    private ClassicLevelEntity Older => ((ClassicGameManager)GameManager).Older!;

    protected override bool KeepsColumns => Older.SolutionCard != null;

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.ClassicCell;

    /// <summary>The theme word has no clue: a wrong try at it is neither counted nor reported.</summary>
    public override void OnWordWrong(BaseWord word, string wrongword)
    {
        if (word is not ClassicThemeWord)
            base.OnWordWrong(word, wrongword);
    }

    protected override void LayVerticalWords()
    {
        if (Older.SolutionCard == null)
            return;
        var word = new ClassicThemeWord(this, Older.SolutionWord);
        foreach (var (row, clue) in Older.Questions.Where(clue => clue.Answer != "").Index())
            if (GetCellByPos(row, clue.SolutionWordIndex) is { State: not CellState.none } square)
                word.AddCell(square);
        if (string.Concat(word.Cells.Select(square => square.Answer)) == word.Answer)
            AddVerticalWord(word);
        else
            Log.Warning($"The rows of plain level {Older.ID} don't spell {word.Answer}.");
    }
}
