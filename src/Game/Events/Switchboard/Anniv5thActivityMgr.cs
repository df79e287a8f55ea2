/*
 * Five features of this event are open by name alone, Logic only while its own system agrees, and
 * others stay shut.
 */
using static Tovel.Game.MarketingRelativeSystem;

namespace Tovel.Game;

/// <summary>The rules of the fifth anniversary.</summary>
public sealed class Anniv5thActivityMgr : MarketingActivityManagerBase
{
    public Anniv5thActivityMgr() => Init();

    public override MarketingActivityEnums EventName => MarketingActivityEnums.Anniv5thActivity;

    public override int FirstLogicPage => 16;

    public override bool IsSystemOpen(MarketingRelativeSystem sys) => sys == Logic
        ? SystemManager.ActivityLogicSystem is { ReachOpenLevel: true, IsOpen: true }
        : sys is Tile or ChainGift or TileGift or Word or SignIn;

    /// <summary>
    /// The last "or" belongs to the pattern, so HasReached is asked for all six features, not just
    /// for Logic.
    /// </summary>
    public override bool IsSystemLevelReady(MarketingRelativeSystem sys) =>
        sys is Tile or ChainGift or TileGift or Word or SignIn or Logic && HasReached(sys);
}
