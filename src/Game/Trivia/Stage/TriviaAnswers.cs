using Trivia;

namespace Tovel.Game;

/// <summary>The answers to a question, one below the other. Whoever shows them says when one may be chosen.</summary>
public sealed class TriviaAnswers : Component
{
    private const float Spacing = 0.3f;

    public Template choiceItemPrefab = null!;

    private readonly List<(TriviaChoiceItem Item, TriviaQuestionChoice Choice)> shown = [];

    /// <summary>Raised with whether the answer is right.</summary>
    public event Action<bool>? Chosen;

    /// <summary>While false, the answers can be read but not chosen.</summary>
    public bool Open { get; set; }

    /// <summary>Lays them down one after another, in an order of chance.</summary>
    public IEnumerator Show(TriviaQuestion question)
    {
        Clear();
        foreach (var choice in question.GetChoices())
        {
            yield return Wait.Seconds(Spacing);
            var item = choiceItemPrefab.Make<TriviaChoiceItem>(Node);
            item.SetData(Settings.ShowAnswer.Value && choice.IsRight ? choice.Description + " (Right)" : choice.Description);
            item.OnChoiceClicked += _ => Choose(item, choice.IsRight);
            shown.Add((item, choice));
            PlaySound("trivia_choose_appear.wav");
        }
    }

    public void Clear()
    {
        Open = false;
        shown.Clear();
        Node.DestroyChildren();
    }

    public void ShowRight() => Right?.SetCorrect();

    /// <summary>Draws the eye to the right answer.</summary>
    public void Hint() => Right?.Node.Get<Animator>()!.Play("hint");

    /// <summary>One of the wrong answers that are left.</summary>
    public TriviaChoiceItem PickWrong() => CusRandom.RandomOneFromList(shown.FindAll(one => !one.Choice.IsRight && one.Item.button.Interactive)).Item;

    public bool Press(bool right) =>
        Open && shown.Find(one => one.Choice.IsRight == right && one.Item.button.Interactive).Item?.button.Press() == true;

    private TriviaChoiceItem? Right => shown.Find(one => one.Choice.IsRight).Item;

    private void Choose(TriviaChoiceItem item, bool right)
    {
        if (!Open)
            return;
        Open = false;
        if (right)
            item.SetCorrect();
        else
            item.SetWrong();
        Chosen?.Invoke(right);
    }
}
