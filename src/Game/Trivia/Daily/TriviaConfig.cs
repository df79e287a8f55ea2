using Framework;

namespace Trivia;

/// <summary>The published rules of the daily quiz. What the text leaves out is 0.</summary>
public sealed class TriviaConfig
{
    public bool IsOpen;
    public int OpenLevel;

    /// <summary>Seconds for each question.</summary>
    public int AnswerTime;

    /// <summary>Published, but the price rises with each revival: see <see cref="TriviaSystem.ReviveCoinCost"/>.</summary>
    public int ReviveCoinCost;

    /// <summary>Minutes between two invitations.</summary>
    public int PopupCd;

    /// <summary>In a round, by video and by coins together.</summary>
    public int MaxReviveTimes;

    /// <summary>Only coins revive, never a video.</summary>
    public bool IsCostCoin;
}

/// <summary>A show: its first and its last day, by the player's own clock. The times of day don't count.</summary>
public sealed class TriviaTimeControlConfig
{
    public int ID;
    public DateTime OpenTime;
    public DateTime EndTime;
}

/// <summary>How many players are left after each step.</summary>
public sealed class TriviaRemainingPlayerConfig
{
    public List<int[]> Intervals = [];
}

/// <summary>What a round brings.</summary>
public sealed class TriviaRewardConfig
{
    /// <summary>Shared by all who answer the last question.</summary>
    public int FinalRewardCoins;

    public List<TriviaStepReward> StepRewards = [];
}

/// <summary>The reward for reaching a step.</summary>
public sealed class TriviaStepReward
{
    public int ID;
    public int Step;
    public InventoryType RewardID;
    public int RewardCount;

    public ItemData ToItemData() => new(RewardID, RewardCount);
}

/// <summary>Weights for the number of winners, which no rule uses yet.</summary>
public sealed class TriviaFinalPlayerWeightConfig
{
    public List<int> Weights = [];
}
