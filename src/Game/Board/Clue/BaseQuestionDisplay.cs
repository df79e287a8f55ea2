/*
 * Builds the marked-up clue text of the chosen word and writes it to whichever labels exist. The
 * previous and next buttons leave the text alone and only pass the direction to the board's cell
 * manager.
 */
namespace Tovel.Game;

/// <summary>Shows the clue of the current word, between the buttons for the previous and the next one.</summary>
public class BaseQuestionDisplay : GameEntity
{
    public Label? quesText;
    public Label? questionText;
    public Button? leftBtn;
    public Button? rightBtn;

    public BaseWord? curWord { get; protected set; }

    public virtual void Init() => Show("");

    public virtual void OnWordChanged(BaseWord word)
    {
        // Compared before curWord is overwritten: a repeated call for the same word refreshes the
        // text without replaying the animation.
        bool changed = word != curWord;
        curWord = word;
        string text = word.GetWordQuestion();
        // Both pieces contain the square brackets, so [sea] in a themed clue still reads [sea],
        // now underlined and coloured.
        const string before = "<mark=grape.deep><color=yellow>[<u>";
        const string after = "</u>]</color></mark>";
        if (word.CellManager.LevelMode == UpgradeLevelMode.bomb && word.Index == 0)
            text = $"{before}Rainbow{after} {text}";
        else if (word.CellManager.LevelMode == UpgradeLevelMode.themed)
            text = text.Replace("[", before).Replace("]", after);
        if (Settings.ShowAnswer.Value)
            text += $"(<color=red>{word.Answer}</color>)";
        Show(text);
        if (changed)
            (questionText ?? quesText)?.Node.Get<Animator>()?.Play("change");
    }

    public virtual void OnClickPrev() => Step(next: false);

    public virtual void OnClickNext() => Step(next: true);

    public virtual void OnGameCompleted()
    {
    }

    private void Step(bool next)
    {
        PlaySound("right_left.wav");
        GameManager.CellManager.OnClickChangeWord(next);
    }

    private void Show(string text)
    {
        quesText?.Text = text;
        // The replacement is not awaited, so Show may return before this label has its text.
        if (questionText != null)
            EmojiReplacer.ReplaceUnicodeTags(questionText, text).Forget();
    }
}
