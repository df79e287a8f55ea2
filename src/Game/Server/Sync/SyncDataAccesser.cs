using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>The player's cloud-saved record: builds its uploads, adopts the server's copy, and starts anew for another account.</summary>
public sealed partial class SyncDataAccesser : BaseSyncDataAccesser
{
    private const string WholeUploadKey = "sync_data_upload_all";

    private const int ReplacedKept = 5;

    private static readonly string[] BoardProgressKeys =
        ["ClassicUpgradeLevelProgress", "ClassicLevelProgress", "DailyLevelProgress", "OneWordLevelProgress"];

    private readonly TriviaHoldings trivia = new();
    private PlayerSyncData record = new();

    /// <summary>The upload counter.</summary>
    public IntPrefData DataVersion { get; } = new("sync_data_version", 0);

    /// <summary>The variant of the main line: 0, 1, or 2 for crosswords. While those are closed, their players have the usual levels.</summary>
    public int MainVariant => GameMode.Value == 2 && PlayModeMgr.IsNormalMode ? 0 : GameMode.Value;

    public bool IsNewMode => MainVariant == 1;

    public bool IsDTC => MainVariant == 2;

    public IntSyncField TriviaLevel => trivia.Level;
    public IntSyncField TriviaToken => trivia.Token;
    public IntSyncField TriviaHint1 => trivia.Hint1;
    public IntSyncField TriviaHint2 => trivia.Hint2;
    public IntSyncField TriviaHint3 => trivia.Hint3;
    public ObjSyncField<TriviaCardData> TriviaCards => trivia.Cards;

    public override bool WholeUploadDue
    {
        get => Store.Has(WholeUploadKey);
        set
        {
            if (value)
                Store.SetInt(WholeUploadKey, 1);
            else
                Store.Delete(WholeUploadKey);
        }
    }

    /// <summary>Drops the half-played boards, which belong to a record that is gone, and keeps the home screen from celebrating.</summary>
    public static void ForgetPlayInProgress()
    {
        ForgetBoards();
        DataManager.ProcessData.NotShowWorldUnlock = true;
    }

    // Through the record tables, whose cache the boards read.
    public static void ForgetBoards() => Array.ForEach(BoardProgressKeys, Record.DeleteKey);

    public void Init()
    {
        MoveOldData();
        MoveOldDataNeedDoubleCheckWhenPullFromWeb();
    }

    public override object Target() => record;

    /// <summary>Adopts the server's copy, if the data has one: it wins over whatever this device has not sent yet.</summary>
    public void UpdateByWeb(SyncData data)
    {
        if (!HoldsPlayer(data.syncData))
            return;
        KeepReplaced();
        DataVersion.Value = data.dataVersion;
        WholeUploadDue = false;
        record = data.syncData!;
        foreach (var one in Fields)
            one.UpdateSave();
        MoveOldDataNeedDoubleCheckWhenPullFromWeb();
        ForgetPlayInProgress();
    }

    /// <summary>Puts back from the server's copy what this device could not read of its own.</summary>
    public void RestoreLost(PlayerSyncData? copy)
    {
        foreach (var one in Fields.Where(one => one.IsLost))
            one.TakeFrom(copy);
    }

    public override void Reset(bool syncChange)
    {
        KeepReplaced();
        DataVersion.Value = 0;
        Tovel.Game.BattlePassData.ForgetDeviceFlags();
        trivia.Reset();
        base.Reset(syncChange);
    }

    protected override string GetDataJson(bool whole)
    {
        // Until a switch is confirmed this device knows nothing of the account's copy: failed tries must not count up past it.
        if (WholeUploadDue)
            DataVersion.Value = 0;
        var version = ++DataVersion.Value;
        var text = Json.Write(new SyncRequest(ServerCode.DataSync, new SyncData { dataVersion = version, syncData = record }));
        whole |= version < 1;
        var unsent = Fields.Where(one => one.IsLost || (!whole && !one.IsSyncDataChanged && one != ClassicLevel)).ToList();
        if (unsent.Count == 0)
            return text;

        var body = JsonNode.Parse(text)!;
        var members = body["data"]!["syncData"]!.AsObject();
        foreach (var one in unsent)
            members.Remove(one.FieldName);
        return body.ToJsonString();
    }

    protected override BaseResponse? DeserializeObject(WebAnswer answer) =>
        answer.Accepted<SyncResponse>() is { data: { } data } response && (data.syncData == null || HoldsPlayer(data.syncData))
            ? response
            : null;

    protected override bool DealSyncData(BaseResponse response, IReadOnlyCollection<SyncBaseField> confirmed)
    {
        var data = ((SyncResponse)response).data!;
        if (data.syncData != null)
        {
            UpdateByWeb(data);
            return true;
        }
        foreach (var one in confirmed)
            one.ResetSyncChangeState();
        return false;
    }

    // Every player stands at some level. What names none is no record, and would wipe this one.
    private static bool HoldsPlayer(PlayerSyncData? copy) => copy?.classicLevel >= 1;

    // The last few stay in files beside the store, in the form of the local server's records.
    private void KeepReplaced()
    {
        if (!HoldsPlayer(record))
            return;
        Log.Guard(() =>
        {
            var folder = Path.Combine(Store.Folder, "replaced");
            var text = Json.Write(new SyncData { dataVersion = DataVersion.Value, syncData = record }, indented: true);
            PrivateFiles.Write(Path.Combine(folder, $"{Clock.UtcNow:yyyy-MM-dd HH.mm.ss.fff}.json"), text);
            foreach (var old in Directory.GetFiles(folder, "*.json").OrderDescending(StringComparer.Ordinal).Skip(ReplacedKept))
                File.Delete(old);
        });
    }
}
