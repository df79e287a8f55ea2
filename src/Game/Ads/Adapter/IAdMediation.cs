namespace Tovel.Game;

/// <summary>The service that fetches ads from the networks and shows them. Its notices come on the main thread, never within a call.</summary>
public interface IAdMediation
{
    event Action? Initialized;
    event Action<AdInfo>? Loaded, Shown, Clicked, Dismissed, RewardReceived, RevenuePaid;
    event Action<AdInfo, AdError>? LoadFailed, ShowFailed;

    void Start(string key, bool verbose);

    void SetConsent(bool given);

    void SetExtraParameter(string name, string value);

    /// <summary>Goes with the next loads of one unit.</summary>
    void SetLocalExtraParameter(string unit, string name, object value);

    void Load(AdType type, string unit);

    bool IsReady(string unit);

    void Show(AdType type, string unit);

    /// <summary>Makes a hidden banner at the bottom centre, and loads it. It takes the place of an earlier one.</summary>
    void CreateBanner(string unit, int width, Colour background);

    /// <summary>Only a shown banner changes its ad from time to time.</summary>
    void SetBannerShown(bool shown);

    /// <summary>In layout units; a width of -1 is the screen's.</summary>
    float GetAdaptiveBannerHeight(float width);

    void ShowTestTool();
}

/// <summary>One ad as the mediation tells of it; the revenue is that of one impression, in dollars.</summary>
public sealed record AdInfo(AdType Type, string AdUnitId, string NetworkName = "", string CreativeId = "", string Placement = "", double Revenue = 0)
{
    public double Ecpm => Revenue * 1000;

    public AdData ToData() =>
        new() { adType = Type, Platform = NetworkName, PlacementId = AdUnitId, VideoId = CreativeId, Ecpm = (float)Revenue * 1000 };
}

/// <summary>Why there is no ad, or no bid.</summary>
public sealed record AdError(int Code, string Message, string Details = "");
