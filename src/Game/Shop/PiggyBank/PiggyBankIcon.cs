/*
 * Mirrors the bank on the win window without changing its coins. Refresh follows the system's
 * events and sets visibility and count, while AddCoinsAnimation counts the display up from what
 * SetCoinCount last showed. If the bank is full when the count ends, its window opens.
 */
using Game;

namespace Tovel.Game;

/// <summary>The piggy bank's place on the win window: its coins, and those of the level that drop into it.</summary>
public sealed class PiggyBankIcon : Component
{
    public Label coinsCountText = null!;
    public Node full = null!;
    public Animator animator = null!;

    public int currentCoins { get; private set; }

    private static PiggyBankSystem Bank => AppEngine.GetSystem<PiggyBankSystem>();

    public void Open() => Bank.ShowPanel();

    public void SetCoinCount(int coins)
    {
        currentCoins = coins;
        coinsCountText.Text = coins.ToString("N0");
        full.Active = coins >= Bank.Config.MaxCoins;
    }

    public IEnumerator AddCoinsAnimation(int addCount)
    {
        yield return Wait.Seconds(0.5f);
        if (addCount < 1)
        {
            animator.Play("Home_Pig_Ani_FllGetCoin");
            yield break;
        }

        animator.Play("Home_Pig_Ani_GetCoin");
        yield return Wait.Seconds(0.3f);
        PlaySound("piggyBankGetCoinAudio.wav");
        // Both ends are fixed before the first step, although SetCoinCount moves currentCoins on
        // the way: 900 and 100 run to 1,000.
        yield return Tween.Count(Node, currentCoins, currentCoins + addCount, 1, SetCoinCount);
        if (Bank.CurrentStatus == PiggyBankStatus.Full)
            Bank.ShowPanel();
    }

    protected override void WhenCreated()
    {
        // Subscribed from creation and not from enabling, because Refresh can switch the node off
        // and must still hear the event that switches it on again.
        Bank.OnPurchaseSuccess += Refresh;
        Bank.OnRewardInitialCoins += Refresh;
        Bank.OnConfigChanged += Refresh;
    }

    protected override void WhenEnabled() => Refresh();

    protected override void WhenDestroyed()
    {
        Bank.OnPurchaseSuccess -= Refresh;
        Bank.OnRewardInitialCoins -= Refresh;
        Bank.OnConfigChanged -= Refresh;
    }

    private void Refresh()
    {
        Node.Active = Bank.IsOpen;
        SetCoinCount(Bank.CollectedCoins);
    }
}
