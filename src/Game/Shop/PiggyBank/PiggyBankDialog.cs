/*
 * Shows what the bank holds, how full it is and what it costs, all read from PiggyBankSystem,
 * which also carries out the purchase. OnOpen subscribes to the system's events and may start
 * Fill, which counts the coins up from zero. A purchase, or rules that shut the bank, close the
 * window; other new rules redraw price and coins. WhenDestroyed ends the subscriptions and runs
 * the caller's action.
 */
using Game;

namespace Tovel.Game;

/// <summary>
/// The piggy bank with its coins and its price. Its arguments: whether the coins drop in before the player's eyes, and who hears of its end.
/// </summary>
public sealed class PiggyBankDialog : UIWindowBase
{
    public Label titleText = null!, desText = null!, coinCountText = null!, priceText = null!;
    public Node maxedOut = null!;
    public Animator guideAnimator = null!;
    public Picture pig = null!;
    public Slider progress = null!;

    /// <summary>The pig empty, half full and full.</summary>
    public Art[] stages = [];

    private Action<UIWindowBase?>? closeAction;

    private static PiggyBankSystem Bank => AppEngine.GetSystem<PiggyBankSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        closeAction = Arg<Action<UIWindowBase?>>(1);
        Bank.OnPurchaseSuccess += Leave;
        Bank.OnConfigChanged += ConfigChanged;

        bool isFull = Bank.CurrentStatus == PiggyBankStatus.Full;
        maxedOut.Active = true;
        titleText.Text = isFull ? "Maxed out!" : "Good work";
        desText.Text = isFull
            ? "The Piggy bank has saved enough\ncoins for the best offer possible.\nCrack it open!"
            : "The Piggy Bank is ready to buy!\nBut you can still collect more coins \nto get a better deal.";
        ShowPrice();
        ShowCoins(Bank.CollectedCoins);
        if (Arg<bool>(0) && Bank.CollectedCoins > 0)
            StartRoutine(Fill());
    }

    public void Buy() => Bank.Purchase();

    public void Help() => UIManager.OpenUIAsync("PiggyBankHelpDialog.prefab", OpenType.Over);

    // A window that covers it ends the coins' way.
    protected override void WhenDisabled() => ShowCoins(Bank.CollectedCoins);

    protected override void WhenDestroyed()
    {
        Bank.OnPurchaseSuccess -= Leave;
        Bank.OnConfigChanged -= ConfigChanged;
        // Runs at destruction, with null in place of the window that is going away.
        closeAction?.Invoke(null);
        base.WhenDestroyed();
    }

    private void Leave() => Close();

    private void ConfigChanged()
    {
        if (!Bank.IsOpen)
        {
            Close();
            return;
        }
        ShowPrice();
        ShowCoins(Bank.CollectedCoins);
    }

    private IEnumerator Fill()
    {
        // The count begins 1.5 seconds in and takes half a second. Only the display starts at
        // zero: the bank already holds the coins, so an interrupted run loses none.
        ShowCoins(0);
        yield return Wait.Seconds(0.8f);
        guideAnimator.Play("Pig_Ani_GetCoin");
        yield return Wait.Seconds(0.2f);
        PlaySound("piggyBankGetCoinAudio.wav");
        yield return Wait.Seconds(0.5f);
        yield return Tween.Count(Node, 0, Bank.CollectedCoins, 0.5f, ShowCoins);
    }

    private void ShowPrice() => priceText.Text = Bank.IAPProductConfig?.GetPrice() ?? "";

    private void ShowCoins(int coins)
    {
        coinCountText.Text = coins.ToString("N0");
        // The cast avoids whole-number division, Max a division by zero, and Min a bar beyond its
        // end. 840 of 1,800 coins give about 0.47 and so the half-full picture, which covers
        // shares above 0.3 and below 1.
        float share = Math.Min(1, (float)coins / Math.Max(1, Bank.Config.MaxCoins));
        progress.Value = share;
        pig.Art = share switch { >= 1 => stages[2], > 0.3f => stages[1], _ => stages[0] };
    }
}
