namespace Tovel.Game;

/// <summary>The main board animates.</summary>
public sealed class ClassicUpgradeAnimator : BaseAnimationState;
