/*
 * Turns on sign-in and the normal and tile gift chains for the anniversary, and builds the
 * celebration sprint from the constructor by way of Init.
 */
using static Tovel.Game.MarketingRelativeSystem;

namespace Tovel.Game;

/// <summary>The rules of the third anniversary, which owns the celebration sprint.</summary>
public sealed class ThreeYearActivityManager : MarketingActivityManagerBase
{
    public ThreeYearActivityManager() => Init();

    public CelebrationSprintSystem CelebrationSprintSystem { get; private set; } = null!;

    public override MarketingActivityEnums EventName => MarketingActivityEnums.ThreeYearActivity;

    public override void Init()
    {
        base.Init();
        CelebrationSprintSystem = new CelebrationSprintSystem(this);
    }

    public override bool IsSystemOpen(MarketingRelativeSystem sys) => sys == SignIn ? SignInIsOpen : sys is NormalChainGift or TileChainGift;

    /// <summary>
    /// The pattern takes in all three features before &amp;&amp; applies, so sign-in and the normal
    /// chain need the level as well.
    /// </summary>
    public override bool IsSystemLevelReady(MarketingRelativeSystem sys) => sys is SignIn or NormalChainGift or TileChainGift && HasReached(sys);
}
