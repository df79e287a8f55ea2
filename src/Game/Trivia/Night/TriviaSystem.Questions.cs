namespace Scripts_Game.Managers;

// The questions of a round.
public sealed partial class TriviaSystem
{
    private const string Queue = "trivia_queue_", Location = "trivia_queue_location_";
    private const string HardQueue = "trivia_hard_queue_", HardLocation = "trivia_hard_queue_location_";

    /// <summary>The callback gets the questions of a round and the spare ones, or nothing and nothing; only then is the entry used up.</summary>
    public async Task GetLevelQuestions(TriviaCategory_Data category, int row, Action<List<TriviaQuestion>?, List<TriviaQuestion>?> callback)
    {
        int count = GetNeedCompleteQuestionCount(row);
        SelCategory(category.ID);
        var pool = GuideProcessEnable ? ReadQuestions(category.ID) : await RequestWebQuestions(category.ID, count + GetResurgenceMax(row));
        if (pool == null || pool.Count < count || count == 0)
        {
            callback(null, null);
            return;
        }
        playTimes.Value++;
        ticketPayed.Value = false;
        var (round, extra) = DealQuestions(count, pool);
        callback(round, extra);
    }

    /// <summary>A round opens with the easy half. What is left over stands in for questions that were answered wrong.</summary>
    public static (List<TriviaQuestion> Round, List<TriviaQuestion> Extra) DealQuestions(int minCount, List<TriviaQuestion> pool)
    {
        int easyCount = (minCount + 1) / 2;
        List<TriviaQuestion> easy = [], hard = [], extra = [];
        foreach (var question in pool.OrderBy(question => question.difficulty))
        {
            bool wanted = easy.Count + hard.Count < minCount && (question.difficulty != 0 || easy.Count < easyCount);
            (!wanted ? extra : question.difficulty == 0 ? easy : hard).Add(question);
        }
        int missing = minCount - easy.Count - hard.Count;
        hard.AddRange(extra[..missing]);
        return ([.. CusRandom.RandomList(easy), .. CusRandom.RandomList(hard)], extra[missing..]);
    }

    private static List<TriviaQuestion>? ReadQuestions(string category) =>
        Json.TryRead(Catalog.Text($"Trivia_category_{category}.txt"), out List<TriviaQuestion>? questions) ? questions : null;

    /// <summary>The server goes on from where the category's last questions ended.</summary>
    private static async Task<List<TriviaQuestion>?> RequestWebQuestions(string category, int count)
    {
        if (!int.TryParse(category, out int type))
            return null;
        var data = await Ask<TriviaQuestionRepData>(new TriviaQuestionParam
        {
            type = type,
            queues = Record.GetInt(Queue + category, -1),
            location = Record.GetInt(Location + category, -1),
            hardQueues = Record.GetInt(HardQueue + category, -1),
            hardLocation = Record.GetInt(HardLocation + category, -1),
            number = count,
        });
        if (data == null)
            return null;
        Record.SetInt(Queue + category, data.config.queues);
        Record.SetInt(Location + category, data.config.location);
        Record.SetInt(HardQueue + category, data.config.hardQueues);
        Record.SetInt(HardLocation + category, data.config.hardLocation);
        return data.lists;
    }
}

/// <summary>Asks for questions of a category. The places are those of the last answer, or -1.</summary>
public sealed class TriviaQuestionParam() : BaseRequestParam(ServerCode.TriviaQuestions)
{
    public int type, queues, location, hardQueues, hardLocation, number;
}

/// <summary>Questions, and where the next ones begin.</summary>
public sealed class TriviaQuestionRepData
{
    public TriviaQuestionRepDataConfig config = new();
    public List<TriviaQuestion> lists = [];
}

/// <summary>Where the easy and the hard questions of a category go on.</summary>
public sealed class TriviaQuestionRepDataConfig
{
    public int queues, location, hardQueues, hardLocation;
}
