namespace Tovel.Game;

/// <summary>What is known of one ad: its network, unit and creative, and what a thousand such would pay.</summary>
public struct AdData()
{
    public AdType adType;
    public string Platform = "";
    public string PlacementId = "";
    public string VideoId = "";
    public float Ecpm;
    public string errorCode = "";
    public string errorMsg = "";
}
