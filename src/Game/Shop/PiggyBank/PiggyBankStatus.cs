namespace Game;

/// <summary>Where the piggy bank stands.</summary>
public enum PiggyBankStatus
{
    NotOpen,

    /// <summary>It waits for its first coins.</summary>
    Intializing,

    InProgress,
    Full,
    CoolingDown,
}
