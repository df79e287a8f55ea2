/*
 * Supplies the logic line's values to EventLineEntrance, which reads them on each Refresh and
 * calls TellCondition when a locked card is tapped.
 */
namespace Tovel.Game;

/// <summary>The entrance to the event's logic pages, which wants some of the usual pages won first.</summary>
public sealed class ActivityLogicEntrance : EventLineEntrance
{
    protected override MarketingRelativeSystem Feature => MarketingRelativeSystem.Logic;

    /// <summary>
    /// Pages completed but not yet claimed count too: 3 collected and 2 waiting show as 5.
    /// </summary>
    protected override int Won => Pages.GetCurCollectedCount(WordLevelMode.Mode0) + Fresh;

    protected override bool HasNews => Fresh > 0;

    protected override string Condition => $"After {ActivityLogicSystem.GetOpenLevel} pages";

    private static ActivityLogicSystem Pages => SystemManager.ActivityLogicSystem;

    private static int Fresh => Pages.GetCompletedNotClaimedLevels(WordLevelMode.Mode0).Count;

    protected override void TellCondition()
    {
        // Both thresholds can lock the line; the logic pages are named only once ClassicLevel has
        // reached the main level.
        int mainLevel = MarketingActivityControl.SystemOpenLevel(Feature);
        MessageNotice.Show(Player.ClassicLevel.Value < mainLevel
            ? $"Complete {mainLevel} main levels to unlock"
            : $"Complete {ActivityLogicSystem.GetOpenLevel} logic levels to unlock");
    }
}
