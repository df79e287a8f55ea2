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

    public void SetNormal() => background.Look = "choice";

    public void SetCorrect() => Show("right");

    public void SetWrong() => Show("wrong");

    /// <summary>It is out of the question.</summary>
    public void SetInvisible()
    {
        animator.Play("hide");
        button.Interactive = false;
    }

    public void Press() => OnChoiceClicked?.Invoke(this);

    private void Show(string verdict)
    {
        background.Look = "choice-" + verdict;
        animator.Play(verdict);
    }
}
