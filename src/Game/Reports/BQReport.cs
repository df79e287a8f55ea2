/*
 * Carries a row from its reporter to the warehouse's web function. A reporter fills a JsonObject,
 * lets AddCommon look up shared columns through Common, and gives the row to PostTable, which
 * names the table and returns the running request.
 */
using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>Posts rows to the data warehouse, each at once and alone. Nothing is queued or retried.</summary>
public static partial class BQReport
{
    public const string OS_ID = "android";

    /// <summary>
    /// The condition covers both tests before the choice: a release build on a test device still
    /// gives "1".
    /// </summary>
    public static string IsTest => !PlatformUtil.GetAppIsRelease(true) || PlatformUtil.IsTestDevices() ? "1" : "0";

    private static SyncDataAccesser Data => AppEngine.SyncManager.Data;

    public static Task<WebAnswer> PostTable(string table, JsonObject record, bool addTable = true)
    {
        // Writes into the caller's own object and replaces any "table" it already holds.
        if (addTable)
            record["table"] = table;
        return WebRequestPostUtility.Instance.PostJsonAsync(AppSettings.FunctionsHost + "/tovelBquerya", Json.Write(record, indented: true));
    }

    /// <summary>Appends columns that mean the same in every table.</summary>
    private static void AddCommon(JsonObject row, params ReadOnlySpan<string> columns)
    {
        foreach (var column in columns)
            row[column] = Common(column);
    }

    /// <summary>
    /// Each call makes a new node, which matters because a JsonNode can have only one parent. An
    /// unknown name throws, so a misspelt column stops the row before it is posted.
    /// </summary>
    private static JsonNode? Common(string column) => column switch
    {
        "user_id" => PlayerLoginSystem.Current.AFID.Value,
        "login_id" => PlayerLoginSystem.Current.LoginID.Value,
        "simulate_device_id" => PlayerLoginSystem.Current.SimID.Value,
        "app_set_id" => PlayerLoginSystem.Current.AppSetID,
        "fb_id" => PlayerInfoSystem.Current.PlayerFBID.Value,
        "event_time" => $"{Clock.UtcNow:yyyy-MM-dd HH:mm:ss}",
        "app_version" => Const.Version,
        "device_type" => OS_ID,
        "device_mode" => Device.Model,
        "os_version" => Device.SystemName,
        "package_id" => "com.quillarch.tovel",
        "is_test" => IsTest,
        "classiclevel_position" => Data.ClassicLevel.Value,
        "classictest_ab" => "",
        "classictest_version" => AppEngine.SSystemManager.GetSystem<ClassicGameSystem>().GetAbTestSpecialId(),
        "tilelevel_id" => TileGameManager.CurLevel,
        _ => throw new ArgumentException($"'{column}' is no common column."),
    };
}
