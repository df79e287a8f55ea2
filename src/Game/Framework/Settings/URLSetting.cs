/*
 * Joins a host and a path for each race function: debug mode takes the test host and adds an
 * ending, otherwise the path stays bare. GameSetting.Init must run first, since IsDebugMode is
 * false until then and gives release addresses.
 */
namespace Tovel.Game;

/// <summary>Addresses of the race functions and the message client; the backend is chosen once, at start.</summary>
public static class URLSetting
{
    /// <summary>
    /// The ending is lower-case here: "/tovelAcInittest", but "/tovelAcRoomTest" for the room.
    /// </summary>
    public static string SERVER_FastRaceConfig_URL => Race("/tovelAcInit", "test");
    public static string SERVER_FastRaceRoom_URL => Race("/tovelAcRoom");
    public static string SERVER_FastRaceUploadScore_URL => Race("/tovelAcUp");
    public static string SERVER_FastRaceRankList_URL => Race("/tovelAcGet");
    public static string SERVER_FastRaceMyRank_URL => Race("/tovelAcRink");
    public static string SERVER_FastRaceGetReward_URL => Race("/tovelAcAward");

    public static string SERVER_SYNC_URL =>
        (GameSetting.IsDebugMode ? AppSettings.TestMessageHost : AppSettings.MessageHost) + "/tovelUpdateAData";

    private static string Race(string path, string testEnding = "Test") =>
        GameSetting.IsDebugMode ? AppSettings.TestRaceHost + path + testEnding : AppSettings.FunctionsHost + path;
}
