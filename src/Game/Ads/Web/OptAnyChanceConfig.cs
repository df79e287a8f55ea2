/*
 * Holds the settings of the in-level video offer, requested under GameLevelVideoNew and sorted
 * into layers by the base types. A layer carries parallel groups of values for the classic, elite
 * and daily boards, which stay at zero or empty text until data fills them.
 */
namespace Tovel.Game;

/// <summary>The video offered during a level, by player layer.</summary>
public sealed class OptAnyChanceConfig() : WebABConfig<GameInVideoConfigData>(ServerCode.GameLevelVideoNew);

/// <summary>The layers of the offer.</summary>
public sealed class GameInVideoConfigData : WebConfigLayerData<GameOptAnyChanceConfigData>;

/// <summary>One layer's offer on each kind of board.</summary>
public sealed class GameOptAnyChanceConfigData : BaseConfigLayerData
{
    public int classicADOpen;
    public int openLevel;
    public int classicWrongCount;
    public int classicAsset;
    public int classicStayTime;
    /// <summary>
    /// Text, unlike eliteOdds and dailyOdds, so numeric code for those two cannot read this one as
    /// it stands.
    /// </summary>
    public string classicOdds = "";
    public int classicDayCount;
    public int classicOne;
    public string classicHintCount = "";

    public int eliteADOpen;
    public int eliteWrongCount;
    public int eliteAsset;
    public int eliteOdds;
    public int eliteStayTime;
    public int eliteDayCount;
    public int eliteOne;
    public int eliteHintCount;

    public int dailyADOpen;
    public int dailyWrongCount;
    public int dailyAsset;
    public int dailyOdds;
    public int dailyStayTime;
    public int dailyDayCount;
    public int dailyOne;
    public int dailyHintCount;
}
