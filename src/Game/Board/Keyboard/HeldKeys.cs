namespace Tovel.Game;

/// <summary>
/// Keeps the keys that are struck while the board animates with its cursor in an open word, and presses them when it is free again.
/// Lies on the board's blocker, and so also hears of fingers that were meant for a key.
/// </summary>
public sealed class HeldKeys : Component, IPressed
{
    /// <summary>A letter that follows a wrong word more quickly than this still belongs to that word, and not to the next try.</summary>
    private const float ReactionSeconds = 0.3f;

    /// <summary>The rest of a word that was solved before its end may follow, each letter no later than this after the one before.</summary>
    private const float LeftoverSeconds = 1.5f;

    /// <summary>A key of the board, or else one that moves the cursor.</summary>
    private readonly record struct HeldKey(KeyboardOneKey? Key, KeyPress Move, bool ByFinger)
    {
        public string Letter => Key?.Text ?? "";
    }

    private readonly List<HeldKey> held = [];
    private readonly List<BaseCell> shownAhead = [];

    private BaseWord? word;
    private BaseWord? lastWord;
    private double lastStroke;
    private string leftover = "";

    public BaseKeyBoard Keys { get; set; } = null!;

    /// <summary>While a solved word is celebrated, real keys write into the next one already; fingers wait.</summary>
    public bool LetsThrough => Board.IsCelebrating && IsWaiting && !Board.CurWord!.Cells.Exists(cell => cell.IsMarkedWrong)
        && Keys.GameManager.GetEntity<BaseSkillManager>() is not { IsDuringUse: true }
        && !held.Exists(key => key.ByFinger);

    private BaseCellManager Board => Keys.GameManager.CellManager;

    /// <summary>A cursor shows, and nothing but the blocker lies over the keys: no window, no guide.</summary>
    private bool IsWaiting => Board is { GameFinished: false, CurWord.IsComplete: false, CurCell: not null }
        && !Keys.GameManager.StateMachine.IsInGuideState
        && Input.HitTest(Keys.Node.LayoutBox.Middle) == Node;

    /// <summary>To be told of every key before it reaches the board.</summary>
    public void NoteStroke()
    {
        lastStroke = Clock.RealTime;
        lastWord = Board.CurWord;
        if (leftover != "")
            lastWord?.Typing.Skip(leftover);
        leftover = "";
    }

    /// <summary>Whether a letter is but the rest of the word that has just been solved.</summary>
    public bool IsLeftover(KeyboardOneKey key)
    {
        if (lastWord is not { IsComplete: true } || key.Text is not [var letter] || Clock.RealTime - lastStroke > LeftoverSeconds
            || !lastWord.Typing.IsLeftover(letter))
            return false;
        lastStroke = Clock.RealTime;
        leftover += letter;
        return true;
    }

    /// <summary>Takes a letter or the delete key; false when this is no time for typing.</summary>
    public bool Hold(KeyboardOneKey key, bool byFinger = false)
    {
        if (!IsWaiting || key.IsBanned || key.oneKeyType == OneKeyType.FunctionKey)
            return false;
        if (key.oneKeyType == OneKeyType.TextKey && IsOverrun())
            return false;

        Keys.Answer(key);
        if (key.oneKeyType == OneKeyType.DeleteKey && held is [.., { Letter: not "" }])
            held.RemoveAt(held.Count - 1);
        else
            Add(new(key, default, byFinger));
        ShowAhead();
        return true;
    }

    /// <summary>Takes a key that moves the cursor.</summary>
    public bool Hold(KeyPress press)
    {
        bool moves = press.Key is Key.Left or Key.Right or Key.Up or Key.Down or Key.Tab or Key.Enter;
        if (!moves || press.Repeat || !IsWaiting || IsOverrun())
            return false;
        Add(new(null, press, false));
        return true;
    }

    /// <summary>Presses what is held once the keys are free; forgets it when a window or another word has come between.</summary>
    public void Release()
    {
        if (held.Count == 0 || (IsWaiting && Board.CurWord == word && !LetsThrough))
            return;
        var keys = held.ToList();
        held.Clear();
        ShowAhead();
        if (Board.CurWord != word)
            return;

        // What follows the letter that makes a word wrong was typed without knowing the verdict.
        foreach (var (key, move, _) in keys.TakeWhile(_ => Keys.IsInReach || LetsThrough))
        {
            if (key == null)
                Board.MoveByKey(move);
            else if (!IsLeftover(key))
                Keys.PressQuietly(key);
        }
    }

    void IPressed.Pressed(Pointer pointer)
    {
        if (Input.Under<KeyboardOneKey>(pointer.Position) is { } key && !IsLeftover(key))
            Hold(key, byFinger: true);
    }

    void IPressed.Released(Pointer pointer)
    {
    }

    private void Add(HeldKey key)
    {
        word = Board.CurWord;
        held.Add(key);
    }

    private bool IsOverrun()
    {
        bool overrun = held.Count == 0 && Board.CurCell!.IsMarkedWrong && Clock.RealTime - lastStroke < ReactionSeconds;
        lastStroke = Clock.RealTime;
        return overrun;
    }

    /// <summary>Shows the letters, pale, where they will stand; where those after a move or a deletion go is not known yet.</summary>
    private void ShowAhead()
    {
        shownAhead.ForEach(square => square.ShowAhead(""));
        shownAhead.Clear();
        string letters = string.Concat(held.TakeWhile(key => key.Letter != "").Select(key => key.Letter));
        if (letters == "")
            return;
        foreach (var (square, letter) in word!.Typing.Ahead(letters))
        {
            square.ShowAhead(letter);
            shownAhead.Add(square);
        }
    }
}
