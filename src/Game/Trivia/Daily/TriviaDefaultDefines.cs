/*
 * Holds the fallback rules as JSON texts, each shaped like one config class of the quiz, with
 * property names that match its fields. Several texts end a list or an object with a trailing
 * comma, which strict JSON forbids, so whatever reads them must allow that.
 */
namespace Trivia;

/// <summary>The rules that hold while nothing, or nothing readable, is published.</summary>
public static class TriviaDefaultDefines
{
    public const string TriviaConfigDefault = """
        {
          "IsOpen": false,
          "OpenLevel": 13,
          "AnswerTime": 30,
          "ReviveCoinCost": 200,
          "PopupCd": 180,
          "MaxReviveTimes": 2,
          "IsCostCoin": false,
        }
        """;

    /// <summary>
    /// The dates are written with slashes, not in the ISO form that System.Text.Json expects by
    /// default, so reading them takes a converter.
    /// </summary>
    public const string TriviaTimeControlConfigDefault = """
        [
          { "ID": 1, "OpenTime": "2024/06/01 00:00:00", "EndTime": "2024/06/30 01:00:00" },
          { "ID": 2, "OpenTime": "2024/07/01 00:00:00", "EndTime": "2024/07/31 01:00:00" },
        ]
        """;

    /// <summary>The fewest and most players at the start, after each of the seven questions, and at the end.</summary>
    public const string TriviaRemainingPlayerConfigDefault = """
        {
          "Intervals": [[850, 999], [701, 849], [501, 700], [381, 500], [281, 380], [181, 280], [61, 180], [15, 60],]
        }
        """;

    /// <summary>
    /// Steps 1 to 6 have an entry here; the seventh and last step has none, since reaching it earns
    /// a share of FinalRewardCoins.
    /// </summary>
    public const string TriviaRewardConfigDefault = """
        {
          "FinalRewardCoins": 10000,
          "StepRewards": [
            { "ID": 1, "Step": 1, "RewardID": 10, "RewardCount": 5 },
            { "ID": 2, "Step": 2, "RewardID": 22, "RewardCount": 1 },
            { "ID": 3, "Step": 3, "RewardID": 10, "RewardCount": 15 },
            { "ID": 4, "Step": 4, "RewardID": 22, "RewardCount": 1 },
            { "ID": 5, "Step": 5, "RewardID": 10, "RewardCount": 20 },
            { "ID": 6, "Step": 6, "RewardID": 22, "RewardCount": 1 }
          ]
        }
        """;

    public const string TriviaFinalPlayerWeightConfigDefault = """
        {
          "Weights": [0, 0, 0, 0, 0, 4, 4, 8, 8, 16, 16,]
        }
        """;
}
