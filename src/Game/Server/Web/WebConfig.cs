using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>A versioned block of settings that the game server can send; one with a negative id is never asked for.</summary>
public abstract class WebConfig(ServerCode id)
{
    protected static readonly Lazy<JsonNode?> shipped = new(() => Json.Parse(Catalog.Text("record-defaults.json")));

    /// <summary>An answer of the server was applied during this run.</summary>
    public bool online;

    public int loadedCount;

    public ServerCode mId { get; } = id;

    public abstract object GetRequest { get; }

    protected static string Platform => Const.Platform.ToLowerInvariant();

    public abstract void LoadLocalData();

    public abstract void SaveLocalData(string json);

    public abstract void DeserializeResponse(bool local, string json, Action<WebConfig>? callback = null);

    public virtual void OnLoadComplete()
    {
    }
}

/// <summary>A record with data of type T, which keeps the server's last answer in the device store.</summary>
public abstract class WebConfig<T>(ServerCode id) : WebConfig(id) where T : class
{
    public VersionData? versionData;

    public virtual T? data => versionData?.data;

    public string prefKey => KeyOf(mId);

    public int DataVersion => versionData?.version ?? 0;

    public string VerName => versionData?.versionName ?? "";

    public override object GetRequest => Describe(new ConfigRequestParam());

    /// <summary>What the game ships for a record that no server sends.</summary>
    protected T? ShippedData => shipped.Value?[mId.ToString()] is { } record ? Json.Read<T>(record.ToJsonString()) : null;

    protected virtual Type CopyType => typeof(VersionData);

    public virtual void MakeDefaultData() => versionData = new VersionData { data = ShippedData };

    public override void LoadLocalData()
    {
        try
        {
            if (Store.Has(prefKey))
                DeserializeResponse(local: true, Store.GetText(prefKey));
        }
        finally
        {
            if (versionData == null)
                MakeDefaultData();
        }
    }

    public override void SaveLocalData(string json)
    {
        Store.SetText(prefKey, json);
        Store.Flush();
    }

    public override void DeserializeResponse(bool local, string json, Action<WebConfig>? callback = null)
    {
        var answer = Json.Parse(json) as JsonObject ?? throw new FormatException($"{prefKey} is not a JSON object.");
        DropEmptyObjects(answer);
        var text = answer.ToJsonString();
        var copy = (VersionData)Json.Read(text, CopyType)!;
        if (copy.version == 0 || copy.version != versionData?.version)
        {
            versionData = copy;
            if (!local)
                Keep(copy, text);
        }
        if (!local)
        {
            online = true;
            loadedCount++;
        }
        OnLoadComplete();
        callback?.Invoke(this);
    }

    protected static string KeyOf(ServerCode id) => "WebConfig." + id;

    protected virtual void Keep(VersionData copy, string text) => SaveLocalData(text);

    protected ConfigRequestParam Describe(ConfigRequestParam request)
    {
        request.mId = (int)mId;
        request.version = DataVersion;
        request.platform = Platform;
        request.ver = PlatformUtil.GetVersionName();
        return request;
    }

    /// <summary>The server writes an absent value as an empty object.</summary>
    private static void DropEmptyObjects(JsonNode? node)
    {
        if (node is not (JsonObject or JsonArray))
            return;

        List<JsonNode?> children = node is JsonObject members ? [.. members.Select(member => member.Value)] : [.. node.AsArray()];
        foreach (var child in children)
        {
            if (child is not JsonObject { Count: 0 })
                DropEmptyObjects(child);
            else if (node is JsonArray items)
                items.Remove(child);
            else
                node.AsObject().Remove(child.GetPropertyName());
        }
    }

    /// <summary>The shape of the stored copy and of the server's answer.</summary>
    public class VersionData
    {
        public int version;
        public string? versionName;
        public T? data;
    }

    /// <summary>Asks for the record, and says which version the device has.</summary>
    public class ConfigRequestParam : BaseRequestParam
    {
        public int version;
        public string platform = "";
        public string ver = "";
    }
}
