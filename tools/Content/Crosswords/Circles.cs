namespace Tovel.Content;

/// <summary>Circles letters of a filled grid so that they spell a word in reading order.</summary>
static class Circles
{
    /// <param name="rows">Its circled letters become small.</param>
    /// <param name="spared">The place of the word that refers to the circles, and has none itself.</param>
    public static bool Draw(string[] rows, Slot spared, string word, Random random)
    {
        var grid = new Grid(rows);
        var letters = grid.Letters.Except(spared.Squares).ToList();
        // The last place at which each letter may stand, so that the rest still fits behind it.
        var last = new int[word.Length];
        int next = letters.Count;
        for (int i = word.Length - 1; i >= 0; i--)
        {
            do next--;
            while (next >= 0 && LetterAt(next) != word[i]);
            if (next < 0) return false;
            last[i] = next;
        }
        int from = 0;
        for (int i = 0; i < word.Length; i++)
        {
            int[] places = [.. Enumerable.Range(from, last[i] - from + 1).Where(place => LetterAt(place) == word[i])];
            int place = places[random.Next(places.Length)];
            var (row, col) = letters[place];
            rows[row] = rows[row][..col] + char.ToLowerInvariant(word[i]) + rows[row][(col + 1)..];
            from = place + 1;
        }
        return true;

        char LetterAt(int place) => grid.Rows[letters[place].Row][letters[place].Col];
    }
}
