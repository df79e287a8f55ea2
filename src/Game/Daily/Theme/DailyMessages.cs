namespace Tovel.Game;

/// <summary>One row of the daily theme puzzle.</summary>
public sealed class DailyQuestionEntity : BaseQuestionEntity
{
    /// <summary>The pool that decides how many letters fly out of this row.</summary>
    public int ProbabilityID;
}

/// <summary>Asks for today's clues.</summary>
public sealed class DailyRequestWord() : BaseRequestParam(ServerCode.DailyLib)
{
    /// <summary>A developer's shift of the day.</summary>
    public int daily;
}

public sealed class DailyWordList : BaseResponseData<DailyWords>;

/// <summary>Today's clues, in the order of the rows.</summary>
public sealed class DailyWords
{
    public List<DailyQuestionEntity> dailyInit = [];
}
