/*
 * Supplies the crossword line's values to EventLineEntrance, which reads them on each Refresh; Won
 * counts the true entries of LevelStatusDic, and a tap on the locked card shows its condition in
 * capitals at the emblem.
 */
namespace Tovel.Game;

/// <summary>The entrance to the event's crosswords.</summary>
public sealed class CommonLevelEntrance : EventLineEntrance
{
    protected override MarketingRelativeSystem Feature => MarketingRelativeSystem.Word;

    protected override int Won => Events.LevelStatusDic.Values.Count(won => won);

    protected override bool HasNews => Events.GetCollectedInfo(WordLevelMode.Mode0) != null;

    protected override string Condition => $"Level {MarketingActivityControl.SystemOpenLevel(Feature)}";

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    protected override void TellCondition() => LockNotice.Show(Condition.ToUpperInvariant(), Place.emblem);
}
