/*
 * Owns the single slot for the hint in use and keeps the rest of the screen in step with it. Init
 * hands each hint its config row; a pressed hint then reports itself through OnHintStart,
 * OnHintUse once it is paid for, and OnHintEnd, which also follows a cancel. SetUsing changes the
 * slot along with the masks and the faded buttons.
 */
namespace Tovel.Game;

/// <summary>The bar of the four hints, of which one at a time can be in use.</summary>
public class BaseSkillManager : GameEntity
{
    public SpecificCellHint specificCellHint = null!;
    public KeyboardHint keyboardHint = null!;
    public MultiCellsHint multiCellsHint = null!;
    public SpecificWordHint specificWordHint = null!;

    private BaseHint? usingHint;

    public BaseCellManager CellManager => GameManager.CellManager;

    public bool IsDuringUse => usingHint != null;

    /// <summary>In the order of their numbers.</summary>
    public virtual BaseHint[] Hints => [specificCellHint, keyboardHint, multiCellsHint, specificWordHint];

    public bool IsUsingHint(BaseHint hint) => usingHint == hint;

    public virtual void Init()
    {
        // Rows are matched by ID to a hint's report name, by default "Hint1" to "Hint4". A hint
        // without a row is never initialised and ignores presses.
        foreach (var row in AppEngine.GetSystem<RewardABSystem>()._propertyConfig?.dataList ?? [])
            Array.Find(Hints, hint => hint.GetReportName() == row.ID)?.Init(this, row);
        Input.ListenForKeys(this, OnRealKey);
    }

    /// <summary>An open picture or video steps aside while a hint is in use.</summary>
    public virtual void OnHintStart(BaseHint hint)
    {
        SetUsing(hint);
        GameManager.GetEntity<PicturedQuestionDisplay>()?.SetBoxesVisible(false, useAni: true);
    }

    public virtual void OnHintUse(BaseHint hint) => GameManager.HintUse();

    public virtual void OnHintEnd(BaseHint hint)
    {
        GameManager.GetEntity<PicturedQuestionDisplay>()?.SetBoxesVisible(true, useAni: true);
        // The slot is freed before the game hears of the end and progress is saved.
        SetUsing(null);
        GameManager.HintEnd();
        GameManager.CacheLevelProgress();
        CellManager.SaveProgress();
    }

    public virtual void OnGameCompleted() => usingHint?.CancelHint();

    public virtual void Appear()
    {
    }

    public virtual void DisAppear()
    {
    }

    private void SetUsing(BaseHint? hint)
    {
        usingHint = hint;
        ShowMask(hint != null);
        GameManager.GetEntity<BaseKeyBoard>()?.ShowMask(hint != null);
        // With no hint in use the condition is false for all, which brings every button back.
        foreach (var other in Hints)
            other.StandBack(hint != null && other != hint);
    }

    private bool OnRealKey(KeyPress press)
    {
        // '1' maps to index 0. With four hints '5' gives index 4, which is out of range, so the
        // key is left to others.
        if (press is not { Key: Key.Character, Character: >= '1' and <= '9', Repeat: false, Control: false } || press.Character - '1' >= Hints.Length)
            return false;
        var hint = Hints[press.Character - '1'];
        if (!Input.CanReach(hint.Node))
            return false;
        hint.PressByKey();
        return true;
    }
}
