using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>
/// What quiz night and card quiz have in common: rules by the player's channel, tickets for finished packages of main levels, and a server
/// that has the questions.
/// </summary>
public abstract partial class TriviaTicketSystem<T>(string packagesKey) : ISystem where T : class
{
    private const string TriviaChannel = "TRIV", OtherChannel = "OTHER";

    private T? configData;

    /// <summary>Both quizzes see one channel. The first one written stays.</summary>
    public string Channel
    {
        get
        {
            if (StoredChannel.Value == "")
                StoredChannel.Value = OtherChannel;
            return StoredChannel.Value;
        }
        set
        {
            if (StoredChannel.Value == "")
                StoredChannel.Value = value;
        }
    }

    public bool IsTriviaChannel => Channel == TriviaChannel;

    /// <summary>The rules of the player's channel, if it has any.</summary>
    public T? CurConfig => configData ??= FindConfig();

    public bool IsEnable => CurConfig is { } config && RulesOf(config) is var (opened, startLevel, _) && opened > 0 && Level >= startLevel;

    /// <summary>Packages finished since the last ticket.</summary>
    public int BlogTimes => Packages.Value;

    protected static int Level => Player.ClassicLevel.Value;

    private static StringPrefData StoredChannel => ChannelData.Stored;

    private IntPrefData Packages => field ??= new(packagesKey);

    public void ChangeChanelForTest() => StoredChannel.Value = TriviaChannel;

    public void UpdateConfig() => configData = FindConfig();

    /// <summary>Counts a finished package, and says whether it brings a ticket.</summary>
    public bool RewardTicket(int level)
    {
        Packages.Value++;
        if (!IsEnable || Packages.Value < GetRewardTicketInterval(level))
            return false;
        Packages.Value = 0;
        return true;
    }

    /// <summary>How many packages bring a ticket at this level; -1 while the quiz is closed.</summary>
    public int GetRewardTicketInterval(int level)
    {
        if (!IsEnable)
            return -1;
        int[] numbers = [.. Number().Matches(RulesOf(CurConfig!).TicketRule).Select(match => int.Parse(match.Value))];
        int interval = 1;
        foreach (int[] step in numbers.Chunk(2))
        {
            if (step is not [var threshold, var packages] || threshold >= level)
                break;
            interval = packages;
        }
        return interval;
    }

    protected abstract T? FindConfig();

    protected abstract (int Switch, int StartLevel, string TicketRule) RulesOf(T config);

    /// <summary>The data of the server's answer; nothing when it failed in any way.</summary>
    protected static async Task<TData?> Ask<TData>(object message) where TData : class
    {
        var answer = await Web.PostJson(Const.ServerUrl, Json.Write(message), PlayerLoginSystem.Headers);
        return answer.Accepted<BaseResponseData<TData>>()?.data;
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Number();
}

/// <summary>Outside the generic class, which would keep one for each kind of rules.</summary>
file static class ChannelData
{
    public static StringPrefData Stored => field ??= new("trivia_channel");
}
