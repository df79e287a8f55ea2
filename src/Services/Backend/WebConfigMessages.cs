using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>Answers for the versioned records: server/config/NAME.json in the store folder, else the entry NAME of web-records.json.</summary>
internal static class WebConfigMessages
{
    private const int FirstTitle = 123, Titles = 30;
    private const string CoinsForPet = "10,-1,300";

    private static readonly string[] seasonPets = ["1000006", "1000007", "1000008", "1000010"];

    [Answers(ServerCode.ForceUpdate)]
    [Answers(ServerCode.AppleLogin)]
    [Answers(ServerCode.BattlePass)]
    private static WebAnswer GetRecord(Call call)
    {
        var id = call.As<BaseRequestParam>().mId;
        var name = ((ServerCode)id).ToString();
        var record = (BackendFiles.Read<JsonNode>("config", name) ?? Shipped(name, call.AccountIfAny)) as JsonObject
            ?? throw new Refusal(Refusal.Unknown);
        record["mId"] = id;
        record["code"] ??= BaseResponse.Success;
        return WebAnswer.Of(Json.Write(record));
    }

    private static JsonNode? Shipped(string name, Account? account)
    {
        var record = Json.Parse(WithPrizes(Catalog.Text("web-records.json")!, account))?[name];
        if (name == nameof(ServerCode.BattlePass) && record?["data"] is JsonObject pass && !pass.ContainsKey("init"))
            DateSeason(record, pass);
        return record;
    }

    /// <summary>Each month has a title and a pet of its own, or coins for who has that pet.</summary>
    private static string WithPrizes(string text, Account? account)
    {
        int month = LocalBackend.Now.Year * 12 + LocalBackend.Now.Month - 1;
        string pet = seasonPets[month % seasonPets.Length];
        bool owned = account != null && CloudRecord.Of(account)?.syncData[nameof(PlayerSyncData.pets)]?.ToString().Contains(pet) == true;
        return text.Replace("{title}", $"{FirstTitle + month % Titles}").Replace("21,{pet},1", owned ? CoinsForPet : $"21,{pet},1");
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
