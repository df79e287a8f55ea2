using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>Answers for the versioned records: server/config/NAME.json in the store folder, else the entry NAME of web-records.json.</summary>
internal static class WebConfigMessages
{
    [Answers(ServerCode.ForceUpdate)]
    [Answers(ServerCode.AppleLogin)]
    [Answers(ServerCode.BattlePass)]
    private static WebAnswer GetRecord(Call call)
    {
        var id = call.As<BaseRequestParam>().mId;
        var name = ((ServerCode)id).ToString();
        var record = (BackendFiles.Read<JsonNode>("config", name) ?? Shipped(name)) as JsonObject
            ?? throw new Refusal(Refusal.Unknown);
        record["mId"] = id;
        record["code"] ??= BaseResponse.Success;
        return WebAnswer.Of(Json.Write(record));
    }

    private static JsonNode? Shipped(string name)
    {
        var record = Json.Parse(Catalog.Text("web-records.json"))?[name];
        if (name == nameof(ServerCode.BattlePass) && record?["data"] is JsonObject pass && !pass.ContainsKey("init"))
            DateSeason(record, pass);
        return record;
    }

    // Every month of the server's calendar is a season, and so a new version of the record.
    private static void DateSeason(JsonNode record, JsonObject pass)
    {
        var now = LocalBackend.Now;
        int season = now.Year * 100 + now.Month;
        long end = XUtils.UTCDateTimeToTimeStamp(new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1)) - 1;
        pass["init"] = new JsonObject { ["id"] = season, ["type"] = 1, ["showTime"] = end };
        record["version"] = season * 1000 + (int)record["version"]!;
    }
}
