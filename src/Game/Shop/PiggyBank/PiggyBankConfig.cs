namespace Game;

/// <summary>The rules of the piggy bank, as the remote values give them.</summary>
public sealed class PiggyBankConfig
{
    public bool IsOpen;
    public int OpenLevel = 1;

    /// <summary>Dollars spent above which a player is no longer let in.</summary>
    public int Threshold = 100;

    public int CoinsAddedPerLevel = 100;

    /// <summary>Hours after a purchase before it fills again.</summary>
    public int CooldownPeriod;

    public int InitialCoins = 840;
    public int MaxCoins = 1800;

    public static bool IsSameConfig(PiggyBankConfig? left, PiggyBankConfig? right) => left?.Members == right?.Members;

    private (bool, int, int, int, int, int, int) Members =>
        (IsOpen, OpenLevel, Threshold, CoinsAddedPerLevel, CooldownPeriod, InitialCoins, MaxCoins);
}
