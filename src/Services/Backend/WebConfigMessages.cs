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
        var record = (BackendFiles.Read<JsonNode>("config", name) ?? Json.Parse(Catalog.Text("web-records.json"))?[name]) as JsonObject
            ?? throw new Refusal(Refusal.Unknown);
        record["mId"] = id;
        record["code"] ??= BaseResponse.Success;
        return WebAnswer.Of(Json.Write(record));
    }
}
