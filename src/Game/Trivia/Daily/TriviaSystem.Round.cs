/*
 * Plays one round as a chain of stored states. StartRound leads to InProgress; AnswerRight and
 * ClaimCurStepReward repeat step by step, until the last step leads to Success and
 * ClaimFinalReward. A wrong answer waits in AnswerWrong for Revive or Fail. Each of these methods
 * checks the status it starts from, so a repeated call changes nothing, and ClaimFinalReward and
 * Fail both end in OnCompleteRound. AnswerRight and Fail return what the round's window needs to
 * animate, after the result has been stored.
 */
using Framework;

namespace Trivia;

/// <summary>What brings a player back into the round.</summary>
public enum ReviveType
{
    /// <summary>
    /// These numbers go out with the revival report, so changing one changes what is reported.
    /// </summary>
    WatchAd = 1,
    Coin = 2,
}

// A round: its answers, the field, revivals and rewards. What a status doesn't allow changes nothing.
public sealed partial class TriviaSystem
{
    public const int MaxFakePlayerToShow = 10, FinalRemainingPlayerCountMaxFirstTime = 25;

    private const int MostRightFalls = 3, MostFallsBesidePlayer = 2, DearerByRevival = 100;

    /// <summary>The questions answered, 0 to 7.</summary>
    public int CurrentProgress => save.Progress.Value;

    public int CurrentPuzzleId => CurrentProgress + 1;

    /// <summary>With the player.</summary>
    public int RemainingPlayers => save.RemainingPlayers.Value;

    public int CurrentRoundInitialPlayerCount => save.InitialPlayerCount.Value;

    /// <summary>
    /// Costs 100, 200, 300 and so on; revivals by video do not raise it.
    /// </summary>
    public int ReviveCoinCost => DearerByRevival * (1 + save.UseCoinReviveTimes.Value);

    /// <summary>The equal part of each winner, rounded up.</summary>
    public int FinalShare => (TriviaRewardConfig.FinalRewardCoins + RemainingPlayers - 1) / Math.Max(1, RemainingPlayers);

    /// <summary>
    /// Revivals by coins and by video draw on the same number.
    /// </summary>
    public int GetRemainingReviveChances() => TriviaConfig.MaxReviveTimes - save.ReviveTimes.Value;

    public List<FakePlayerInfo> GetFakePlayerInfos() => save.FakePlayerInfos.Value;

    public TriviaStepReward? StepReward(int step) => TriviaRewardConfig.StepRewards.Find(reward => reward.Step == step);

    /// <summary>Nothing for a question that is missing, or has no answers.</summary>
    public TriviaPuzzle? GetPuzzle(int puzzleId) =>
        save.CurrentRoundLevelData.Value?.AllPuzzles.Find(puzzle => puzzle.Id == puzzleId) is { Choices.Count: > 0 } puzzle ? puzzle : null;

    /// <summary>
    /// The right answer is the first of the stored choices, so that list must keep its order, and
    /// must not be empty.
    /// </summary>
    public bool CheckPuzzleChoice(TriviaPuzzle puzzle, string choice) => choice == puzzle.Choices[0];

