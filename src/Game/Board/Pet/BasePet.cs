/*
 * Drives the pet's two speech bubbles and its gestures. The answer bubble stays until something
 * closes it, while the remark bubble closes after three seconds, and opening one closes the other,
 * so they share the screen in turn. Show and close methods keep a flag for each bubble in step
 * with its clip: "out" opens it, "in" closes it. Gestures go through the holder's States, which is
 * null until a pet has loaded, hence the null checks.
 */
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The companion beside the board: it cheers, comforts and gives tips.</summary>
public class BasePet : GameEntity
{
    private const float RemarkSeconds = 3;

    private static readonly string[] petTip4 = ["Bright", "Cool", "Fantastic", "Good", "Perfect", "Smart", "Wonderful", "Wow"];

    public PetHolder root = null!;

    /// <summary>The bubble that suggests the answer and stays.</summary>
    public Animator? AnswerTip;
    public Label? answerTipText;

    /// <summary>The bubble for letters and remarks, which closes by itself.</summary>
    public Animator? CellAnswerTip;
    public Label? cellAnswerTipText;

    private Routine? closing;
    private Node? cheer;
    /// <summary>
    /// The cell last looked at, null included, so the figure is told only when the cursor's cell
    /// changes.
    /// </summary>
    private BaseCell? watched;

    public bool isAnswerTipShow { get; private set; }
    public bool isCellAnswerShow { get; private set; }

    public virtual void Init()
    {
    }

    public virtual void ClickPet()
    {
        CloseAnswerTip();
        CloseCellTip();
        root.States?.TransTo(PetBase.PetStates.click);
        PlaySound("petclick.wav");
        // A shortcut for developers.
        if (!PlatformUtil.GetAppIsRelease())
            GameManager?.WinGame(false);
    }

    public virtual void ShowAnswerTip(string answer)
    {
        CloseCellTip();
        // While an answer is already showing, a new one is dropped and the old text stays.
        if (AnswerTip == null || isAnswerTipShow)
            return;
        Open(AnswerTip, answerTipText, $"Hmm, lets try \"{answer}\"");
        isAnswerTipShow = true;
    }

    public virtual void ShowCellTip(string cellAnswer) => Remark(RandomTip(3)?.Replace("{0}", $"<color=blue>{cellAnswer}</color>"));

    public virtual void CloseCellTip()
    {
        if (isCellAnswerShow)
            CellAnswerTip?.Play("in");
        isCellAnswerShow = false;
        // Stops the timer of the closed remark. Otherwise a remark opened at 0 s and closed at 1 s
        // would still close its successor, opened at 2 s, at 3 s instead of 5 s.
        closing?.Stop();
    }

    public virtual void CloseAnswerTip()
    {
        if (isAnswerTipShow)
            AnswerTip?.Play("in");
        isAnswerTipShow = false;
    }

    public virtual void ShowPetTip(PetTip type)
    {
        if (type == PetTip.Type4)
            Cheer();
        else
            Remark(RandomTip((int)type + 1));
    }

    public virtual void HintUse() => root.States?.TransTo(PetBase.PetStates.hint);

    public virtual void HintEnd()
    {
    }

    /// <summary>Its eyes go along with the cursor.</summary>
    protected override void WhenStepped(float seconds)
    {
        var cell = GameManager?.CellManager?.CurCell;
        if (cell != watched && (watched = cell).Exists())
            Node.Below<Figure>()?.Notice(cell!.Node.LayoutPosition);
    }

    private static string? RandomTip(int type) => PreLoadManager.GetPreLoadConfig<PetTipsList>("PetTipsList_TipList.asset")?.GetRandomTip(type);

    private static void Open(Animator bubble, Label? label, string text)
    {
        label?.Text = text;
        bubble.Node.Active = true;
        bubble.Play("out");
    }

    private void Remark(string? text)
    {
        // The text is null when the sheet isn't loaded and empty when it has no line of that kind;
        // either way an open answer bubble is left alone.
        if (string.IsNullOrEmpty(text))
            return;
        CloseAnswerTip();
        if (CellAnswerTip == null || isCellAnswerShow)
            return;
        Open(CellAnswerTip, cellAnswerTipText, text);
        isCellAnswerShow = true;
        closing = After(RemarkSeconds, CloseCellTip);
    }

    private void Cheer()
    {
        root.States?.TransTo(PetBase.PetStates.hint);
        Load<Template>($"Encourage_{petTip4[Chance.Next(petTip4.Length)]}.prefab", template =>
        {
            // The pet may have gone by the time the template arrives.
            if (template == null || !Live)
                return;
            cheer?.Destroy();
            cheer = template.Make(Node);
            // The delegate is bound to this very node, so the timer of an earlier cheer can't
            // remove a later one.
            After(3, cheer.Destroy);
        });
    }
}
