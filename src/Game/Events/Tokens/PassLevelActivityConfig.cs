using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The event in which won levels bring tokens.</summary>
public sealed class PassLevelActivityConfig() : WebConfig<PassLevelActivityConfigData>(ServerCode.PassLevelActivity)
{
    public override void OnLoadComplete()
    {
        if (online)
            AppEngine.SSystemManager.GetSystem<PassLevelActivitySystem>()?.OnGotWebConfig();
    }
}

/// <summary>Its period in Unix seconds, its rewards, and the tokens of each kind of board.</summary>
public sealed class PassLevelActivityConfigData
{
    public int activitySwitch;
    public int activityId;
    public long startTime;
    public long collectEndTime = 1615185046;
    public long endTime;
    public int startLevel;
    public int activityType;
    public string description = "";
    public int tokenId;
    public List<PassLevelActivityConfigDataReward> rewards = [];
    public int classicToken;
    public int crossToken;
    public int dailyToken;
    public int flashToken;
}

/// <summary>What so many tokens bring.</summary>
public sealed class PassLevelActivityConfigDataReward
{
    public int count;
    public string reward = "";
}
