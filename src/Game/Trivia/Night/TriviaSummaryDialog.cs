namespace Tovel.Game;

/// <summary>
/// Says what the chosen block asks for and pays, and starts the round. The board stays in reach beside it.
/// Its arguments are the coins, the category and the number of questions.
/// </summary>
public sealed class TriviaSummaryDialog : UIWindowBase
{
    public Label categoryText = null!, questionNumber = null!;
    public Picture picture = null!;

    public bool IsClickStart { get; private set; }

    public override void OnOpen()
    {
        base.OnOpen();
        IsClickStart = false;
        Show(Arg<int>(0), Arg<TriviaCategory_Data>(1)!, Arg<int>(2));
    }

    public void Show(int coins, TriviaCategory_Data category, int questions)
    {
        categoryText.Text = category.Category;
        picture.Art = Art.Named(category.Picture);
        questionNumber.Text = $"{questions} questions for {coins} coins";
    }

    public void ClickStart()
    {
        if (!ResponseClick)
            return;
        IsClickStart = true;
        Close();
    }
}
