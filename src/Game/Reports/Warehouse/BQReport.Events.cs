/*
 * Turns each call from the race or an event into one warehouse row. The columns are written as a
 * lambda that Post runs under Log.Guard, so a value that can't be read costs the row and not the
 * feature's own work. The state kept here is a single flag, which drops repeated ranks of the
 * race.
 */
namespace Tovel.Game;

// The race and the seasonal events.
public static partial class BQReport
{
    /// <summary>
    /// Kept in memory alone, so a new start of the game may report a rank again.
    /// </summary>
    private static bool TournamentStarReport;

    /// <summary>
    /// Builds a new row on each read, so no two tables add their columns to the same one.
    /// </summary>
    private static WarehouseRow EventColumns => new()
    {
        "user_id", "event_time", "app_version", Handset, "classiclevel_position", "is_test", "package_id", "device_country_id", Ids,
    };

    /// <summary>A negative <paramref name="getstar"/> is a step of claiming; any other is a rank, and counts only as a run's first report.</summary>
    public static void TournamentStar(int getstar, int totalstar, int doublestar, int roomid, GameMode gameMode)
    {
        // Calls with 3, 5 and -1 post the first and the last. A claiming step sets the flag too,
        // so a rank that follows -1 is dropped.
        if (getstar >= 0 && TournamentStarReport)
            return;
        // Set before the row is built, so a row that fails is not made up for by a later rank.
        TournamentStarReport = true;
        Post("TournamentGetReward", () => new()
        {
            "classiclevel_position", "user_id",
            { "get_star", getstar },
            { "total_star", totalstar },
            { "is_doublestar", doublestar },
            { "room_id", roomid },
            { "start_date", DataManager.FastRaceData.StartTime.Value },
            "is_test", "app_version", Handset, "package_id", "classictest_ab", "classictest_version",
            { "game_mode", $"{gameMode}" },
            "fb_id", Ids,
        });
    }

    public static void AnniversaryActive(int progressIndex, int collectCount, GameMode mode) => Post("Anniversaryactive", () => new()
    {
        "login_id", "user_id", PackageVersion, Handset, "package_id", TestFlag, "classiclevel_maxposition", "classiclevel_recentposition",
        { "event_type", "anniversary_2024" },
        { "RewardProgress", progressIndex },
        { "RewardTokenCount", collectCount },
        { "get_source", SideModeName(mode) ?? $"{CurrentMode}" },
    });

    public static void EventProgressInfo(string event_type, int curRewardProgress, int collectionCount, int rewardTokenCount) =>
        Post("EventProgressInfo", () => new()
        {
            EventColumns,
            { "event_type", event_type },
            { "reward_progress", curRewardProgress },
            { "collection_count", collectionCount },
            { "rewardtoken_count", rewardTokenCount },
        });

    public static void DecorationsWearInfo(int itemType, int wearBeforeId, int wearId) => Post("DecorationsWearInfo", () => new()
    {
        EventColumns,
        { "wear_type", itemType },
        { "wear_before_id", wearBeforeId },
        { "wear_id", wearId },
    });
}
