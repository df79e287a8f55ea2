/*
 * Sets what the day's board changes in the classic one, with the cell's look read from the current
 * skin at each call.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The board of the day's crossword.</summary>
public sealed class DailyCrossCellManager : ClassicCrossCellManager
{
    public override bool ReportsWords => false;

    protected override string FlyHintSheet => "CrossFlyHint_Daily.asset";

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.DailyCrossCell;
}
