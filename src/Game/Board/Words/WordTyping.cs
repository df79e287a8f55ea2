namespace Tovel.Game;

/// <summary>
/// The letters struck into a word since its cursor was set. They may be the whole word, the word from the cursor on, or only what was missing:
/// whichever spells the answer solves it. Until then the first that agrees with the letters that stand is shown.
/// </summary>
public sealed class WordTyping
{
    private const char Empty = ' ';

    /// <summary>What becomes of a letter that comes to a square which was fixed before it.</summary>
    private enum AtFixed
    {
        MustAgree,
        StaysOrPasses,
        Passes,
    }

    /// <summary>A way of typing: the squares in its order, by their places in the word.</summary>
    private sealed record Way(int[] Squares, AtFixed AtFixed);

    /// <summary>The strokes as one way takes them: the square of each, and the word that they make with the letters that stood.</summary>
    private sealed record Reading(Way Way, string Strokes, List<int> Places, string Letters)
    {
        public int Last => Places[^1];
        public bool IsFull => !Letters.Contains(Empty);
    }

    private readonly BaseWord word;
    private readonly List<BaseCell> squares;
    private readonly List<Way> ways;
    private readonly string before;
    private readonly BaseCell start;

    /// <summary>For each square how many strokes came before it was fixed.</summary>
    private readonly int[] strokesBeforeFixed;

    /// <summary>Strokes that changed nothing, since they met a fixed letter like their own.</summary>
    private readonly HashSet<int> nods = [];

    private string strokes = "";
    private string skipped = "";

    /// <summary>The strokes as they spelled the answer, which may be without a repeated one.</summary>
    private string solved = "";

    private Way? shown;
    private string standing;
    private BaseCell? cursor;

    public WordTyping(BaseWord word)
    {
        this.word = word;
        squares = word.ValidCells;
        before = standing = Standing();
        cursor = word.CellManager.CurCell;
        int from = Math.Max(cursor == null ? -1 : squares.IndexOf(cursor), 0);
        start = squares[from];
        strokesBeforeFixed = [.. squares.Select(square => square.IsOpen ? int.MaxValue : int.MinValue)];

        int[] all = [.. Enumerable.Range(0, squares.Count)];
        int[] open = [.. all[from..].Concat(all[..from]).Where(index => squares[index].IsOpen)];
        int[] empty = [.. open.Where(index => before[index] == Empty)];
        var whole = new Way(all, AtFixed.MustAgree);
        var onwards = new Way(all[from..], AtFixed.MustAgree);
        var missing = new Way(open, AtFixed.StaysOrPasses);
        // A cursor that has left open squares behind was put there by the player, who wants the letter under it, and keeps what stands before it.
        ways =
        [
            .. open.Any(index => index < from) ? [onwards, missing, whole] : new[] { whole, onwards, missing },
            new(empty, AtFixed.StaysOrPasses), new(open, AtFixed.Passes), new(empty, AtFixed.Passes),
        ];
    }

    /// <summary>Neither the cursor nor a letter has been changed by anything else; squares may have been fixed.</summary>
    public bool IsCurrent => (word.CellManager.CurCell == cursor || cursor is { IsOpen: false })
        && squares.Index().All(entry => !entry.Item.IsOpen || LetterOf(entry.Item) == standing[entry.Index]);

    /// <summary>Shows the word with one more letter, and has it judged when it is full. False when no way of typing leads here.</summary>
    public bool Strike(char letter)
    {
        NoteFixed();
        strokes += letter;
        if (Choose(strokes) is not { } reading)
            return false;
        if (!squares[reading.Last].IsOpen)
            nods.Add(strokes.Length - 1);
        Show(reading);
        if (word.IsComplete)
            ExpectRest(reading);
        else if (word.IsTypedBy(this))
            Settle(reading.Way, word.CellAfter(squares[reading.Last], ignoreSwitch: true));
        return true;
    }

    /// <summary>Takes the last stroke back; false when there is none.</summary>
    public bool Delete()
    {
        if (strokes == "")
            return false;
        NoteFixed();
        strokes = strokes[..^1];
        nods.Remove(strokes.Length);
        for (int index = 0; index < squares.Count; index++)
            if (strokesBeforeFixed[index] is not int.MaxValue)
                strokesBeforeFixed[index] = Math.Min(strokesBeforeFixed[index], strokes.Length);
        var reading = strokes == "" ? null : Choose(strokes);
        foreach (var (index, square) in squares.Index())
            Put(square, (reading?.Letters ?? before)[index]);
        Settle(reading?.Way, reading == null ? start : word.CellAfter(squares[reading.Last], ignoreSwitch: true));
        return true;
    }

    /// <summary>Hears of a letter that was tapped, and has gone its own way.</summary>
    public void Note(char letter)
    {
        strokes += letter;
        if (!word.IsComplete)
            Settle(null, word.CellManager.CurCell);
    }

