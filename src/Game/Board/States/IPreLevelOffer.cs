namespace Tovel.Game;

/// <summary>What a window that offers something before a level tells when it closes.</summary>
public interface IPreLevelOffer
{
    /// <summary>The reward was earned by a video.</summary>
    bool VideoReward { get; }

    /// <summary>The reward was bought with coins.</summary>
    bool CoinReward => false;

    /// <summary>A wheel shows its prize itself: no bees fly from it.</summary>
    bool IsWheel => false;
}
