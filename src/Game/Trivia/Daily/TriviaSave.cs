using Framework;

namespace Trivia;

/// <summary>All that the daily quiz remembers, on this device alone.</summary>
public sealed class TriviaSave
{
    public readonly BoolPrefData HasShowGuide = new("Trivia.HasShowGuide");
    public readonly BoolPrefData HasEverClaimFinalReward = new("Trivia.HasEverClaimFinalReward");

    /// <summary>By the server's clock; all other dates are the player's own.</summary>
    public readonly DatePrefData LastPopupTime = new("Trivia.LastPopupTime");

    public readonly IntPrefData CurrentStatus = new("Trivia.CurrentStatus");
    public readonly DatePrefData CurrentIssueStartDate = new("Trivia.CurrentIssueStartDate");
    public readonly DatePrefData CurrentIssueEndDate = new("Trivia.CurrentIssueEndDate");

    /// <summary>The reminder of each day.</summary>
    public readonly ObjectPrefData<Dictionary<int, int>> Notifications = new("Trivia.Notifications", []);

    /// <summary>The days of this show whose round is over.</summary>
    public readonly ObjectPrefData<List<int>> CompleteRounds = new("Trivia.CompleteRounds", []);

    public readonly DatePrefData CurrentRoundStartTime = new("Trivia.CurrentRoundStartTime");
    public readonly IntPrefData Progress = new("Trivia.Progress");
    public readonly IntPrefData RemainingPlayers = new("Trivia.RemainingPlayers", 1);

    /// <summary>The share of the pot, until it is claimed.</summary>
    public readonly ObjectPrefData<List<ItemData>> Rewards = new("Trivia.Rewards", []);

    public readonly ObjectPrefData<List<FakePlayerInfo>> FakePlayerInfos = new("Trivia.FakePlayerInfos", []);

    /// <summary>The round keeps its questions, also when newer ones come.</summary>
    public readonly ObjectPrefData<TriviaLevel?> CurrentRoundLevelData = new("Trivia.CurrentRoundLevelData", null);

    public readonly IntPrefData ReviveTimes = new("Trivia.ReviveTimes");
    public readonly IntPrefData InitialPlayerCount = new("Trivia.InitialPlayerCount");
    public readonly IntPrefData UseCoinReviveTimes = new("Trivia.UseCoinReviveTimes");

    public void ClearNotifications()
    {
        foreach (int id in Notifications.Value.Values)
            NotificationSystem.CancelNotification(id);
        Notifications.Value = [];
    }

    public void Reset()
    {
        ClearNotifications();
        HasShowGuide.Value = HasEverClaimFinalReward.Value = false;
        LastPopupTime.Value = CurrentIssueStartDate.Value = CurrentIssueEndDate.Value = CurrentRoundStartTime.Value = default;
        CurrentStatus.Value = Progress.Value = RemainingPlayers.Value = ReviveTimes.Value = InitialPlayerCount.Value = UseCoinReviveTimes.Value = 0;
        CompleteRounds.Value = [];
        Rewards.Value = [];
        FakePlayerInfos.Value = [];
        CurrentRoundLevelData.Value = null;
    }
}
