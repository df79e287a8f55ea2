/*
 * Finds the days with the fewest and the most letters among 30 daily puzzles and plays both from
 * the wheel of topics. Ask fetches a day's clues from the server, and Show sets the clock to that
 * day, opens the wheel, starts the game and takes the pictures.
 */
namespace Tovel.Sheet;

/// <summary>The wheel of topics, and the smallest and the largest puzzle that it leads to in a month.</summary>
static class TopicTour
{
    static DailySystem Daily => AppEngine.GetSystem<DailySystem>();

    public static void Play(Visit visit)
    {
        visit.GoHome(60);
        visit.Do("field Coin 9876543");
        // The list holds day numbers, not letters, sorted by the total length of their answers.
        // OrderBy works out each key once, so this makes 30 requests.
        var letters = Enumerable.Range(0, 30).OrderBy(day => Ask(visit, day).Sum(clue => clue.Answer.Length)).ToList();
        Show(visit, "smallest", letters[0]);
        Show(visit, "largest", letters[^1]);
    }

    static void Show(Visit visit, string size, int day)
    {
        // The fixed time comes first, so the second call does not add to the shift of the first. A
        // day has 86,400 seconds: day 2 gives 13 March at 10:00.
        visit.Do("clock 2026-03-11T10:00:00", $"clock +{day * 86400}");
        Daily.CheckDailyInfo();
        visit.Window("DailyChallengeWheelDialog", 7);
        Daily.PlayDailyGame();
        visit.Game.Until(() => Stage.Find<DailyGameManager>()?.fsmManager != null, 20, "the topics");
        visit.Game.UntilPlaying();
        visit.Game.Solve(2);
        visit.Game.Run(3);
        visit.Picture($"{size} topics");
        Stage.Find<DailyCellManager>()!.Words.MaxBy(word => word.BaseQuestion!.Question.Length)!.SetSelect(true);
        visit.Picture($"{size} topics, longest clue");
        visit.GoHome(60);
    }

    static List<DailyQuestionEntity> Ask(Visit visit, int day) =>
        visit.Game.Await(Web.PostJson(Const.ServerUrl, Json.Write(new DailyRequestWord { daily = day }))).Accepted<DailyWordList>()!.data!.dailyInit;
}
