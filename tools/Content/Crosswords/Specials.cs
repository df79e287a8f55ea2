namespace Tovel.Content;

/// <summary>What makes one crossword differ from the next: a picture, or a clue that refers to another word.</summary>
sealed class Specials(Bank bank, Stock stock, Lexicon lexicon)
{
    const int RestOfLink = 1000, ShortestInCircles = 4;

    /// <summary>A clue that refers to "3 down" or "the circled word" would give them away.</summary>
    static readonly string[] wordsOfReferences = ["ACROSS", "DOWN", "CIRCLE", "WORD"];

    /// <param name="Circled">The word that the circled letters spell; the first wanted answer refers to it.</param>
    public sealed record Draft(Entry[] Wanted, Dictionary<Entry, (ListedAnswer Listed, Clue Clue)> Clues, Word? Circled)
    {
        public Draft() : this([], [], null) { }

        /// <summary>All answers with their clues, or null when one would give away another.</summary>
        public ListedAnswer[]? CluesFor(Entry[] words, ClueChooser chooser)
        {
            List<Word> answers = [.. words.Select(word => word.Word)];
            bool refers = Clues.Values.Any(own => own.Listed.From != null);
            if (refers && answers.Exists(answer => wordsOfReferences.Contains(answer.Text))) return null;
            if (Circled != null)
            {
                if (answers.Exists(answer => answer.SharesRootWith(Circled))) return null;
                answers.Add(Circled);
            }
            return chooser.Choose(words, Clues.ToDictionary(entry => entry.Key, entry => entry.Value.Clue), answers) is { } chosen
                ? [.. words.Select((word, index) => Clues.TryGetValue(word, out var own) ? own.Listed : new(word.Text, chosen[index]))]
                : null;
        }
    }

    readonly Link[] links = [.. stock.Links.Where(link => lexicon.Entries.ContainsKey(link.From.Text)
        && lexicon.Entries.ContainsKey(link.To.Text) && !link.From.SharesRootWith(link.To) && !link.Clue.Names(link.To))];
    readonly Dictionary<(string, string), int> linkUsed = [];

    readonly (Entry Entry, Clue Clue)[] pictures = [.. bank.Pictures.Where(line => lexicon.Entries.ContainsKey(line.Answer))
        .Select(line => (lexicon.Entries[line.Answer], stock.ClueOf(line.Clue)))];

    public void Use(string from, string to, int time) => linkUsed[(from, to)] = time;

    public Draft Draw(CrossPlan plan, int time, Random random)
    {
        List<Entry> wanted = [];
        Dictionary<Entry, (ListedAnswer, Clue)> clues = [];
        Word? circled = null;
        if (plan.Links || plan.Circles)
        {
            Link link;
            do link = links[random.Next(links.Length)];
            while ((plan.Circles && link.From.Text.Length < ShortestInCircles)
                || time - linkUsed.GetValueOrDefault((link.From.Text, link.To.Text), -RestOfLink) < RestOfLink);
            wanted.Add(lexicon.Entries[link.To.Text]);
            clues[wanted[0]] = (new(link.To.Text, From: link.From.Text), link.Clue);
            if (plan.Links) wanted.Add(lexicon.Entries[link.From.Text]);
            else circled = link.From;
        }
        if (plan.HasPicture)
        {
            var (entry, clue) = pictures[random.Next(pictures.Length)];
            wanted.Add(entry);
            clues[entry] = (new(entry.Text), clue);
        }
        return new([.. wanted], clues, circled);
    }
}
