/*
 * Solves an aimed word by handing it OnHintWorkEnd as the callback for when it is done.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Solves one chosen word.</summary>
public class SpecificWordHint : BaseDragHint
{
    private BaseWord? hintWord;

    public override HintEnum Kind => HintEnum.Hint4;

    public override string GetHintTitle() => "Solve";

    protected override string GetHintWord() => hintWord?.Answer ?? "";

    protected override bool PickTarget(Vector2 worldPos) => (hintWord = CellManager.HintSelectWord(worldPos, skipHint2: false)) != null;

    protected override void ClearTarget()
    {
        CellManager.ClearHintSelectWord();
        hintWord = null;
    }

    protected override void OnUseHint()
    {
        // The local copy outlasts ClearTarget, which sets the field to null before the word is
        // completed. Without a target the hint ends at once, so the bar isn't left blocked.
        if (hintWord is not { } word)
        {
            OnHintWorkEnd();
            return;
        }
        PlaySound("hint4.wav");
        ClearTarget();
        word.HintComplete(OnHintWorkEnd);
    }
}