    /// <summary>After the word is solved: whether this letter only goes on spelling it, since its last squares were filled already.</summary>
    public bool IsLeftover(char letter)
    {
        if (strokes == "")
            return false;
        // A letter that flew in may have solved it instead.
        string shorter = solved == "" ? strokes : solved;
        if (!Spells(strokes + letter) && !Spells(shorter + letter))
            return false;
        strokes += letter;
        solved = shorter + letter;
        return true;

        bool Spells(string letters) => ways.Exists(way => Lay(way, letters) is { } places
            && places.Index().All(entry => squares[entry.Item].AnswerLetter == letters[entry.Index]));
    }

    /// <summary>These letters were taken for the rest of the word before. They count here if they help to spell the answer.</summary>
    public void Skip(string letters) => skipped += letters;

    /// <summary>Where letters would show that have to wait; those that find no place are left out.</summary>
    public IEnumerable<(BaseCell Square, string Letter)> Ahead(string letters)
    {
        for (; letters != ""; letters = letters[..^1])
            if (Choose(strokes + letters) is { } reading)
                return squares.Index().Where(entry => entry.Item.IsOpen && reading.Letters[entry.Index] is not Empty)
                    .Select(entry => (entry.Item, $"{reading.Letters[entry.Index]}"));
        return [];
    }

    private static char LetterOf(BaseCell square) =>
        square.Letter is [var letter] && (square.State == CellState.filled || !square.IsMarkedWrong) ? letter : Empty;

    private static void Put(BaseCell square, char letter)
    {
        if (!square.IsOpen || LetterOf(square) == letter)
            return;
        if (letter == Empty)
            square.ResetToNormalState();
        else
            square.SetInput($"{letter}");
    }

    private string Standing() => string.Concat(squares.Select(LetterOf));

    private void Settle(Way? way, BaseCell? next)
    {
        shown = way;
        word.FocusOneCell(next);
        cursor = word.CellManager.CurCell;
        standing = Standing();
    }

    /// <summary>Who has typed the missing letters may run on into those that stood behind them.</summary>
    private void ExpectRest(Reading solution)
    {
        solved = solution.Strokes;
        ways.Add(new([.. solution.Places, .. Enumerable.Range(solution.Last + 1, squares.Count - solution.Last - 1)], AtFixed.MustAgree));
    }

    private void NoteFixed()
    {
        foreach (var (index, square) in squares.Index())
            if (!square.IsOpen && strokesBeforeFixed[index] == int.MaxValue)
                strokesBeforeFixed[index] = strokes.Length;
    }

    private Reading? Choose(string letters)
    {
        var readings = Read(letters);
        return readings.Concat(skipped == "" ? [] : Read(skipped + letters)).FirstOrDefault(reading => reading.Letters == word.Answer)
            ?? readings.Find(reading => !reading.IsFull)
            ?? readings.Find(reading => reading.Way == shown)
            ?? readings.FirstOrDefault();
    }

    private List<Reading> Read(string letters)
    {
        // Who sees that a letter changed nothing strikes it again.
        string unrepeated = string.Concat(letters.Where((letter, index) => !nods.Contains(index) || letters.ElementAtOrDefault(index + 1) != letter));
        var readings = new List<Reading>();
        foreach (var way in ways)
        {
            string[] texts = way.AtFixed == AtFixed.MustAgree || unrepeated == letters ? [letters] : [unrepeated, letters];
            foreach (string text in texts)
                if (Lay(way, text) is { } places)
                    readings.Add(new(way, text, places, Spell(text, places)));
        }
        return readings;
    }

    private string Spell(string text, List<int> places)
    {
        char[] result = [.. before];
        foreach (var (stroke, place) in places.Index())
            result[place] = text[stroke];
        foreach (var (index, square) in squares.Index())
            if (square.State == CellState.filled)
                result[index] = square.AnswerLetter;
        return new(result);
    }

    /// <summary>The square of each letter; none when the letters can't have been typed in this way.</summary>
    private List<int>? Lay(Way way, string letters)
    {
        var places = new List<int>();
        foreach (int index in way.Squares)
        {
            if (places.Count == letters.Length)
                break;
            bool wasFixed = strokesBeforeFixed[index] <= places.Count;
            if (!wasFixed || (way.AtFixed != AtFixed.Passes && squares[index].AnswerLetter == letters[places.Count]))
                places.Add(index);
            else if (way.AtFixed == AtFixed.MustAgree)
                return null;
        }
        return places.Count == letters.Length ? places : null;
    }

    /// <summary>Letters that change places are put down first, so that the word is judged once, by the letter just typed.</summary>
    private void Show(Reading reading)
    {
        var last = squares[reading.Last];
        var changed = squares.Index().Where(entry => entry.Item.IsOpen && LetterOf(entry.Item) != reading.Letters[entry.Index]).ToList();
        var judged = last.IsOpen ? last : changed.FindLast(entry => reading.Letters[entry.Index] != Empty).Item;
        if (!last.IsOpen)
            last.cellAnimator?.Play("type");

        changed.RemoveAll(entry => entry.Item == judged);
        if (changed.Count > 0)
            judged?.ResetToNormalState();
        foreach (var (index, square) in changed)
            Put(square, reading.Letters[index]);
        foreach (var (_, square) in changed)
            if (square.State == CellState.inputted)
                square.AutoHintFillCheckAnswer();
        judged?.InputLetter($"{reading.Letters[squares.IndexOf(judged)]}");
    }
}
