namespace Game;

/// <summary>The piggy bank. It is closed and empty, and tells home, board and win window so.</summary>
public sealed class PiggyBankSystem : ISystem
{
    public bool CanRewardInitialCoins() => false;

    public void RewardInitialCoins(Action? closed = null) => closed?.Invoke();

    public bool IsOpen => false;

    public int CollectedCoins => 0;

    public int CoinsBeforeCompleteLevel { get; set; }

    public bool AddCoinsOnCompleteLevel { get; set; }

    public void AddCoinsPreLevel() { }

    public void OnCompleteLevel() { }
}
