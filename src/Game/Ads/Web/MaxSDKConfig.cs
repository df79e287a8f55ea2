namespace Tovel.Game;

/// <summary>The key and the ad units of the ad mediation.</summary>
public sealed class MaxSDKConfig() : WebConfig<MaxSDKData>(ServerCode.MaxSDKConfig)
{
    public override object GetRequest => new { mId = (int)mId, platform = Platform };
}

/// <summary>The key and one unit for each type of ad.</summary>
public sealed class MaxSDKData
{
    public string maxSdkKey = "";
    public string interstitialAdUnitId = "";
    public string rewardedAdUnitId = "";
    public string bannerAdUnitId = "";
}
