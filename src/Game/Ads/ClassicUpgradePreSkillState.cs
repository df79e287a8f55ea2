namespace Tovel.Game;

/// <summary>Sends the bees to work before a main level.</summary>
public sealed class ClassicUpgradePreSkillState : BasePreSkillState;
