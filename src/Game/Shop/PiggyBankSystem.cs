namespace Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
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
