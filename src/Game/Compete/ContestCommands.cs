namespace Tovel.Game;

/// <summary>The developer's view of the contests.</summary>
public static class ContestCommands
{
    /// <summary>The state of the weekly cup; "claim" first takes the reward of a result that waits.</summary>
    [DevCommand("cup")]
    public static object Cup(string action = "")
    {
        var cup = AppEngine.GetSystem<CupWeeklyPlaySystem>();
        if (action == "claim")
            cup.ClaimResult();
        var player = Player;
        var result = cup.showRewardDialog ? cup._CupWeeklyFindData?.my : null;
        return new { period = player.cupMonID.Value, score = player.cupMonScore.Value, result };
    }

    /// <summary>The state of the race, after winning that many stars in it.</summary>
    [DevCommand("race")]
    public static object Race(int stars = 0)
    {
        var system = AppEngine.GetSystem<FastRacePlaySystem>();
        if (stars > 0)
            system.AddScore(stars);
        var race = DataManager.FastRaceData;
        return new { running = system.GameActivityIng(), race = race.ActivityID, room = race.RoomId, stars = race.Score };
    }
}
