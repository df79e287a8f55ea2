namespace Tovel.Game;

/// <summary>Asks for the state of the race.</summary>
public sealed class RequestConig() : BaseRequestParam(ServerCode.FastRace)
{
    public int acId;
    public string? deviceId;
}

/// <summary>Asks for a place in a room.</summary>
public sealed class RequestRoom() : BaseRequestParam(ServerCode.JoinFastRaceRoom)
{
    public int acId, roomId, level;
    public string? name, headImg, deviceId;
    public int wisdom, signDays, classicLevel;
}

/// <summary>Tells the player's stars, and how the others are to see the player.</summary>
public sealed class RequestUploadScore() : BaseRequestParam(ServerCode.FRUploadScore)
{
    public int acId, roomId;
    public string roomGroup = "", name = "", headImg = "";
    public int score;
    public string deviceId = "";
    public int tittleId, classicLevel, signDays, curHeadId, curHeadFrameId, wisdom;
}

/// <summary>Asks for the room's list or for the player's own place, by its id.</summary>
public class RankConfig : BaseRequestParam
{
    public int acId, roomId;
    public string? roomGroup, deviceId;
}

/// <summary>Claims the reward of a race that has ended.</summary>
public sealed class RequestReward : RankConfig;
