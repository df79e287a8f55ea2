using Framework;

namespace Tovel.Game;

/// <summary>Says which features an event has, and whether the player has come far enough. It knows nothing of the event's period.</summary>
public abstract class MarketingActivityManagerBase
{
    public MarketingActivityConfig? config;

    public abstract MarketingActivityEnums EventName { get; }

    /// <summary>Where the event's line of logic pages begins among the forty that all events share.</summary>
    public virtual int FirstLogicPage => 0;

    public bool SignInIsOpen => IsSystemLevelReady(MarketingRelativeSystem.SignIn) && !SystemManager.ChristmasSystem.IsSignAllComplete;

    public virtual void Init() { }

    public abstract bool IsSystemOpen(MarketingRelativeSystem sys);

    public abstract bool IsSystemLevelReady(MarketingRelativeSystem sys);

    public virtual int SystemOpenLevel(MarketingRelativeSystem sys) => 30;

    public SnakeChainGiftType GetSnakeChainGiftType(MarketingRelativeSystem sys) => sys switch
    {
        MarketingRelativeSystem.NormalChainGift => SnakeChainGiftType.Normal,
        MarketingRelativeSystem.TileChainGift => SnakeChainGiftType.Tile,
        MarketingRelativeSystem.Brix3dChainGift => SnakeChainGiftType.Brix3d,
        _ => throw new ArgumentOutOfRangeException(nameof(sys), sys, "This feature is no gift chain."),
    };

    public bool CheckCd(DatePrefData nextTime, int cdMin) => DateMgr.Now >= nextTime.Value;

    protected bool HasReached(MarketingRelativeSystem sys) => SystemManager.ThemedPuzzleSystem.GetCompleteLevelsCount() >= SystemOpenLevel(sys);
}

/// <summary>Stands in while no known event has begun.</summary>
public sealed class NullMarketingActivityManager : MarketingActivityManagerBase
{
    public override MarketingActivityEnums EventName => MarketingActivityEnums.None;

    public override bool IsSystemOpen(MarketingRelativeSystem sys) => false;

    public override bool IsSystemLevelReady(MarketingRelativeSystem sys) => false;
}
