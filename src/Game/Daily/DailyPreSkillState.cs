namespace Tovel.Game;

/// <summary>The boosters before a daily theme puzzle.</summary>
public class DailyPreSkillState : BasePreSkillState;
