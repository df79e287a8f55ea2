using Scripts_Game.Managers;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The board of an event's crossword. Every solved word sends a letter or two.</summary>
public sealed class SpringCrossCellManager : ClassicCrossCellManager
{
    public override bool ReportsWords => false;

    protected override string FlyHintSheet => "CrossFlyHint_Daily.asset";

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.DailyCrossCell;

    public override int GetFlyCellCount(int order, BaseWord word) => Chance.Next(1, 3);
}
