/*
 * Holds the settings of the video offered before a level, split into layers of players. Once a
 * load ends without data, OnLoadComplete has default data made, and GetLayerData then supplies a
 * row even for a player whom no layer fits.
 */
namespace Tovel.Game;

/// <summary>The video offered before a level, by player layer.</summary>
public sealed class GamePreVideoConfig() : WebABConfig<GamePreVideoConfigData>(ServerCode.GamePreVideoNew)
{
    public override void OnLoadComplete()
    {
        if (data == null)
            MakeDefaultData();
    }
}

/// <summary>The layers of the offer; a player without one gets an empty row.</summary>
public sealed class GamePreVideoConfigData : WebConfigLayerData<GamePreVideoConfigLayerData>
{
    /// <summary>
    /// Tries the layer found now, then the row kept from before, then a new one. Because the result
    /// is stored, a blank row stays the same object across calls, and a layer once found outlasts a
    /// later lookup that finds none.
    /// </summary>
    public override GamePreVideoConfigLayerData GetLayerData() => _curLayerData = base.GetLayerData() ?? _curLayerData ?? new();
}

/// <summary>One layer's offer on each kind of board.</summary>
public sealed class GamePreVideoConfigLayerData : BaseConfigLayerData
{
    public int beeStartLevel;
    public int ballStartLevel;
    /// <summary>
    /// The one number that is not zero in a blank row.
    /// </summary>
    public int uiType = 1;
    public int coinCost;

    /// <summary>
    /// The three kinds of board repeat the same eight fields, so a setting added to one usually
    /// needs its twins below.
    /// </summary>
    public int classicSwitch;
    public int classicDayMax;
    public string classicProbability = "";
    public string classicBeeReward = "";
    public string classicBeeRewardProbability = "";
    public int classicBallReward;
    public int classicDayDisturbLimit;
    public int classicDayVideoMax;

    public int eliteSwitch;
    public int eliteDayMax;
    public string eliteProbability = "";
    public string eliteBeeReward = "";
    public string eliteBeeRewardProbability = "";
    public int eliteBallReward;
    public int eliteDayDisturbLimit;
    public int eliteDayVideoMax;

    public int dailySwitch;
    public int dailyDayMax;
    public string dailyProbability = "";
    public string dailyBeeReward = "";
    public string dailyBeeRewardProbability = "";
    public int dailyBallReward;
    public int dailyDayDisturbLimit;
    public int dailyDayVideoMax;
}
