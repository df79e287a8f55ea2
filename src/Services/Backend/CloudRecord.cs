using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>An account's copy of the player's record, in server/records/.</summary>
public sealed class CloudRecord
{
    private const string Kind = "records";

    public int dataVersion;
    public JsonObject syncData = [];

    /// <summary>The members that the last accepted upload carried.</summary>
    public string lastUpload = "";

    public static CloudRecord? Of(Account account) => BackendFiles.Read<CloudRecord>(Kind, account.passportId);

    /// <summary>False for what an account holds whose first upload came before the player's first level.</summary>
    internal bool HoldsPlayer => syncData["classicLevel"] is JsonValue level && level.TryGetValue(out int number) && number >= 1;

    /// <summary>A member that holds a number; 0 without a record or a number.</summary>
    public static int NumberOf(Account? account, string member) =>
        account != null && int.TryParse(Of(account)?.syncData[member]?.ToString(), out int number) ? number : 0;

    /// <summary>Whether this upload is the last one over again, as after a lost answer.</summary>
    public bool Repeats(int version, JsonObject members) =>
        version == dataVersion && lastUpload == NamesOf(members) && members.All(member => JsonNode.DeepEquals(member.Value, syncData[member.Key]));

    public void Take(int version, JsonObject members)
    {
        dataVersion = version;
        lastUpload = NamesOf(members);
        foreach (var (name, value) in members)
            syncData[name] = value?.DeepClone();
    }

    public void Save(Account account) => BackendFiles.Write(Kind, account.passportId, this);

    private static string NamesOf(JsonObject members) => string.Join(' ', members.Select(member => member.Key));
}