    public void StartRound()
    {
        if (CurrentStatus != TriviaStatus.ReadyToStart)
            return;
        CurrentStatus = TriviaStatus.InProgress;
        EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskSystem.Task.TaskType.Trivia, 1);
        BQReport.TriviaDailyLevelPass(CurrentRoundId, TriviaLevelPassStatus.Start, 0);
        ReportMgr.TriviaDailyClickStart();
    }

    public TriviaJumpAniParam? AnswerRight()
    {
        if (CurrentStatus != TriviaStatus.InProgress)
            return null;
        // Taken before progress and players change, since it holds the values from before the
        // step.
        var jump = JumpOf(JumpAniType.AddOneStep);
        CurrentStatus = TriviaStatus.AnswerRight;
        save.Progress.Value = Math.Min(CurrentProgress + 1, MaxStep);
        save.RemainingPlayers.Value = PlayersAfter(CurrentProgress);
        // With 60 players before and 41 after, 19 are out, but only 3 of the shown rivals fall.
        jump.PlayerDie = SelectFakePlayerToDie(MaxFakePlayerToShow, Math.Min(jump.RemainingPlayersBeforeStep - RemainingPlayers, MostRightFalls));
        if (CurrentProgress == MaxStep)
        {
            // On the last step ClaimCurStepReward therefore does nothing, and ClaimFinalReward
            // pays. The share uses the new player count: 1000 coins among 24 make (1000 + 23) / 24
            // = 42.
            CurrentStatus = TriviaStatus.Success;
            save.Rewards.Value = [new(InventoryType.Coin, FinalShare)];
        }
        return jump;
    }

    public void AnswerWrongOrTimeOut()
    {
        if (CurrentStatus == TriviaStatus.InProgress)
            CurrentStatus = TriviaStatus.AnswerWrong;
    }

    /// <summary>It has been paid for. The same question is asked again.</summary>
    public void Revive(ReviveType reviveType)
    {
        if (CurrentStatus != TriviaStatus.AnswerWrong)
            return;
        save.ReviveTimes.Value++;
        if (reviveType == ReviveType.Coin)
            save.UseCoinReviveTimes.Value++;
        CurrentStatus = TriviaStatus.InProgress;
        BQReport.TriviaDailyLevelPass(CurrentRoundId, TriviaLevelPassStatus.Revive, CurrentPuzzleId, (int)reviveType);
        ReportMgr.TrivialDailyRetry();
    }

    /// <summary>The player gives up.</summary>
    public TriviaJumpAniParam? Fail()
    {
        if (CurrentStatus != TriviaStatus.AnswerWrong)
            return null;
        var jump = JumpOf(JumpAniType.Fail);
        CurrentStatus = TriviaStatus.CoolDown;
        int before = RemainingPlayers, after = PlayersAfter(CurrentProgress);
        // An equal draw still has to lose the player, so 50 and 50 become 49.
        save.RemainingPlayers.Value = after == before ? before - 1 : after;
        int fallen = before - RemainingPlayers;
        // The player is one of the fallen but not in the list of rivals: with 50 before and 44
        // after, 6 are out, and min(5, 2) = 2 rivals fall as well.
        jump.PlayerDie = SelectFakePlayerToDie(MaxFakePlayerToShow, Math.Min(fallen - 1, MostFallsBesidePlayer));
        BQReport.TriviaDailyLevelPass(CurrentRoundId, TriviaLevelPassStatus.GiveUp, CurrentPuzzleId);
        ReportMgr.TriviaDailyFail();
        OnCompleteRound();
        return jump;
    }

    public void ClaimCurStepReward(TriviaStepReward? stepReward)
    {
        if (CurrentStatus != TriviaStatus.AnswerRight)
            return;
        if (stepReward != null)
            ItemMgr.AddItem(stepReward.RewardID, stepReward.RewardCount, RewardLocation.TriviaDaily);
        // Also without a reward, since the next answer counts only in InProgress.
        CurrentStatus = TriviaStatus.InProgress;
    }

    public void ClaimFinalReward()
    {
        if (CurrentStatus != TriviaStatus.Success)
            return;
        foreach (var reward in save.Rewards.Value)
            ItemMgr.AddItem(reward.itemType, reward.num, RewardLocation.TriviaDaily);
        // Reported before OnCompleteRound, which may start the round of another day and so change
        // CurrentRoundId.
        BQReport.TriviaDailyLevelPass(CurrentRoundId, TriviaLevelPassStatus.Complete, MaxStep);
        ReportMgr.TriviaDailySuccess();
        save.Rewards.Value = [];
        save.HasEverClaimFinalReward.Value = true;
        OnCompleteRound();
    }

    private TriviaJumpAniParam JumpOf(JumpAniType type) => new()
    {
        Type = type,
        ProgressBeforeStep = CurrentProgress,
        RemainingPlayersBeforeStep = RemainingPlayers,
    };

    // A step that was reached is paid, even if the day ended before its reward had flown.
    private void PayStep() => ClaimCurStepReward(StepReward(CurrentProgress));

    private void OnCompleteRound()
    {
        int round = CurrentRoundId;
        save.CompleteRounds.Value = [.. save.CompleteRounds.Value, round];
        CancelNotification(round);
        // A win may be claimed days later; the round's own date, not today's, tells whether it was
        // the last.
        bool last = round == GetLevelId(CurrentIssueEndDate);
        CurrentStatus = last ? TriviaStatus.NotOpen : TriviaStatus.CoolDown;
        (last ? OnIssueEnd : OnRoundEnd)?.Invoke();
        CheckStatus();
    }

    // The first prize that a player wins is shared by few.
    private int PlayersAfter(int step)
    {
        // Step 0 is the draw for a new round, so Intervals needs entries 0 to 7.
        var (least, most) = (remainingPlayerConfig.Intervals[step][0], remainingPlayerConfig.Intervals[step][1]);
        if (step == MaxStep && !save.HasEverClaimFinalReward.Value)
            most = FinalRemainingPlayerCountMaxFirstTime;
        return Dice.Next(least, most + 1);
    }

    private List<FakePlayerInfo> SelectFakePlayerToDie(int totalFakePlayerCount, int fakePlayerJumpToWarderCount)
    {
        var players = save.FakePlayerInfos.Value;
        // The shown field is brought back to 10 first: after 3 fell, 7 are stored, and the next
        // call adds 3 new ones. The fallen leave the stored list but are returned for the
        // animation.
        players.RemoveRange(0, Math.Max(0, players.Count - totalFakePlayerCount));
        players.AddRange(FakePlayerGenerator.GenerateFakePlayersLocal(totalFakePlayerCount - players.Count));
        List<FakePlayerInfo> fallen = [.. Util.RandomFromList(players, Math.Max(0, fakePlayerJumpToWarderCount))];
        fallen.ForEach(player => player.IsAlive = false);
        save.FakePlayerInfos.Value = players.FindAll(player => player.IsAlive);
        return fallen;
    }
}
