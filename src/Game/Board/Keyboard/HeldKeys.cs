namespace Tovel.Game;

/// <summary>
/// Keeps the keys that are struck while the board animates with its cursor in an open word, and presses them when it is free again.
/// Lies on the board's blocker, and so also hears of fingers that were meant for a key.
/// </summary>
public sealed class HeldKeys : Component, IPressed
{
    /// <summary>A letter that follows a wrong word more quickly than this still belongs to that word, and not to the next try.</summary>
    private const float ReactionSeconds = 0.3f;

    /// <summary>A letter knows the square that it was typed for, since a hint may fix that square or an earlier one meanwhile.</summary>
    private readonly List<(Action Press, BaseCell? Square)> held = [];

    private BaseWord? word;
    private double lastStroke;

    public BaseKeyBoard Keys { get; set; } = null!;

    private BaseCellManager Board => Keys.GameManager.CellManager;

    /// <summary>A cursor shows, and nothing but the blocker lies over the keys: no window, no guide.</summary>
    private bool IsWaiting => Board is { GameFinished: false, CurWord.IsComplete: false, CurCell: not null }
        && !Keys.GameManager.StateMachine.IsInGuideState
        && Input.HitTest(Keys.Node.LayoutBox.Middle) == Node;

    /// <summary>To be told of every key that reaches the board.</summary>
    public void NoteStroke() => lastStroke = Clock.RealTime;

    /// <summary>Takes a letter or the delete key; false when this is no time for typing.</summary>
    public bool Hold(KeyboardOneKey key)
    {
        if (!IsWaiting || key.IsBanned || key.oneKeyType == OneKeyType.FunctionKey)
            return false;
        if (key.oneKeyType == OneKeyType.TextKey && IsOverrun())
            return false;

        Keys.Answer(key);
        if (key.oneKeyType == OneKeyType.TextKey)
        {
            var square = NextSquare();
            square?.ShowAhead(key.Text);
            Add(() => Keys.PressQuietly(key), square);
        }
        else if (held is [.., (_, { } last)])
        {
            last.ShowAhead("");
            held.RemoveAt(held.Count - 1);
        }
        else
        {
            Add(() => Keys.PressQuietly(key), null);
        }
        return true;
    }

    /// <summary>Takes a key that moves the cursor.</summary>
    public bool Hold(KeyPress press)
    {
        bool moves = press.Key is Key.Left or Key.Right or Key.Up or Key.Down or Key.Tab or Key.Enter;
        if (!moves || press.Repeat || !IsWaiting || IsOverrun())
            return false;
        Add(() => Board.MoveByKey(press), null);
        return true;
    }

    /// <summary>Presses what is held once the keys are free; forgets it when a window or another word has come between.</summary>
    public void Release()
    {
        if (held.Count == 0 || (IsWaiting && Board.CurWord == word))
            return;
        var strokes = held.ToList();
        held.Clear();
        foreach (var (_, square) in strokes)
            square?.ShowAhead("");
        if (Board.CurWord != word)
            return;

        // What follows the letter that fills a word was typed without knowing the verdict.
        foreach (var (press, square) in strokes.TakeWhile(_ => Keys.IsInReach))
        {
            if (square is { IsOpen: false })
                continue;
            square?.SetFocus(true);
            press();
        }
    }

    void IPressed.Pressed(Pointer pointer)
    {
        if (Input.Under<KeyboardOneKey>(pointer.Position) is { } key)
            Hold(key);
    }

    void IPressed.Released(Pointer pointer)
    {
    }

    private void Add(Action press, BaseCell? square)
    {
        word = Board.CurWord;
        held.Add((press, square));
    }

    private bool IsOverrun()
    {
        bool overrun = held.Count == 0 && Board.CurCell!.IsMarkedWrong && Clock.RealTime - lastStroke < ReactionSeconds;
        NoteStroke();
        return overrun;
    }

    /// <summary>Where the cursor would stand by now; unknown after a move or a deletion, and beyond the word's end.</summary>
    private BaseCell? NextSquare()
    {
        if (held.Count == 0)
            return Board.CurCell;
        var next = held[^1].Square is { } last ? Board.CurWord!.CellAfter(last, ignoreSwitch: false) : null;
        return held.Exists(stroke => stroke.Square == next) ? null : next;
    }
}
