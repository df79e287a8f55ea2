namespace Tovel.Game;

/// <summary>Tells all the trophies that the player has ever won.</summary>
public sealed class CupLifeRequestUploadScore() : BaseRequestParam(ServerCode.CupLifeUpLoad)
{
    public int score;
}

/// <summary>Asks for the leaders of all time.</summary>
public sealed class CupLifeRankConfig() : BaseRequestParam(ServerCode.CupLifeRankList);

public sealed class CupLifeRanListInfo : BaseResponseData<CupLifeRankListData>;

/// <summary>The leaders of all time, and the player's own place.</summary>
public sealed class CupLifeRankListData
{
    public int myRank;
    public List<CupLifeRankListInfo> rankList = [];
}

/// <summary>One player of the list of all time.</summary>
public sealed class CupLifeRankListInfo
{
    public string passportId = "", name = "", headImg = "";
    public int score, titleId, rank, classicLevel, signDays, curHeadId, curHeadFrameId;
}
