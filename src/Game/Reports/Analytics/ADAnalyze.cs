namespace Tovel.Game;

/// <summary>The older reporting calls of ads. Only the state of a video button still reaches the warehouse.</summary>
public static class ADAnalyze
{
    public static void ADBtnShow(string? source, string? state)
    {
        if (state is "success" or "click")
            BQReport.RewardADFunnel(new AdData(), source ?? "", state == "click" ? "click" : "show");
    }

    // The points below are kept for the features that call them; their rows now travel through the warehouse reports.

    public static void AdsShow(string? source, string? adsShow, string? placementid, string? platform) { }

    public static void LogAdsShow(
        string? p_AdsLevel, string? p_AdsRemaincoins, string? p_AdsRemainHint1, string? p_AdsRemainHint2, string? p_AdsRemainHint3,
        string? p_AdsRemainHint4, string? p_AdsScene, string? p_AdsRemainHint5, string? p_adsShow, string? placementid,
        string? platform) { }

    public static void AdShowing(string? platform, string? placementid) { }

    public static void AdRewarded() { }

    public static void AdShowFailed() { }

    public static void LogCustomAdEvent(string? name, Dictionary<string, string>? customParams) { }
}
