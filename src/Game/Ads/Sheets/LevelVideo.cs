namespace Tovel.Game;

/// <summary>The older table of videos offered during a level; it is loaded, but remote values have taken its place.</summary>
public sealed class LevelVideo : BaseSheet<LevelVideo_Data>;

/// <summary>When each kind of board offers a video.</summary>
public sealed class LevelVideo_Data : BaseExcelData
{
    public string platform = "";
    public string group = "";
    public string versionName = "";
    public string layerID = "";

    public int classicADOpen;
    public int openLevel;
    public int classicWrongCount;
    public int classicAsset;
    public int classicStayTime;
    public string classicOdds = "";
    public int classicDayCount;
    public int classicOne;
    public string classicHintCount = "";

    public int dailyADOpen;
    public int dailyWrongCount;
    public int dailyAsset;
    public int dailyOdds;
    public int dailyStayTime;
    public int dailyDayCount;
    public int dailyOne;
    public int dailyHintCount;

    public int themeADOpen;
    public int themeWrongCount;
    public int themeAsset;
    public int themeOdds;
    public int themeStayTime;
    public int themeDayCount;
    public int themeOne;
    public int themeHintCount;

    public int eliteADOpen;
    public int eliteWrongCount;
    public int eliteAsset;
    public int eliteOdds;
    public int eliteStayTime;
    public int eliteDayCount;
    public int eliteOne;
    public int eliteHintCount;
}
