namespace Tovel.Game;

/// <summary>What the pet offers for a video: many coins for a while, some coins, or its usual letters.</summary>
public enum IncentiveTier
{
    T0_Hidden = 0,
    T1_HighValue = 1,
    T2_MidValue = 2,
    T3_StatusQuo = 3,
}
