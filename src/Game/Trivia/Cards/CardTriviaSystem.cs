namespace Tovel.Game;

/// <summary>The card quiz between its rounds: its rules, and the server that has its levels and questions.</summary>
public sealed class CardTriviaSystem() : TriviaTicketSystem<CardTriviaConfigChannelData>("cardtrivia_earn_blog_times")
{
    public static Task<CardTriviaLevel?> RequestLevel(int level) => Ask<CardTriviaLevel>(new CardTriviaLevelRequestParam { level = level });

    /// <summary>A difficulty of -1 asks for all of them, the easy questions first.</summary>
    public static async Task<List<CardTriviaQuestion>?> RequestQuestion(int count, string categoryId, int difficulty, int queue, int location) =>
        (await Ask<CardTriviaQuestionRepData>(new CardTriviaQuestionRequestParam
        {
            count = count, categoryId = categoryId, difficulty = difficulty, queue = queue, location = location,
        }))?.list;

    protected override CardTriviaConfigChannelData? FindConfig() => WebConfigMgr.Get<CardTriviaConfig>().data?.GetData(Channel);

    protected override (int Switch, int StartLevel, string TicketRule) RulesOf(CardTriviaConfigChannelData config) =>
        (config.triviaSwitch, config.startLevel, config.ticketRewardRule);
}
