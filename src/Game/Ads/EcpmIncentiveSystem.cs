namespace Game;

/// <summary>The pet's offer of coins for a video. The offer is closed, and the board is told so.</summary>
public sealed class EcpmIncentiveSystem : ISystem
{
    public bool TryActivateIncentive(out IncentiveTier tier, out int coinAmount, out float ecpm)
    {
        (tier, coinAmount, ecpm) = (IncentiveTier.T0_Hidden, 0, 0);
        return false;
    }

    public bool TryRestoreT1State(out float remainingTime)
    {
        remainingTime = 0;
        return false;
    }

    public int GetCoinAmount(IncentiveTier tier) => 0;

    public float GetRemainingTime() => 0;

    public void RecordTierConsumed(IncentiveTier tier) { }
}
