/*
 * Turns the bank's lines into linked Word, Clue, Link and Topic objects, and keeps the record of
 * their use. The constructor loads it all; WordOf and ClueOf look texts up and create what is
 * missing, so that equal texts share one object and one history. The makers read that history
 * through IsFree and DueLevel, and LevelMaker writes it through Use. Random has a fixed seed and
 * serves the makers too, so the order of rolls is part of the result.
 */
namespace Tovel.Content;

/// <summary>The bank as the maker works with it: every word and clue once, remembering when it was last used.</summary>
sealed class Stock
{
    const int ClueDistance = 2000, TopicClueDistance = 3000;
    const int Rest = 1500;

    public readonly List<Word> Words = [];
    public readonly List<Link> Links = [];
    public readonly List<Topic> Topics = [];
    public readonly Random Random = new(13165);

    readonly Dictionary<string, Word> words = [];
    readonly Dictionary<string, Clue> clues = [];
    readonly Dictionary<string, int> stems = [];
    readonly BareDefinitions bareDefinitions;

    public Stock(Bank bank)
    {
        bareDefinitions = new(bank);
        foreach (var line in bank.Answers)
        {
            // Answers are loaded first because ClueOf keeps the rank and distance a text got when
            // first seen, and ignores those of later calls.
            var word = WithClues(line.Answer, line.Clues);
            word.Category = line.Category;
            word.Difficulty = line.Difficulty;
        }
        foreach (var line in bank.Compounds)
        {
            Word[] entry = [WithClues(line.Answer, line.Clues), WordOf(line.First), WordOf(line.Second)];
            entry[0].IsCompound = true;
            foreach (var word in entry) word.Kin.UnionWith(entry);
        }
        foreach (var line in bank.Pairs) Links.Add(new(Want(line.From), Want(line.To), ClueOf(line.Clue)));

        var questions = bank.Keys.DistinctBy(line => line.Key).ToDictionary(line => line.Key, line => ClueOf(line.Question));
        // The bank begins with its plainest topics, and so does the game; the dice only part those that are alike.
        var topicsOfKey = bank.Topics.ToLookup(line => line.Key);
        // With 200 topics the roll is 0 to 99, so the first topic stays ahead of the 101st.
        foreach (var (_, line) in bank.Topics.Index().OrderBy(entry => entry.Index + Random.Next(bank.Topics.Count / 2)))
        {
            // Lazy, and read just once below: a second reading would raise Wanted again for the
            // same members.
            var members = line.Members.Select(member => (Want(member.Answer), ClueOf(member.Clue, distance: TopicClueDistance)));
            int number = topicsOfKey[line.Key].Count() > 1 ? topicsOfKey[line.Key].Index().First(topic => topic.Item == line).Index + 1 : 0;
            Topics.Add(new(NewClue(line.Title, 0, 0), Want(line.Key), number, questions.GetValueOrDefault(line.Key), [.. members]));
        }

        var pictures = bank.PictureWords();
        // Comes after the loading, when the bank's words are all there. The scattered DueLevels, 0
        // to 1499, keep them from falling due together.
        foreach (var word in Words)
        {
            word.IsPicture = pictures.Contains(word.Text);
            word.DueLevel = Random.Next(Rest);
        }
    }

    public Word WordOf(string text)
    {
        if (!words.TryGetValue(text, out var word)) Words.Add(words[text] = word = new(text, StemId(English.Stem(text))));
        return word;
    }

    public Clue ClueOf(string text, int rank = 0, int distance = ClueDistance) =>
        clues.TryGetValue(text, out var clue) ? clue : clues[text] = NewClue(text, rank, distance);

    /// <summary>The rest is uneven, since a strict queue would bring the same neighbours together again.</summary>
    public void Use(Word word, Clue clue, int level)
    {
        word.LastLevel = clue.LastLevel = level;
        word.LastClue = clue;
        word.Uses++;
        // With Wanted at 10 and a roll of 100, the rest is 1500 * 100 * 120 / 10,000 = 1800
        // levels; with Wanted at 0 it is 1275 to 1725.
        word.DueLevel = level + Rest * Random.Next(85, 116) * (100 + 2 * word.Wanted) / 10_000;
    }

    Word WithClues(string answer, string[] texts)
    {
        var word = WordOf(answer);
        word.Clues.AddRange(texts.Select((text, index) => ClueOf(text, index + 1)));
        return word;
    }

    Word Want(string answer)
    {
        var word = WordOf(answer);
        word.Wanted++;
        return word;
    }

    Clue NewClue(string text, int rank, int distance)
    {
        string read = text.Replace("{0}", "answer");
        int[] stems = [.. English.Stems(read).Select(StemId)], tellingStems = [.. English.TellingStems(read).Select(StemId)];
        return new(text, rank, distance, bareDefinitions.Contain(text), stems, tellingStems);
    }

    /// <summary>
    /// The count is read before the entry is added, so ids run from 0. Words and clues share them,
    /// which lets Names compare plain numbers.
    /// </summary>
    int StemId(string stem) => stems.TryGetValue(stem, out int id) ? id : stems[stem] = stems.Count;
}
