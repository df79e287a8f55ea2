/*
 * Keeps the count of lives and one stored refill time, both surviving a restart. Init must run
 * first, since it creates the timer that gains and losses set. The loss that takes the count from
 * 5 to 4 starts the wait; when the timer ends, RecoverLifeToFull fills up.
 */
using Framework;

namespace Zumbrile;

/// <summary>The lives of the logic puzzles. All come back together, half an hour after the first was lost.</summary>
public sealed class LifeMgr
{
    public const int FullLives = 5;

    private const int LifeRecoveryInterval = 1800;
    private const string TargetKey = "LifeRecoveryTargetTime";

    private readonly IntPrefData lives = new("Logicpuzzle_lives", FullLives);
    private CountDownTimer countDownTimer = null!;

    public int CurrentLives
    {
        get => lives.Value;
        set
        {
            // Only a rise is reported as a reward, while the event goes out on every write, even
            // an unchanged one.
            int gained = value - lives.Value;
            if (gained > 0)
                BQReport.GetReward(data => data.get_Logicpuzzle_lives = gained, RewardLocation.LogicPuzzle);
            lives.Value = value;
            EventDispatcher.TriggerEvent("OnLifeNumChanged");
        }
    }

    public long countDownTime => CurrentLives < FullLives ? countDownTimer.RecoveryTime : 0;

    private static long Now => XUtils.GetTimeStamp();

    public void Init()
    {
        countDownTimer = new Node("countdownTimer") { Lasting = true }.Add<CountDownTimer>();
        if (Now < LoadRecoveryTargetTime())
            ResetLifeRecoveryTimer(hasTime: true);
        else
            RecoverLifeToFull();
    }

    /// <summary>
    /// Max keeps lives above 5, which IncreaseLife can give, from being cut.
    /// </summary>
    public void RecoverLifeToFull() => CurrentLives = Math.Max(CurrentLives, FullLives);

    public void IncreaseLife(int amount)
    {
        CurrentLives += amount;
        if (CurrentLives >= FullLives)
            ResetLifeRecoveryTimer(hasTime: false);
    }

    public void DecreaseLife()
    {
        if (CurrentLives < 1)
            return;
        CurrentLives--;
        // Further losses leave the running wait alone; a fall from 6 to 5 starts none.
        if (CurrentLives == FullLives - 1)
            ResetLifeRecoveryTimer(hasTime: false);
    }

    private static long LoadRecoveryTargetTime() => long.TryParse(PrefUtil.GetString(TargetKey), out long target) ? target : 0;

    private void ResetLifeRecoveryTimer(bool hasTime)
    {
        long target = Now;
        if (CurrentLives < FullLives)
        {
            // After a clock was turned back, the stored time would be further away than it can be.
            target += LifeRecoveryInterval;
            // With 600 seconds left of the stored wait, the nearer of 1800 and 600 is kept.
            if (hasTime)
                target = Math.Min(target, LoadRecoveryTargetTime());
        }
        PrefUtil.SetString(TargetKey, $"{target}");
        Store.Flush();
        countDownTimer.SetTimer(target, "{0}", RecoverLifeToFull);
    }
}
