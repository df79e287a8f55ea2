namespace Tovel.Game;

/// <summary>How letters come into a word.</summary>
public partial class BaseWord
{
    private WordTyping? typing;

    /// <summary>Begins anew whenever the cursor or the letters were changed by other means; that of a solved word stays.</summary>
    public WordTyping Typing => typing is { } kept && (IsComplete || kept.IsCurrent) ? kept : typing = new(this);

    public bool IsTypedBy(WordTyping other) => typing == other;

    /// <summary>Takes a letter from the real keyboard, or deletes one when the text is empty.</summary>
    public void Strike(string letter)
    {
        if (letter is not [var struck])
        {
            if (!Typing.Delete())
                CellManager.InputLetter("");
        }
        else if (!Typing.Strike(struck))
        {
            StopTyping();
            Typing.Strike(struck);
        }
        CellManager.SaveProgress();
    }

    /// <summary>A tapped letter goes to the square under the cursor; it is only remembered, so that either keyboard can go on from there.</summary>
    public void Tap(string letter, Action<string> input)
    {
        var before = Typing;
        input(letter);
        if (letter is [var tapped] && IsTypedBy(before))
            before.Note(tapped);
    }

    private void StopTyping() => typing = null;
}
