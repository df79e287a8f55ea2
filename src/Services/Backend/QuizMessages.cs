/*
 * Picks questions from the category files by a position that the game sends along, so nothing is
 * stored here. The position is a queue, which seeds a shuffle of the pool, and a location within
 * it; Take deals from there and moves both on. Night returns the new position for its next
 * request, and Level describes the rounds of the card quiz that Cards then fills.
 */
using Scripts_Game.Managers;

namespace Tovel.Services;

/// <summary>Deals the questions of the quiz night and of the card quiz, none again before its category is through.</summary>
internal static class QuizMessages
{
    private const int FewestQuestions = 4, MostQuestions = 7;
    private const int Categories = 59;

    [Answers(ServerCode.TriviaQuestions)]
    private static TriviaQuestionRepData Night(Call call)
    {
        var asked = call.As<TriviaQuestionParam>();
        // Difficulty 0 is the easy pool and everything else the hard one, each with a position of
        // its own.
        var pool = Read<TriviaQuestion>($"{asked.type}").ToLookup(question => question.difficulty == 0);
        var next = new TriviaQuestionRepDataConfig
        {
            queues = asked.queues, location = asked.location, hardQueues = asked.hardQueues, hardLocation = asked.hardLocation,
        };
        // An odd number gives the extra question to the hard ones: 5 become 2 easy and 3 hard.
        int easy = asked.number / 2;
        return new()
        {
            lists =
            [
                .. Take([.. pool[true]], easy, ref next.queues, ref next.location),
                .. Take([.. pool[false]], asked.number - easy, ref next.hardQueues, ref next.hardLocation),
            ],
            config = next,
        };
    }

    /// <summary>A level has four questions at first, and more as they go on.</summary>
    [Answers(ServerCode.CardTriviaLevel)]
    private static CardTriviaLevel Level(Call call)
    {
        int level = Math.Max(1, call.As<CardTriviaLevelRequestParam>().level);
        // Levels 1 to 3 have 4 questions, 4 to 6 have 5, 7 to 9 have 6, and from 10 on there are
        // 7.
        int questions = Math.Min(MostQuestions, FewestQuestions + (level - 1) / 3);
        // The rule puts the easy half first and gives it the odd question: 5 questions make
        // "0,0,0,1,1".
        return new()
        {
            id = level, levelIndex = level, baseReward = "10", multiplierSet = "1,2,3", weightCardQues = 2, weightCardBuff = 1,
            difficultyRule = string.Join(',', Enumerable.Range(0, questions).Select(i => 2 * i < questions ? 0 : 1)),
            cardQuesWeightList = [.. Enumerable.Range(1, Categories).Select(id => new CardTriviaLevelOneCardWeight { cardId = $"{id}", weight = 1 })],
        };
    }

    [Answers(ServerCode.CardTriviaQuestion)]
    private static CardTriviaQuestionRepData Cards(Call call)
    {
        var asked = call.As<CardTriviaQuestionRequestParam>();
        // A negative difficulty takes the whole category.
        var pool = Read<CardTriviaQuestion>(asked.categoryId).FindAll(question => asked.difficulty < 0 || question.difficulty == asked.difficulty);
        var (queue, location) = (asked.queue, asked.location);
        // Sorted after dealing, so the difficulty affects only the order and not the choice.
        return new() { list = [.. Take(pool, asked.count, ref queue, ref location).OrderBy(question => question.difficulty)] };
    }

    private static List<T> Read<T>(string category) =>
        Json.TryRead(Catalog.Text($"Trivia_category_{category}.txt"), out List<T>? questions) ? questions : throw new Refusal(Refusal.Unknown);

    /// <summary>Each queue holds the whole pool in an order of its own. A new one passes over what the round has already.</summary>
    private static List<T> Take<T>(List<T> pool, int count, ref int queue, ref int location)
    {
        (queue, location) = (Math.Max(0, queue), Math.Max(0, location));
        List<T> taken = [];
        // The smaller of the two numbers is the goal, because a pool with fewer questions than
        // asked for would keep the loop going for ever.
        while (taken.Count < Math.Min(count, pool.Count))
        {
            // With 10 questions, location 8 and a count of 4, two come from this queue and two
            // from the start of the next.
            if (location >= pool.Count)
                (queue, location) = (queue + 1, 0);
            T[] order = [.. pool];
            // The seed is the queue's number, so a later request finds the same order and can go
            // on at its location.
            new Random(queue).Shuffle(order);
            for (; taken.Count < count && location < pool.Count; location++)
            {
                // A question passed over still moves the location on.
                if (!taken.Contains(order[location]))
                    taken.Add(order[location]);
            }
        }
        return taken;
    }
}
