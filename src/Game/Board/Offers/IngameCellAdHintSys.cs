/*
 * Chooses whether and where a badge appears. TryCreateAdHint passes the gates of configuration,
 * available video and level, then the clock or the wrong tries, and hands the unsolved words to
 * Place. The state is static and held in memory, and IngameCellAdHint reports a taken letter
 * through Hinted.
 */
using Framework;
using Game;
using static Tovel.Game.AdManager;

namespace Tovel.Game;

/// <summary>Decides when a square of a hard word offers its letter for a video: one at a time, and one taken a level.</summary>
public static class IngameCellAdHintSys
{
    private static readonly HashSet<string> hintedLevels = [];
    private static string curLevelID = "-1";
    private static DateTime lastCheckTime;

    public static GridFingerConfig Config => ConfigMgr.Get<GridFingerConfig>() ?? new();

    public static bool isOpen => Config.IsOpen && Player.ClassicLevel.Value >= Config.BeginLevel;

    public static void ResetCheckTime() => lastCheckTime = DateMgr.Now;

    /// <summary>The level has had its letter.</summary>
    public static void Hinted() => hintedLevels.Add(curLevelID);

    /// <summary>Each second with <paramref name="checkTime"/>, after a wrong answer without; by force where a badge has to move.</summary>
    public static void TryCreateAdHint(BaseCellManager? cellManager, bool checkTime, bool forceCreate)
    {
        if (!isOpen || cellManager == null || !ADMgr.CanShowRewardVideo(RewardVideoCallPlace.CellHintRewardVedio))
            return;
        string level = $"{cellManager.GameManager.GameTempData.levelID}";
        // A new level restarts the clock, so its first timed badge waits the full interval.
        if (level != curLevelID)
        {
            curLevelID = level;
            ResetCheckTime();
        }
        if (hintedLevels.Contains(level))
            return;
        if (checkTime)
        {
            // With the default of 30, a check at 29 seconds does nothing; one at 30 restarts the
            // clock and skips the wrong-try test.
            if ((DateMgr.Now - lastCheckTime).TotalSeconds < Config.IntervalTime)
                return;
            ResetCheckTime();
            forceCreate = true;
        }

        var words = cellManager.GetNotCompleteWord();
        if ((forceCreate || IsDue(words)) && !words.Exists(word => word.Cells.Exists(cell => cell.adHint != null)))
            Place(words);
    }

    /// <summary>
    /// By default one word with five wrong tries is enough, or four words with two each; three
    /// words with four each are not.
    /// </summary>
    private static bool IsDue(List<BaseWord> words) =>
        words.Count(word => word.wrongCount >= Config.MultiWordWrongCount) >= Config.MultiWordCount
        || words.Exists(word => word.wrongCount >= Config.SingleWordWrongCount);

    private static void Place(List<BaseWord> words)
    {
        // The most missed word comes first, and the longer one on a tie. Words that already have
        // their allowed number of filled squares are passed over. An empty square is preferred to
        // a typed one, where the badge stays hidden until the letter is gone.
        var cell = words.OrderByDescending(word => word.wrongCount).ThenByDescending(word => word.Answer.Length)
            .Where(word => word.Cells.Count(cell => cell.State == CellState.filled) < XUtils.GetWordRightNumber(word.Answer.Length))
            .Select(word => word.Cells.Find(cell => cell.State == CellState.normal) ?? word.Cells.Find(cell => cell.State == CellState.inputted))
            .FirstOrDefault(cell => cell != null);
        if (cell == null)
            return;
        cell.adHint = ResourceManager.LoadAsset<Template>("IngameCellAdHint.prefab")?.Make<IngameCellAdHint>(cell.cardRoot);
        cell.adHint?.Begin(cell);
    }
}
