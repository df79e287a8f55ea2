namespace Tovel.Game;

/// <summary>The main-line levels whose start is an analytics event, from the remote value "milestone_levels".</summary>
public sealed class MilestoneLevelsConfig
{
    public List<int>? levels;
    public string? eventName, paramName;
}

/// <summary>What the voice keyboard heard, and whether it was the answer.</summary>
public sealed class VoiceInputModel
{
    public string? levelId, levelType, type, question, recognition, answer, consumeTime, right, version;
}

/// <summary>A player's remarks on the voice keyboard.</summary>
public sealed class VoiceFeedBackModel
{
    public string? levelid, levelType, voiceType, question, recognition, answer, consumeTime, right, version, text;
    public string? toggle1, toggle2, toggle3, toggle4, toggle5, toggle6, toggle7, toggle8;
}

/// <summary>A player's answer to the request for the microphone.</summary>
public sealed class voicePermissionModel
{
    public string? userid, permission, insertTime;
}

/// <summary>An attribution with the device that it belongs to.</summary>
public sealed class BIAFConversion
{
    public string? channel;
    public AFConversionEntity? attribution;
    public string? deviceid;
}

/// <summary>The device of a report.</summary>
public sealed class BIDeviceData
{
    public string? userid;
}
