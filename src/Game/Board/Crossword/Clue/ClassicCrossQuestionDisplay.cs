namespace Tovel.Game;

/// <summary>The clue of a crossword, with a tag that says where its word runs and how long it is.</summary>
public class ClassicCrossQuestionDisplay : PicturedQuestionDisplay
{
    public Label placeText = null!;
    public Node placeArrow = null!;
    public Node Place = null!;

    public override void Init()
    {
        base.Init();
        Place.Active = false;
    }

    public override void OnWordChanged(BaseWord word)
    {
        base.OnWordChanged(word);
        if (word is not CrosswordWord { Question: var clue })
            return;
        Place.Active = true;
        placeText.Text = $"{clue.Number} {(clue.Horizontal ? "Across" : "Down")} · {word.Answer.Length} letters";
        placeArrow.Turn = clue.Horizontal ? 0 : -90;
    }
}
