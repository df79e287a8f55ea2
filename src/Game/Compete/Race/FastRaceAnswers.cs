namespace Tovel.Game;

public sealed class RepFastRaceConfigPacket : BaseResponseData<RepFastRaceConfigPacketData>;

public sealed class FastRaceRoomRepPack : BaseResponseData<FastRaceRoomRepData>;

public sealed class UploadScoreRep : BaseResponseData<UploadScoreRepData>;

public sealed class RankList : BaseResponseData<RanListInfo>;

public sealed class MyRankIndex : BaseResponseData<MyRankInfo>;

public sealed class RewardRep : BaseResponse;

/// <summary>The values of "status" in the race's messages.</summary>
public static class RaceStatus
{
    public const int Running = 1, OverForPlayer = 2, Ended = 3;
}

/// <summary>The state and the rules of the race.</summary>
public sealed class RepFastRaceConfigPacketData
{
    public int status;

    /// <summary>Seconds until the race ends or, once it has, until the next one starts.</summary>
    public int countdown;

    public int acId, type;

    /// <summary>1 asks for the daily introduction on the home screen.</summary>
    public int showPanel;

    public int order;

    /// <summary>Extra trophies for each level won during the race.</summary>
    public int expCup = 6;

    public int doubleStarSeconds = 180;
    public int doubleStarCDMins = 20;
}

/// <summary>The room that the player was given, if its status is 1.</summary>
public sealed class FastRaceRoomRepData
{
    public int roomId;
    public string roomGroup = "0";
    public int status;
}

/// <summary>Its status is 1 while the player's stars still count.</summary>
public sealed class UploadScoreRepData
{
    public int status;
}

/// <summary>The players of a room, the best first.</summary>
public sealed class RanListInfo
{
    public int status;
    public List<RankListInfo> rankingList = [];
}

/// <summary>One player of a room, with the reward of that place.</summary>
public sealed class RankListInfo
{
    public string headImg = "", name = "", passportId = "";
    public int score;

    /// <summary>0 while the reward is unclaimed.</summary>
    public int type;

    public int rewardIdV2, rewardNumV2, tittleId, wisdom, rank, classicLevel, signDays, curHeadId, curHeadFrameId;
}

/// <summary>The player's own place and its reward, which are final when the status is 3.</summary>
public sealed class MyRankInfo
{
    public int status, rink, rewardIdV2, rewardNumV2;

    /// <summary>0 while the reward is unclaimed.</summary>
    public int type;
}
