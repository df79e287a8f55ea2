/*
 * Decides for the spring, summer and Christmas events which features are on and whether the player
 * has come far enough for them. The base class answers both questions with one set of rules, fed
 * by the sign-in state, the logic system and the event's config; the events override no more than
 * their name, first logic page and logic switch. Openness and level are separate questions, except
 * that sign-in counts as open only once its level is reached.
 */
using static Tovel.Game.MarketingRelativeSystem;

namespace Tovel.Game;

/// <summary>The rules that the events of the seasons share.</summary>
public abstract class SeasonActivityManager : MarketingActivityManagerBase
{
    protected SeasonActivityManager(MarketingActivityConfig config)
    {
        // Set before Init, which is virtual and runs ahead of a derived class's constructor body,
        // so that an override can already read config.
        this.config = config;
        Init();
    }

    protected virtual bool LogicIsOpen => SystemManager.ActivityLogicSystem.IsOpen;

    public override bool IsSystemOpen(MarketingRelativeSystem sys) => sys switch
    {
        Tile or Word or NormalChainGift or TileChainGift or Brix3dChainGift => true,
        SignIn => SignInIsOpen,
        Logic => LogicIsOpen,
        MarketingRelativeSystem.Task => config!.IsTaskOpen,
        _ => false,
    };

    public override bool IsSystemLevelReady(MarketingRelativeSystem sys) =>
        sys == Logic ? SystemManager.ActivityLogicSystem.ReachOpenLevel : HasReached(sys);
}

/// <summary>The rules of the Christmas event.</summary>
public sealed class ChristmasActivityManager(MarketingActivityConfig config) : SeasonActivityManager(config)
{
    public override MarketingActivityEnums EventName => MarketingActivityEnums.ChristmasActivity;

    public override int FirstLogicPage => 24;

    protected override bool LogicIsOpen => true;
}

/// <summary>The rules of the spring event.</summary>
public sealed class SpringActivityMgr(MarketingActivityConfig config) : SeasonActivityManager(config)
{
    public override MarketingActivityEnums EventName => MarketingActivityEnums.SpringActivity;
}

/// <summary>The rules of the summer event.</summary>
public sealed class SummerActivityMgr(MarketingActivityConfig config) : SeasonActivityManager(config)
{
    public override MarketingActivityEnums EventName => MarketingActivityEnums.SummerActivity;

    public override int FirstLogicPage => 8;
}
