namespace Tovel.Game;

/// <summary>A synced text; an empty one in a server copy gives way to the default.</summary>
public class StringSyncField(ISyncTarget dataObj, string name, string? key, string defVal) : SyncField<string>(dataObj, name, key, defVal)
{
    protected override bool IsValidValue() => !string.IsNullOrEmpty(Value);

    protected override string GetRecord(string key, string defVal) => Store.GetText(key, defVal);

    protected override void SaveRecord(string key, string val) => Store.SetText(key, val ?? "");
}
