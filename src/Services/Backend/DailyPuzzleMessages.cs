/*
 * Builds a timetable of words for the day of a given time and the days that follow. No state is
 * kept: the day number picks the bank file, the seed of the shuffle and the place in the shuffled
 * words, so equal times give equal timetables.
 */
namespace Tovel.Services;

/// <summary>One word every few hours, drawn from the clue bank by the date alone, so that everybody gets the same.</summary>
internal static class DailyPuzzleMessages
{
    private const int Day = 86400;
    private const int PuzzlesADay = 3, ExtrasADay = 3, DaysAhead = 3, DaysAFile = 14;
    private const int OneWordReward = 8001, ExtraReward = 8002;

    [Answers(ServerCode.OneWordLib)]
    private static OneWordData Timetable(Call call) => TimetableFrom(LocalBackend.Stamp);

    /// <summary>
    /// The upper bound keeps the day number small enough for an int: 4294967295 / 86400 is 49710.
    /// </summary>
    [Answers(ServerCode.OneWordLibByTime)]
    private static OneWordData TimetableAt(Call call) =>
        call.As<OneWordTimeRequest>().sTime is >= 0 and <= uint.MaxValue and var time ? TimetableFrom(time) : throw new Refusal(Refusal.BadMessage);

    private static OneWordData TimetableFrom(long stamp)
    {
        const int perDay = PuzzlesADay + ExtrasADay;
        var timetable = new OneWordData { StartLevel = 20 };
        // Days are grouped by their file, so that each file is read and shuffled once even where
        // the range crosses into the next.
        foreach (var days in Enumerable.Range((int)(stamp / Day), DaysAhead + 1).GroupBy(day => day / DaysAFile))
        {
            // The seed is the file's number, so the order is the same on each request.
            var words = Shuffled(ClueBank.Read(days.Key).Where(clue => clue.Answer.Length is >= 5 and <= 8), new Random(days.Key));
            foreach (int day in days)
            {
                for (int order = 0; order < perDay; order++)
                {
                    bool extra = order >= PuzzlesADay;
                    // Fourteen days of six words use places 0 to 83; a shorter list starts over.
                    // Day 30 is day 2 of its file, so its first word is at place 12.
                    var word = words[(day % DaysAFile * perDay + order) % words.Length];
                    (extra ? timetable.ExLevels : timetable.Levels).Add(new()
                    {
                        Order = order + 1,
                        StartTimeStamp = (long)day * Day + (extra ? 0 : order * Day / PuzzlesADay),
                        QuestionId = $"{day * perDay + order}",
                        Question = word.Question,
                        Answer = word.Answer,
                        RewardId = extra ? ExtraReward : OneWordReward,
                    });
                }
            }
        }
        return timetable;
    }

    private static T[] Shuffled<T>(IEnumerable<T> things, Random dice)
    {
        T[] all = [.. things];
        dice.Shuffle(all);
        return all;
    }
}
