/*
 * Lets FaceBookSDK start the network, unless it is initialized, and then switch tracking on.
 */
namespace Tovel.Game;

/// <summary>The social network's SDK.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    bool AdvertiserTracking { get; set; }

    void Init(Action done);

    void LogAppEvent(string name);
}
