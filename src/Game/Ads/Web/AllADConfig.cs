/*
 * Holds the ad pacing that comes from the web, split into layers of players. AllADConfig exposes
 * the version of the loaded data, ADConfigData picks the player's layer, and ADConfigLayerData
 * carries its values. Where no layer is found, a blank one stands in, so callers need no null
 * check.
 */
namespace Tovel.Game;

/// <summary>Ad pacing by player layer.</summary>
public sealed class AllADConfig() : WebABConfig<ADConfigData>(ServerCode.AllAdConfig)
{
    public string VersionName => data?.versionName ?? "";
}

/// <summary>The layers of the ad pacing; a player without one has everything off.</summary>
public sealed class ADConfigData : WebConfigLayerData<ADConfigLayerData>
{
    public string versionName = "";

    public override ADConfigLayerData GetLayerData() => base.GetLayerData() ?? new ADConfigLayerData();
}

/// <summary>One layer's pacing, named as in the sheet of ads.</summary>
public sealed class ADConfigLayerData : BaseConfigLayerData
{
    public int rvCD;
    public int rvRewardCoin;
    public int rvMaxCount;
    /// <summary>
    /// Switches are bool here but int in Ads_Data, so copying between the two needs a conversion.
    /// </summary>
    public bool spRvSwitch;
    public int spRvBeginLevel;
    public int spCloseRvBeginLevel;
    public bool spCloseRvSwitch;
    public int DTCrvRewardCoin;
    public bool DTCspRvSwitch;
    public bool DTCspCloseRvSwitch;
    public bool homeSpRvSwitch;
    public bool tcRvSwitch;
    public bool flashRvSwitch;
    public bool signRvSwitch;
    public bool blogRvSwitch;

    public int inCD;
    public int inBeginLevel;
    public int inMaxCount;
    public bool inAppBackSwitch;
    public int inAppBackInterval;
    public bool inClassicBackSwitch;
    public bool inDailyBackSwitch;
    public bool inFlashBackSwitch;
    public bool inEliteBackSwitch;
    public int inFirstSkipLevel;
    public bool inSwitch;
    /// <summary>
    /// LevelBands reads the fields of these names from Ads_Data: both bounds belong to the band,
    /// and the step counts levels, not seconds.
    /// </summary>
    public int inEarlyBL;
    public int inEarlyEL;
    public int inEarlyCD;
    public int inMidBL;
    public int inMidEL;
    public int inMidCD;
    public int inLateBL;
    public int inLateEL;
    public int inLateCD;
    public bool inNewDailySwitch;
    public int inDailyCD;
    public bool inFlashSwitch;
    public int inFlashCD;
    public bool inEliteSwitch;

    public int bannerBeginLevel;
    public bool bannerClassicSwitch;
    public bool bannerDailySwitch;
    public bool bannerFlashSwitch;
    public bool bannerEliteSwitch;
}
