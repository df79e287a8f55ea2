namespace Tovel.Game;

/// <summary>The boosters before a level of the main line.</summary>
public class ClassicUpgradePreSkillState : BasePreSkillState;
