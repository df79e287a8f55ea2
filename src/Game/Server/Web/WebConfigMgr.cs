/*
 * Keeps one record of every kind in memory, fills them from the device store and then brings them
 * up to date from the game server. Init has each record load its stored copy; RefreshAll and
 * Refresh go through Request, Answer and Fetch, and the record itself takes in the reply. Requests
 * are started without being awaited, so callers learn the outcome only from the callback or from
 * the record's own state.
 */
using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>Owns one record of each kind, loads their stored copies and asks the game server for newer ones.</summary>
public static class WebConfigMgr
{
    private const string FaultToast = "严重错误！！！给程序看一下";
    private const float FaultToastSeconds = 100;

    /// <summary>
    /// Filled once by creating each kind through its parameterless constructor, and keyed by the
    /// exact type, so Get must name the concrete class, not a base.
    /// </summary>
    private static readonly OrderedDictionary<Type, WebConfig> configDic =
        new(Kinds.Of<WebConfig>().Select(type => KeyValuePair.Create(type, (WebConfig)Activator.CreateInstance(type)!)));

    public static void Init()
    {
        foreach (var record in configDic.Values)
        {
            try
            {
                // Guarded one by one, so a broken stored copy doesn't keep the later records from
                // loading.
                record.LoadLocalData();
            }
            catch (Exception e)
            {
                Report(e);
            }
        }
    }

    public static T Get<T>() where T : WebConfig => (T)configDic[typeof(T)];

    /// <summary>Asks for every record that the server has not yet answered during this run.</summary>
    public static void RefreshAll()
    {
        foreach (var (type, record) in configDic)
        {
            // A failed fetch leaves online false, so calling this again retries just what is still
            // missing.
            if (!record.online)
                Request(type);
        }
    }

    public static void Refresh<T>(Action<bool, T?>? callback = null) where T : WebConfig =>
        Request(typeof(T), (success, record) => callback?.Invoke(success, (T?)record));

    /// <summary>Asks the server for one record. The callback is told exactly once, whatever happens.</summary>
    public static void Request(Type type, Action<bool, WebConfig?>? callback = null) => Answer(configDic[type], callback).Forget();

    private static async Task Answer(WebConfig record, Action<bool, WebConfig?>? callback)
    {
        // A negative id ends here with false, without touching the network; the callback still
        // comes, with null for the record.
        var success = record.mId >= 0 && await Fetch(record);
        callback?.Invoke(success, success ? record : null);
    }

    private static async Task<bool> Fetch(WebConfig record)
    {
        try
        {
            var answer = await Web.PostJson(Const.ServerUrl, Json.Write(record.GetRequest), PlayerLoginSystem.Headers);
            if (!answer.Ok || !Accepted(answer.Text))
                return false;
            record.DeserializeResponse(local: false, answer.Text);
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"The record {record.mId} could not be fetched: {e.Message}");
            return false;
        }
    }

    /// <summary>
    /// The body must carry its own numeric code 200 besides a successful HTTP status; a missing
    /// code or one written otherwise counts as a failure.
    /// </summary>
    private static bool Accepted(string body) =>
        Json.Parse(body) is JsonObject answer && answer["code"] is JsonValue code && code.TryGetValue(out int number) && number == 200;

    private static void Report(Exception e)
    {
        Log.Exception(e);
        if (!PlatformUtil.GetAppIsRelease())
            EventDispatcher.TriggerEvent(GlobalEvents.Notice, FaultToast, FaultToastSeconds);
    }
}
