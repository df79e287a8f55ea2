/*
 * Builds one table row as a dictionary that keeps its insertion order. The Add overloads serve
 * collection initializers: a lone name is looked up in Common, a pair is stored as given, and an
 * array or another row is added column by column. Values are read from the game's systems at the
 * moment of adding, so a row is a snapshot.
 */
namespace Tovel.Game;

/// <summary>
/// The columns of one row, in the order in which they were added. A name alone stands for a common column, which means the
/// same in every table: <c>new() { "user_id", { "level_status", 2 }, "is_test" }</c>.
/// </summary>
public sealed class WarehouseRow : OrderedDictionary<string, object?>
{
    private const string PackageId = "com.quillarch.tovel";

    public void Add(string commonColumn) => Add(commonColumn, Common(commonColumn));

    public void Add(string[] commonColumns)
    {
        foreach (var column in commonColumns)
            Add(column);
    }

    /// <summary>
    /// Takes over the values as the other row holds them, without asking Common again. A column
    /// that is already present makes the dictionary's Add throw.
    /// </summary>
    public void Add(WarehouseRow columns)
    {
        foreach (var (column, value) in columns)
            Add(column, value);
    }

    /// <summary>
    /// An unknown name throws, so a misspelt column can't slip into a row as null.
    /// </summary>
    private static object? Common(string column) => column switch
    {
        "user_id" => PlayerLoginSystem.Current.AFID.Value,
        "login_id" => PlayerLoginSystem.Current.LoginID.Value,
        "simulate_device_id" => PlayerLoginSystem.Current.SimID.Value,
        "app_set_id" => PlayerLoginSystem.Current.AppSetID,
        "fb_id" => PlayerInfoSystem.Current.PlayerFBID.Value,
        "event_time" => BQReport.UtcTime,
        "app_version" => Const.Version,
        "device_type" => BQReport.OS_ID,
        "device_mode" => Device.Model,
        "os_version" => Device.SystemName,
        "package_id" => PackageId,
        "is_test" => BQReport.IsTest,
        "classiclevel_position" or "classiclevel_maxposition" or "classiclevel_recentposition" =>
            Player.ClassicLevel.Value,
        "device_country_id" => PlatformUtil.GetNativeCountry(),
        "classictest_ab" => "",
        "classictest_version" => Levels.GetAbTestSpecialId(),
        "bp_step" or "BP_step" => Pass.GetCurrentStageInBQ(),
        "tilelevel_id" => TileGameManager.CurLevel,
        "level_id" => DataManager.ProcessData.levelId,
        _ => throw new ArgumentException($"'{column}' is no common column."),
    };
}
