namespace Tovel.Game;

/// <summary>Asks which period of the weekly cup runs.</summary>
public sealed class CupWeeklyRequestConig() : BaseRequestParam(ServerCode.CupMonlyConfig)
{
    public int acId;
    public string? deviceId;
}

/// <summary>Tells the player's trophies of a period.</summary>
public sealed class CupWeeklyRequestUploadScore() : BaseRequestParam(ServerCode.CupMonlyUpScore)
{
    public int acId;
    public string name = "", headImg = "";
    public int score;
    public string? deviceId;
    public int tittleId;
}

/// <summary>Asks for the leaders of the running period.</summary>
public sealed class CupWeeklyRankConfig() : BaseRequestParam(ServerCode.CupMonlyRank);

/// <summary>Tells that the reward of a period was handed out.</summary>
public sealed class CupWeeklyClaim() : BaseRequestParam(ServerCode.upMonlyGetReward)
{
    public int acId;
}

public sealed class CupWeeklyRepConfigPacket : BaseResponseData<CupWeeklyRepConfigPacketData>;

public sealed class CupWeeklyUploadScoreRep : BaseResponseData<CupWeeklyUploadScoreRepData>;

public sealed class CupWeeklyRankList : BaseResponseData<CupWeeklyRanListInfo>;

public sealed class CupWeeklyRewards : BaseResponseData<List<CupWeeklyReward>>;

public sealed class CupWeeklyFindBack : BaseResponseData<CupWeeklyFindData>;

/// <summary>The running period, and its seconds left.</summary>
public sealed class CupWeeklyRepConfigPacketData
{
    public int acId, countdown;
}

/// <summary>The period that ran when a score arrived.</summary>
public sealed class CupWeeklyUploadScoreRepData
{
    public int acId;
}

/// <summary>The leaders of a period, and the player's own place.</summary>
public sealed class CupWeeklyRanListInfo
{
    public int myRank;
    public List<CupWeeklyRankListInfo> rankingList = [];
}

/// <summary>One player of a weekly list.</summary>
public sealed class CupWeeklyRankListInfo
{
    public string tovelId = "", name = "", headImg = "";
    public int score, tittleId, rank, classicLevel, signDays, curHeadId, curHeadFrameId;
}

/// <summary>What the places down to <see cref="rank"/> win; the id is an <see cref="InventoryType"/>.</summary>
public sealed class CupWeeklyReward
{
    public int rank, rewardId, rewardNum;
}

/// <summary>The result of a period that has ended; empty when the player has none.</summary>
public sealed class CupWeeklyFindData
{
    public My? my;
    public List<CupWeeklyRankListInfo>? list;
}

/// <summary>The player's own result of a period.</summary>
public sealed class My
{
    public int rank, score, acId, rewardId, rewardNum;
}
