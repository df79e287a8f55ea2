namespace Tovel.Services;

/// <summary>
/// The timetable of single long words. The time alone decides which word is due, so that everybody gets the same. The bank's longest answers
/// take turns, those of eight letters are the extra ones: either lasts well over a year, and then comes back with another clue.
/// </summary>
internal static class OneWordMessages
{
    private const int Day = 86400;
    private const int WordsADay = 3, ExtrasADay = 3, DaysAhead = 4;
    private const int Reward = 8001, ExtraReward = 8002;

    // The numbers of the puzzles count on from both, so that no id is given twice.
    private const int IdsADay = WordsADay + ExtrasADay;

    private static readonly Lazy<WordList> Words = new(() => new(answer => answer.Length > 8)), Extras = new(() => new(answer => answer.Length == 8));

    [Answers(ServerCode.OneWordLib)]
    private static OneWordData Timetable(Call call) => From(LocalBackend.Stamp);

    [Answers(ServerCode.OneWordLibByTime)]
    private static OneWordData TimetableAt(Call call) =>
        call.As<OneWordTimeRequest>().sTime is >= 0 and <= uint.MaxValue and var time ? From(time) : throw new Refusal(Refusal.BadMessage);

    private static OneWordData From(long stamp)
    {
        var days = Enumerable.Range((int)(stamp / Day), DaysAhead + 1).ToList();
        return new()
        {
            StartLevel = 20,
            Levels = [.. days.SelectMany(day => Enumerable.Range(0, WordsADay).Select(order =>
                Puzzle(Words.Value, WordsADay, day, order, order, (long)day * Day + order * Day / WordsADay, Reward)))],
            ExLevels = [.. days.SelectMany(day => Enumerable.Range(0, ExtrasADay).Select(order =>
                Puzzle(Extras.Value, ExtrasADay, day, order, WordsADay + order, (long)day * Day, ExtraReward)))],
        };
    }

    private static OneWordLevel Puzzle(WordList words, int aDay, int day, int order, int place, long start, int reward)
    {
        var (answer, clue) = words[day * aDay + order];
        return new()
        {
            Order = place + 1,
            StartTimeStamp = start,
            QuestionId = $"{day * IdsADay + place}",
            Question = clue,
            Answer = answer,
            RewardId = reward,
        };
    }

    /// <summary>Answers in an order that never changes. Their first clue is the plain one: the word of the hour has those that one likes to pass on.</summary>
    private sealed class WordList
    {
        private readonly (string Answer, string[] Clues)[] words;

        public WordList(Predicate<string> fits)
        {
            words =
            [
                .. from file in Enumerable.Range(0, ClueBank.FileCount)
                   from word in ClueBank.Read(file + ClueBank.FileCount).Zip(ClueBank.Read(file + 2 * ClueBank.FileCount))
                   where fits(word.First.Answer)
                   select (word.First.Answer, new[] { word.First.Question!, word.Second.Question! }),
            ];
            new Random(20).Shuffle(words);
        }

        public (string Answer, string Clue) this[int number]
        {
            get
            {
                var (round, place) = Math.DivRem(number, words.Length);
                var (answer, clues) = words[place];
                return (answer, clues[round % clues.Length]);
            }
        }
    }
}
