namespace Tovel.Game;

/// <summary>
/// Posts rows to the data warehouse, each at once and alone. Nothing is queued or retried, and no error of a row reaches
/// the feature that reported it.
/// </summary>
public static partial class BQReport
{
    public const string OS_ID = "android";

    // Runs of common columns that many tables share.
    private static readonly string[] Handset = ["device_type", "device_mode", "os_version"];
    private static readonly string[] Ids = ["login_id", "simulate_device_id", "app_set_id"];

    /// <summary>A switch of the developer options; no row looks at it.</summary>
    public static BoolPrefData ForceBreak => field ??= new BoolPrefData("ForceBreakBQReport", false);

    public static string IsTest => IsTestRun ? "1" : "0";

    public static string UtcTime => ConvertTimeToSQLString(Clock.UtcNow);

    private static bool IsTestRun => !PlatformUtil.GetAppIsRelease(true) || PlatformUtil.IsTestDevices();

    private static WarehouseRow TestFlag => new() { { "is_test", IsTestRun } };

    private static WarehouseRow PackageVersion => new() { { "app_version", Device.Version } };

    private static GameMode CurrentMode => DataManager.ProcessData._GameMode;

    public static string ConvertTimeToSQLString(DateTime time) => $"{time:yyyy-MM-dd HH:mm:ss}";

    public static string ConvertGameModeToString(int model) => model switch
    {
        1 => "classic",
        2 => "dailycrossword",
        3 => "oneword",
        4 => "elitelevelword",
        5 => "dailythemeword",
        _ => "",
    };

    public static Task<WebAnswer> PostTable(string table, WarehouseRow record, bool addTable = true)
    {
        if (addTable)
            record["table"] = table;
        var body = Json.Write(record, indented: true);
        return WebRequestPostUtility.Instance.PostJsonAsync(AppSettings.FunctionsHost + "/tovelBquerya", body);
    }

    // The warehouse has no tables for these three; the crash reporter gets the errors.

    public static void LogException(string error_name, string error_ditails) { }

    public static void LogSpecialException(string error_name, Dictionary<string, object?> dic) { }

    public static void LogATT(int attStep) { }

    private static void Post(string table, Func<WarehouseRow> row) => Log.Guard(() => PostTable(table, row()).Forget());
}
