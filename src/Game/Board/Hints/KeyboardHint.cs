/*
 * Aims at a word and lets the on-screen keyboard play the effect on it. The chosen word lives in
 * hintWord from PickTarget until ClearTarget, and the hint ends when the keyboard calls back
 * OnHintWorkEnd.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Takes the keys away that a chosen word doesn't need, and reveals two of its letters.</summary>
public class KeyboardHint : BaseDragHint
{
    private BaseWord? hintWord;
    private bool reverseVoice;

    public override HintEnum Kind => HintEnum.Hint2;

    private Node? VoiceKeyboard => GameManager.GetEntity<ClassicVoiceKeyboard>()?.Node;

    public override string GetHintTitle() => "Erase";

    protected override string GetHintWord() => hintWord?.Answer ?? "";

    /// <summary>
    /// A word that has had this hint before is stored but is no valid target.
    /// </summary>
    protected override bool PickTarget(Vector2 worldPos) =>
        (hintWord = CellManager.HintSelectWord(worldPos, skipHint2: true)) is { IsKeyboardHintUsed: false };

    protected override void ClearTarget()
    {
        CellManager.ClearHintSelectWord();
        hintWord = null;
    }

    protected override void OnHintStart()
    {
        base.OnHintStart();
        CellManager.Words.ForEach(word => word.ChangeStateOnKeyboardHintReady(true));
        // Remembers whether the voice panel was open, so that a cancel reopens just what was
        // hidden here.
        reverseVoice = VoiceKeyboard?.Active ?? false;
        VoiceKeyboard?.Active = false;
    }

    protected override void OnCancelHint()
    {
        if (reverseVoice)
            VoiceKeyboard?.Active = true;
        base.OnCancelHint();
    }

    protected override void OnHintEnd()
    {
        CellManager.Words.ForEach(word => word.ChangeStateOnKeyboardHintReady(false));
        base.OnHintEnd();
    }

    protected override void OnUseHint()
    {
        PlaySound("hint2.wav");
        if (hintWord is not { } word || GameManager.GetEntity<BaseKeyBoard>() is not { } keyboard)
        {
            OnHintWorkEnd();
            return;
        }
        // Lifts the mask that the start of the hint laid over the keys.
        keyboard.ShowMask(false);
        // Comes before the word is marked and selected, because it sets the flag by which the next
        // OnWordChangeFocus staggers the banned keys.
        keyboard.PlayHint2Ani(word, OnHintWorkEnd);
        ClearTarget();
        word.IsKeyboardHintUsed = true;
        word.Refresh();
        word.Select();
    }
}
