namespace Tovel.Game;

/// <summary>The clue of a crossword of the shelf. A tap on it turns to the word that crosses under the cursor.</summary>
public sealed class CrossQuestionDisplay : ClassicCrossQuestionDisplay, ITapped
{
    protected override bool OpensFor(BaseWord word) => base.OpensFor(word) || word is CrossNormalWord { Display: true };

    public void OnClickQuestion()
    {
        if (curWord != null)
            GameManager.CellManager.CurCell?.OnClick();
    }

    void ITapped.Tapped(Pointer pointer) => OnClickQuestion();
}
