namespace Tovel.Game;

/// <summary>Switches, first levels, daily limits and pauses of videos, interstitials and banners; only the first row counts.</summary>
public sealed class Ads : BaseSheet<Ads_Data>;

/// <summary>"rv" is a rewarded video, "in" an interstitial, "sp" the shop, "CD" a pause, "BL" and "EL" the levels of a band.</summary>
public sealed class Ads_Data : BaseExcelData
{
    public string platform = "";
    public string group = "";
    public string versionName = "";
    public string layerID = "";

    public int rvCD;
    public int rvRewardCoin;
    public int rvMaxCount;
    public int spRvSwitch;
    public int spRvBeginLevel;
    public int spCloseRvBeginLevel;
    public int spCloseRvSwitch;
    public int homeSpRvSwitch;
    public int tcRvSwitch;
    public int signRvSwitch;

    public int inCD;
    public int inBeginLevel;
    public int inMaxCount;
    public int inAppBackSwitch;
    public int inAppBackInterval;
    public int inClassicBackSwitch;
    public int inDailyBackSwitch;
    public int inFirstSkipLevel;
    public int inSwitch;
    public int inEarlyBL;
    public int inEarlyEL;
    public int inEarlyCD;
    public int inMidBL;
    public int inMidEL;
    public int inMidCD;
    public int inLateBL;
    public int inLateEL;
    public int inLateCD;
    public int inFlashSwitch;
    public int inFlashCD;
    public int inEliteSwitch;
    public int inNewDailySwitch;
    public int inDailyCD;

    public int bannerBeginLevel;
    public int bannerClassicSwitch;
    public int bannerDailyThemeSwitch;
    public int bannerDailyCrossSwitch;
    public int bannerOneWordSwitch;
    public int bannerEliteSwitch;

    public int inTileLevelSwitch;
    public int tileLevelRvSwitch;
    public int bannerTileLevelSwitch;
    public int tileLevelRvCoin;
    public int tileLevelHint1RvCount;
    public int tileLevelHint2RvCount;
    public int tileLevelHint3RvCount;
    public int payInTileLevelCD;
    public int freeInTileLevelCD;
}
