namespace Tovel.Game;

/// <summary>The payload of a sync and of its answer; an answer has a record only when the server's copy is to be adopted.</summary>
public sealed class SyncData
{
    public int dataVersion;
    public PlayerSyncData? syncData;
}

/// <summary>The upload of the player's record.</summary>
public sealed class SyncRequest(ServerCode id, SyncData data) : CommDataRequest<SyncData>(id, data);

/// <summary>The answer to an upload or download of the player's record.</summary>
public sealed class SyncResponse : BaseResponseData<SyncData>;

/// <summary>What only the server knows of an account.</summary>
public sealed class SpecialFields
{
    public bool isRemoveAd;
}
