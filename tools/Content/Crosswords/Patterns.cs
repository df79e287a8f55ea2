namespace Tovel.Content;

/// <summary>
/// Finds patterns that words fill easily. It walks from one to the next by turning two opposite squares, mostly uphill,
/// and keeps what is sound on the way.
/// </summary>
sealed class Patterns
{
    const int Steps = 30_000, Walks = 40, MostOfWalk = 12;
    const int Fault = 9;

    readonly int size;
    readonly Random random;
    readonly double[] lengths;

    // Of each line of squares, as bits: the squares in words, how easily those are found, its short and long words, and its faults.
    readonly (int Words, double Ease, int Short, double Liked, int Faults)[] lines;

    /// <param name="answers">How many answers there are of each length.</param>
    public Patterns(int size, int[] answers, Random random)
    {
        (this.size, this.random) = (size, random);
        lengths = [.. answers.Select(count => Rounded(Math.Log(Math.Max(count, 1))))];
        lines = [.. Enumerable.Range(0, 1 << size).Select(Judge)];
    }

    public Pattern[] Find()
    {
        Dictionary<string, Pattern> found = [];
        for (int walk = 0; walk < Walks; walk++)
        {
            foreach (var rows in Walk())
            {
                string[] text = [.. rows.Select(TextOf)];
                if (Pattern.FaultOf(new(text)) != null) continue;
                string[] turned = [.. Enumerable.Range(0, size).Select(col => string.Concat(text.Select(line => line[col])))];
                foreach (string[] view in new[] { text, [.. text.Reverse()], turned, [.. turned.Reverse()] })
                    found.TryAdd(string.Concat(view), new(view));
            }
        }
        return [.. found.Values];
    }

    string TextOf(int row) => string.Concat(Enumerable.Range(0, size).Select(col => (row >> col & 1) == 1 ? 'A' : Grid.Block));

    IEnumerable<int[]> Walk()
    {
        var rows = Enumerable.Repeat((1 << size) - 1, size).ToArray();
        var best = new PriorityQueue<int[], double>();
        HashSet<string> seen = [];
        double worth = Worth(rows, out _);
        for (int step = 0; step < Steps; step++)
        {
            double heat = 6.0 * (Steps - step) / Steps + 0.6;
            int row = random.Next(size), col = random.Next(size);
            Turn(row, col);
            double changed = Worth(rows, out bool sound);
            if (changed < worth && random.NextDouble() > Rounded(Math.Exp((changed - worth) / heat)))
            {
                Turn(row, col);
                continue;
            }
            worth = changed;
            if (!sound || !seen.Add(string.Join(' ', rows))) continue;
            best.Enqueue([.. rows], worth);
            if (best.Count > (size < 9 ? 4 * MostOfWalk : MostOfWalk)) best.Dequeue();
        }
        return best.UnorderedItems.Select(item => item.Element);

        void Turn(int row, int col)
        {
            rows[row] ^= 1 << col;
            if (row * 2 + 1 != size || col * 2 + 1 != size) rows[size - 1 - row] ^= 1 << (size - 1 - col);
        }
    }

    /// <summary>The choice of words, less what each crossing takes away, less faults and a crowd of short words.</summary>
    double Worth(int[] rows, out bool sound)
    {
        Span<int> across = stackalloc int[size], down = stackalloc int[size];
        double ease = 0, liked = 0;
        int faults = 0, shorts = 0, letters = 0, crossings = 0;
        down.Clear();
        for (int i = 0; i < size; i++)
        {
            int column = 0;
            for (int row = 0; row < size; row++) column |= (rows[row] >> i & 1) << row;
            var (line, other) = (lines[rows[i]], lines[column]);
            ease += line.Ease + other.Ease;
            faults += line.Faults + other.Faults;
            shorts += line.Short + other.Short;
            liked += line.Liked + other.Liked;
            letters += int.PopCount(rows[i]);
            across[i] = line.Words;
            for (int row = 0; row < size; row++) down[row] |= (other.Words >> row & 1) << i;
        }
        int above = 0;
        for (int row = 0; row < size; row++)
        {
            crossings += int.PopCount(across[row] & down[row]);
            int single = across[row] ^ down[row];
            faults += int.PopCount(rows[row] & ~(across[row] | down[row])) + int.PopCount(single & single >> 1) + int.PopCount(single & above);
            above = single;
        }
        int blocks = size * size - letters, fewest = (int)Math.Round(size * size * 0.18), most = (int)(size * size * Pattern.MostBlocks(size));
        faults += Math.Max(0, fewest - blocks) + Math.Max(0, blocks - most) + Math.Max(0, shorts - Pattern.MostShortWords);
        double missing = Math.Max(0, Pattern.FewestCrossed * letters - crossings);
        sound = faults == 0 && missing == 0;
        // More room than it takes is no use: then longer words make the better grid.
        return Math.Min(ease - 2.65 * crossings, 0.76 * size * size) + (size < 8 ? 0.3 : 1) * liked - 2.5 * shorts - Fault * (faults + missing);
    }

    /// <summary>Machines differ in the last digits of a logarithm, and must not in the patterns.</summary>
    static double Rounded(double number) => Math.Round(number, 9);

    (int, double, int, double, int) Judge(int line)
    {
        int words = 0, shorts = 0, faults = 0, run = 0;
        double ease = 0, liked = 0;
        for (int at = 0; at <= size; at++)
        {
            if ((line >> at & 1) == 1)
            {
                run++;
                continue;
            }
            if (run == 2 || run >= lengths.Length) faults++;
            else if (run > 2) (words, ease) = (words | ((1 << run) - 1) << (at - run), ease + lengths[run]);
            if (run == 3) shorts++;
            liked += run switch { 4 => -1.2, > 5 => 1, _ => 0 };
            run = 0;
        }
        return (words, ease, shorts, liked, faults);
    }
}
