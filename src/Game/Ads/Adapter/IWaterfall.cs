namespace Tovel.Game;

/// <summary>Several ad units that serve one slot. Whom to ask, when, and whose ad to show are the rules of each kind.</summary>
public interface IWaterfall
{
    /// <summary>The eCPM of the ad that would be shown now.</summary>
    double Ecpm { get; }

    /// <summary>Makes the ready unit the slot's own; without one it asks for ads.</summary>
    bool IsReady();

    void Load();

    /// <summary>The slot's unit is about to be shown.</summary>
    void Showing() { }

    void Loaded(AdInfo ad);

    void Failed(string unitId, AdError error);

    /// <summary>The ad was shown and closed; a load is asked for right after.</summary>
    void Consumed(AdInfo ad);
}

/// <summary>One unit of a waterfall, and the ad that it holds.</summary>
public class AdUnit(string adUnitId)
{
    public string AdUnitId => adUnitId;
    public AdStatus Status { get; set; }
    public AdInfo? CachedAdInfo { get; private set; }

    public void Hold(AdInfo ad) => (CachedAdInfo, Status) = (ad, AdStatus.Filled);

    public void Drop() => (CachedAdInfo, Status) = (null, AdStatus.NotFill);
}
