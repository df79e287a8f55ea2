namespace Tovel.Game;

/// <summary>The hints of the main board.</summary>
public sealed class ClassicUpgradeSkillManager : BaseSkillManager;
