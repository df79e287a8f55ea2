/*
 * Syncs a small second record, the title data, through the same exchange as the player's record
 * but with its own message and counter. GetDataJson builds the upload, DeserializeObject lets only
 * an accepted answer with data through, and DealSyncData takes over the counter and, if one came,
 * the record.
 */
namespace Tovel.Game;

/// <summary>A second record with its own counter and message. It binds no member yet.</summary>
public sealed class PartSyncDataAccesser : BaseSyncDataAccesser
{
    private PartPlayerSyncData record = new();

    public IntPrefData DataVersion { get; } = new("sync_data_part1_version", 0);

    public override object Target() => record;

    public override void Reset(bool syncChange)
    {
        DataVersion.Value = 0;
        base.Reset(syncChange);
    }

    /// <summary>
    /// Building a request already uses up a number: from 4 it sends 5 and stores 5. The record goes
    /// up entire, so whole makes no difference.
    /// </summary>
    protected override string GetDataJson(bool whole) =>
        Json.Write(new PartSyncRequest(ServerCode.PartDataSync, new PartSyncData { dataVersion = ++DataVersion.Value, syncData = record }));

    protected override BaseResponse? DeserializeObject(WebAnswer answer) =>
        answer.Accepted<PartSyncResponse>() is { data: not null } response ? response : null;

    protected override bool DealSyncData(BaseResponse response, IReadOnlyCollection<SyncBaseField> confirmed)
    {
        var data = ((PartSyncResponse)response).data!;
        DataVersion.Value = data.dataVersion;
        // An answer without a record keeps the own one.
        record = data.syncData ?? record;
        return data.syncData != null;
    }
}

public sealed class PartPlayerSyncData
{
    public UserTitleData? titleData;
}

public sealed class PartSyncData
{
    public int dataVersion;
    public PartPlayerSyncData? syncData;
}

public sealed class PartSyncRequest(ServerCode id, PartSyncData data) : CommDataRequest<PartSyncData>(id, data);

public sealed class PartSyncResponse : BaseResponseData<PartSyncData>;
