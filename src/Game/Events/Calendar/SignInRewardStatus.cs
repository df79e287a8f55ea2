namespace Tovel.Game;

/// <summary>How a day of an event's calendar stands.</summary>
public enum SignInRewardStatus
{
    /// <summary>To come, or missed for good.</summary>
    Unclaimed = 0,
    Claimed = 1,
    Current = 2,

    /// <summary>Missed; a video brings it back.</summary>
    SupplementarySignatureAD = 3,

    /// <summary>Missed; coins bring it back.</summary>
    SupplementarySignatureCoin = 4,
}
