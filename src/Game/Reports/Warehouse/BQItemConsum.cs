/*
 * Keeps one shared note of where the player spends and how the puzzle stands. Init sets a place by
 * hand, while SetGameConsumeData derives it from the game mode and adds progress. Call one of them
 * before a spending is reported, or the previous place still stands.
 */
namespace Tovel.Game;

/// <summary>Where the player is spending; it stays until somebody sets it again.</summary>
public sealed class BQItemConsum
{
    public BQConsumeLocation consumeSource;
    public int level_progress, user_endurance;

    public static BQItemConsum data { get; } = new();

    public void Init(BQConsumeLocation location)
    {
        consumeSource = location;
        // Cleared so that figures from an earlier puzzle do not stick to the new place.
        level_progress = user_endurance = 0;
    }

    public void SetGameConsumeData(BaseCellManager? cellManager)
    {
        Init(DataManager.ProcessData._GameMode switch
        {
            GameMode.Classic => BQConsumeLocation.classic,
            GameMode.DailyCross => BQConsumeLocation.dailycrossword,
            GameMode.OneWord => BQConsumeLocation.oneword,
            GameMode.Elite => BQConsumeLocation.elitelevelword,
            GameMode.DailyTheme => BQConsumeLocation.dailythemeword,
            GameMode.Activity => BQConsumeLocation.EVENT_FiveYear_WordLevel,
            _ => BQConsumeLocation.themeshop,
        });
        // Without words the zeros from Init remain, and the division below is never by zero.
        if (cellManager is not { Words.Count: > 0 })
            return;
        // A whole percentage, rounded down: 2 of 3 words give 200 / 3 = 66. Multiplying first
        // matters, as 2 / 3 alone would be 0.
        level_progress = cellManager.Words.Count(word => word.IsComplete) * 100 / cellManager.Words.Count;
        user_endurance = cellManager.WrongTimes;
    }
}
