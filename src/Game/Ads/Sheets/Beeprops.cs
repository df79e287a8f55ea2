namespace Tovel.Game;

/// <summary>The video offered before a level in exchange for bees; only the first row counts.</summary>
public sealed class Beeprops : BaseSheet<Beeprops_Data>;

/// <summary>The bee offer of each kind of board.</summary>
public sealed class Beeprops_Data : BaseExcelData
{
    public string Platform = "";
    public string Group = "";
    public string VersionName = "";
    public string LayerID = "";
    public int UiType;
    public int BeeStartLevel;

    /// <summary>1 offers on every level, 2 on hard levels only, anything else never.</summary>
    public int ClassicSwitch;

    public int ClassicDayMax;
    public int ClassicDayVideoMax;
    public int DailyDayVideoMax;
    public int ClassicProbability;
    public int ClassicBeeReward;
    public int ClassicDayDisturbLimit;
    public int DailySwitch;
    public int DailyDayMax;
    public string DailyProbability = "";
    public int DailyBeeReward;
    public int ThemeSwitch;
    public int ThemeDayMax;
    public string ThemeProbability = "";
    public int ThemeBeeReward;
    public int EliteSwitch;
    public int EliteDayMax;
    public string EliteProbability = "";
    public int EliteBeeReward;
    public int DailyDayDisturbLimit;
    public string Memo = "";
}
