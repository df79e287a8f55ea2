namespace Game;

/// <summary>The rules of the piggy bank, as the remote values give them.</summary>
public sealed class PiggyBankConfig
{
    public bool IsOpen;
    public int OpenLevel;

    /// <summary>Dollars spent above which a player is no longer let in.</summary>
    public int Threshold;

    public int CoinsAddedPerLevel;

    /// <summary>Hours after a purchase before it fills again.</summary>
    public int CooldownPeriod;

    public int InitialCoins;
    public int MaxCoins;
}
