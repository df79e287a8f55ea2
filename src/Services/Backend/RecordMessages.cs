/*
 * Keeps one record per account, with a counter that tells which copy is newer. Uploads go through
 * UploadOf, which refuses a malformed body before anything is written, and answers through
 * Payload, where an empty syncData means that there is no copy to take over. Sync compares
 * counters, while Overwrite replaces the record without looking at them.
 */
using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>The cloud functions that keep the player's record.</summary>
internal static class RecordMessages
{
    /// <summary>Told a JSON object, it stands for another device that has changed these members; the next sync finds that out.</summary>
    private const string NewerCopy = "record";

    // An upload stands if its counter is ahead of the copy's. Otherwise the copy is newer, and is the answer.
    [Answers(ServerCode.DataSync, "/syncDatav3")]
    private static JsonObject Sync(Call call)
    {
        var (version, members) = UploadOf(call);
        var stored = CloudRecord.Of(call.Account);
        var record = stored ?? new CloudRecord();
        // Against a stored counter of 12, an upload with 13 stands, and one with 12 stands only if
        // it repeats what is stored, as a message delivered twice does.
        var stands = stored is not { HoldsPlayer: true } || version > stored.dataVersion || stored.Repeats(version, members);
        if (stands)
            record.Take(version, members);
        if (Json.TryRead(Outside.Get(NewerCopy), out JsonNode? told) && told is JsonObject changes)
        {
            // Cleared before use, so that the other device's change happens once. It gets the next
            // counter, and the changed record goes back to the game as the newer copy.
            Outside.Set(NewerCopy, null);
            record.Take(record.dataVersion + 1, changes);
            stands = false;
        }
        record.Save(call.Account);
        return Payload(record.dataVersion, stands ? null : record.syncData);
    }

    [Answers(ServerCode.PartDataSync, "/syncDatav3")]
    private static JsonObject SyncPart(Call call)
    {
        var answer = Payload(UploadOf(call).Version, null);
        // The part is kept apart from the main record and does not raise its counter. UploadOf has
        // run by now, so the data is there.
        BackendFiles.Write("part-records", call.Account.passportId, call.Body["data"]!);
        return answer;
    }

    [Answers(ServerCode.DataSync, "/syncDataUp")]
    private static JsonObject Overwrite(Call call)
    {
        var (version, members) = UploadOf(call);
        // Starts from an empty record, so that no member of the old one is left over.
        var record = new CloudRecord();
        record.Take(version, members);
        record.Save(call.Account);
        return Payload(version, null);
    }

    [Answers(ServerCode.ReqOneLineSyncData, "/syncDataGet")]
    private static JsonObject Download(Call call) =>
        CloudRecord.Of(call.Account) is { } record ? Payload(record.dataVersion, record.syncData) : Payload(0, null);

    [Answers(ServerCode.GetSpecialFields, "/getMyDate")]
    private static SpecialFields Entitlements(Call call) => new() { isRemoveAd = call.Account.isRemoveAd };

    private static (int Version, JsonObject Members) UploadOf(Call call) =>
        call.Body["data"] is JsonObject data && data["syncData"] is JsonObject members
        && data["dataVersion"] is JsonValue counter && counter.TryGetValue(out int version)
            ? (version, members)
            : throw new Refusal(Refusal.BadMessage);

    /// <summary>
    /// A JsonNode can have only one parent, so the answer gets a clone and the record keeps its own
    /// tree.
    /// </summary>
    private static JsonObject Payload(int version, JsonObject? copy) => new() { ["dataVersion"] = version, ["syncData"] = copy?.DeepClone() };
}
