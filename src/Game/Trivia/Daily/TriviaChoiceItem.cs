/*
 * Shows one answer as a button whose hue and animation tell the verdict: the owner fills it with
 * SetData, hears of a tap through OnChoiceClicked, and then calls SetCorrect, SetWrong or
 * SetInvisible.
 */
namespace Trivia;

/// <summary>An answer to choose.</summary>
public sealed class TriviaChoiceItem : Component
{
    public Label descText = null!;
    public Button button = null!;
    public Panel background = null!;
    public Animator animator = null!;

    public event Action<TriviaChoiceItem>? OnChoiceClicked;

    public string Choice { get; private set; } = "";

    public void SetData(string triviaChoice)
    {
        descText.Text = Choice = triviaChoice;
        SetNormal();
    }

    /// <summary>
    /// Resets the hue alone: it plays no animation and leaves the button's Interactive as it is.
    /// </summary>
    public void SetNormal() => background.Hue = "plain";

    public void SetCorrect() => Show("right", "leaf");

    public void SetWrong() => Show("wrong", "coral");

    /// <summary>It is out of the question.</summary>
    public void SetInvisible()
    {
        animator.Play("hide");
        button.Interactive = false;
    }

    public void Choose() => OnChoiceClicked?.Invoke(this);

    private void Show(string verdict, string hue)
    {
        background.Hue = hue;
        animator.Play(verdict);
    }
}
