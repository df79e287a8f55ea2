/*
 * Keeps what one block of the board is worth and whether it may be chosen. The start panel covers
 * it, turns it over with the rules of its row, and reads these values back for the summary and the
 * round.
 */
namespace Tovel.Game;

/// <summary>A block of the board: its coins, doubled or not, or the level that opens its row.</summary>
public sealed class TriviaBlockCoin : Component
{
    public Animator animator = null!;
    public Label rewardText = null!, lockText = null!;
    public Node prize = null!, doubled = null!, locked = null!, glow = null!;

    public int RewardValue { get; private set; }

    public bool IsDouble { get; private set; }

    public int UnlockLevel { get; private set; }

    public bool isDisable { get; private set; }

    public void Show(TriviaRow row, bool isDouble, bool unlocked)
    {
        (IsDouble, isDisable, UnlockLevel) = (isDouble, !unlocked, row.UnlockLevel);
        // With Reward 50 and DoubleReward 120 a doubled block pays 120, not twice 50.
        RewardValue = isDouble ? row.DoubleReward : row.Reward;
        rewardText.Text = $"{RewardValue}";
        lockText.Text = $"Level {UnlockLevel}";
        prize.Active = unlocked;
        doubled.Active = unlocked && isDouble;
        locked.Active = !unlocked;
        animator.Play("turn");
    }

    public void Cover()
    {
        // A glow may be left from the last choice.
        Select(false);
        animator.Play("back");
    }

    public void Select(bool selected)
    {
        glow.Active = selected;
        if (selected)
            Node.ToFront();
    }
}
