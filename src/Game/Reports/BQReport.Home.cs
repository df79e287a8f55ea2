/*
 * Takes the home screen's calls about activity, recommendations and passed levels and does nothing
 * with them: the bodies are empty, so no row is posted.
 */
namespace Tovel.Game;

/// <summary>The rows that the home screen reports.</summary>
public static partial class BQReport
{
    public static void UserActive() { }

    public static void InternalRecommendInfo(int status) { }

    public static void TileLevelPass(int p_levelStatus, float time) { }

    public static void LoglevelPass(int p_timeCost, int p_levelStatus, string newdaily_date, string p_isTournament, int p_usedBee, int wisdom,
        string daily_theme, string p_levelType, int levelVersion, double? kValue) { }
}
