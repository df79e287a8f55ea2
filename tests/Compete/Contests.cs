using System.Text.Json.Nodes;

namespace Tovel.Tests;

/// <summary>What the tests of the contests and the daily puzzles share.</summary>
static class Contests
{
    /// <summary>The bodies of one message of the game server since the last asking.</summary>
    public static List<JsonNode> Sent(this Wire wire, ServerCode message) =>
        wire.Take("/api").FindAll(body => (int?)body["mId"] == (int)message);

    /// <summary>Holds the cup and the race for players of every level, with the rewards that the tests quote.</summary>
    public static void HoldForAll()
    {
        var rules = ContestRules.Current;
        rules.race.fromLevel = rules.weekly.fromLevel = 0;
        (rules.race.doubleStarSeconds, rules.race.doubleStarCDMins) = (180, 20);
        rules.race.rewards = Tiers((1, 500), (10, 60));
        (rules.weekly.bestScore, rules.weekly.rewards) = (4500, Tiers((1, 1000), (3, 500), (10, 250), (100, 40)));
        BackendFiles.Write("config", "Contests", rules);

        static List<CupWeeklyReward> Tiers(params (int, int)[] tiers) =>
            [.. tiers.Select(tier => new CupWeeklyReward { rank = tier.Item1, rewardId = 10, rewardNum = tier.Item2 })];
    }

    /// <summary>Lets that much time go by while the app is in the background.</summary>
    public static void StayAway(this Driver game, TimeSpan time)
    {
        game.Pause();
        Clock.Shift(time);
        game.Resume();
        game.Run(2);
    }
}
