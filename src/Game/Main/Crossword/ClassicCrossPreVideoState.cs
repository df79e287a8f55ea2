using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The offer before a crossword of the main line, which has hard levels of its own.</summary>
public sealed class ClassicCrossPreVideoState : ClassicUpgradePreVideoState
{
    protected override bool IsHard => AppEngine.GetSystem<ClassicCrossLevelSystem>().IsHardLevel(classicLevel);
}
