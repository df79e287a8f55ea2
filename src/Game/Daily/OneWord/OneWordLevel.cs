namespace Tovel.Game;

/// <summary>One clue and its answer, with the time at which it opens.</summary>
public sealed class OneWordLevel
{
    public int Order;

    /// <summary>Unix time, in seconds or milliseconds.</summary>
    public long StartTimeStamp;

    public string QuestionId = "", Question = "", Answer = "";
    public int RewardId;

    public string LevelID() => QuestionId;

    public DateTime UtcStartTime() => XUtils.TimeStampToUTCDateTime(StartTimeStamp);
}

/// <summary>The timetable of one-word puzzles, and the extra ones that a video unlocks.</summary>
public sealed class OneWordData
{
    /// <summary>Only for the texts of the lock.</summary>
    public int StartLevel;

    public List<OneWordLevel> Levels = [], ExLevels = [];
}

public sealed class OneWordResponseData : BaseResponseData<OneWordData>;

/// <summary>Asks for the timetable of another time than now.</summary>
public sealed class OneWordTimeRequest() : BaseRequestParam(ServerCode.OneWordLibByTime)
{
    public long sTime;
}
