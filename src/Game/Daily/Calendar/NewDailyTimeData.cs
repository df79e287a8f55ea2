namespace Tovel.Game;

/// <summary>A month of the daily crossword, with its reward stages.</summary>
public sealed record NewDailyTimeData(int id, int year, string month, List<NewDailyRewardData> list);

/// <summary>What a month pays when its stars reach <paramref name="star"/>.</summary>
public sealed record NewDailyRewardData(int phaseId, int star, int reward_type, int reward_subId, int reward_count);
