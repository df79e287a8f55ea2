/*
 * Supplies EventLevelItem with the state ChristmasSystem keeps for its LevelID; entering hands
 * over the item's mode, then enters the level and reports the choice.
 */
namespace Tovel.Game;

/// <summary>One of the event's crosswords.</summary>
public sealed class CommonLevelItem : EventLevelItem
{
    private const int Chosen = 2;

    public override bool IsCompleted => Events.GetCommonLevelStatus(LevelID);

    protected override bool ShowsCompleted => IsCompleted;

    protected override BoolPrefData Begun => ChristmasSystem.IsBegun(LevelID);

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    protected override void Enter()
    {
        Events.CurLevelModeType = m_curMode;
        Events.EnterActivityLevel(LevelID);
        AOEReport.SeasonWordLevelPass(LevelID, Chosen);
    }
}
