/*
 * Checks how many letters fly onto a board, from the choice of a pool through the draw by weight
 * to the count in a played level. LevelOptConfig picks the pool from the board's progress and from
 * a tier, which it derives from stored time ratios. The steps of the first test build on each
 * other, because each recorded ratio stays in the Store.
 */
namespace Tovel.Tests;

public class LetterFlyTests
{
    [Fact]
    public void The_pools_follow_the_progress_of_the_board_and_the_pace_of_the_player() => Play.Game(game =>
    {
        // Each bound belongs to the upper step: 0.19 gives 7, 0.2 already gives 8, and 0.6 gives
        // 9.
        Assert.Equal([7, 8, 8, 9], new[] { 0.19f, 0.2f, 0.59f, 0.6f }.Select(LevelOptConfig.Evaluate));

        LocalRemoteConfig.Publish("LevelOptConfig", """{ "EnableDynamicFlyTier": true, "FlyIds": [3], "FlyIdsLow": null }""");
        game.Until(() => LevelOptConfig.Config.EnableDynamicFlyTier);
        // A stored history that can't be read counts as empty.
        Store.SetText("ClassicUpgradeLevelTimeRatios", "not a list");

        // NaN and 0 are not recorded, so four ratios remain: 1, 1, 1 and 0.5. The tier is still
        // Mid, and the fifth valid ratio below turns it Low.
        foreach (float ratio in new[] { 1, 1, 1, float.NaN, 0, 0.5f }) LevelOptConfig.RecordLevelTimeRatio(ratio);
        Assert.Equal((FlyTier.Mid, 5), (LevelOptConfig.GetStoredTier(), LevelOptConfig.Evaluate(0)));

        LevelOptConfig.RecordLevelTimeRatio(0.5f);
        Assert.Equal((FlyTier.Low, 3), (LevelOptConfig.GetStoredTier(), LevelOptConfig.Evaluate(0)));

        for (int i = 0; i < 6; i++) LevelOptConfig.RecordLevelTimeRatio(3);
        Assert.Equal((FlyTier.High, 8), (LevelOptConfig.GetStoredTier(), LevelOptConfig.Evaluate(1)));
        // Eleven valid ratios were recorded (three 1, two 0.5, six 3) and the latest ten are kept,
        // so the oldest 1 is gone.
        Assert.Equal([1, 1, 0.5f, 0.5f, 3, 3, 3, 3, 3, 3], Json.Read<float[]>(Store.GetText("ClassicUpgradeLevelTimeRatios"))!);
    });

    [Fact]
    public void Fewer_letters_fly_in_hard_levels_the_farther_the_player_has_come() => Play.Game(game =>
    {
        // Takes every third level, such as 600, 603 and on to 615, because those are the hard
        // ones. Sums over six levels even out the luck of single draws.
        int[] flown = [.. new[] { 600, 2400, 9000 }.Select(first => Enumerable.Range(0, 6).Sum(i => LettersFlown(game, first + 3 * i)))];
        Assert.True(flown[0] > flown[1] && flown[1] > flown[2] && flown[2] > 0, string.Join(", ", flown));
    });

    static int LettersFlown(Driver game, int level)
    {
        game.OpenLevel(level);
        int flown = 0;
        var typing = BoardCommands.StartSolving(1000);
        // The highest count seen is kept, because the board is read while it is being solved.
        // Before the manager has its fsmManager there is nothing to read.
        game.Until(() =>
        {
            if (Stage.Find<BaseGameManager>()?.fsmManager != null) flown = Math.Max(flown, Boards.Board.Words.Sum(word => word.HintCount));
            return !typing.Running;
        }, 120);
        return flown;
    }

    [Fact]
    public void A_pool_draws_by_its_weights() => Play.Game(_ =>
    {
        var pools = AppEngine.SSystemManager.GetSystem<ProbabilitySystem>();
        var pool = PreLoadManager.GetPreLoadConfig<ProbabilityPool>("ProbabilityPool_ProbabilityPool.asset")!.dataList[0];
        // With no weight at all the draw gives 0, as it does for an unknown pool.
        pool.P0 = pool.P1 = pool.P2 = pool.P3 = pool.P4 = pool.P5 = pool.P6 = pool.P7 = pool.P8 = 0;
        Assert.Equal((0, 0), (pools.GetProbability(pool.ID), pools.GetProbability("unknown")));

        (pool.P1, pool.P8) = (1, 3);
        // Weights 1 and 3 give P1 a quarter of 4000 draws, about 1000. The spread is about 27, so
        // a margin of 100 rarely fails by chance.
        var draws = Enumerable.Range(0, 4000).CountBy(_ => pools.GetProbability(pool.ID)).ToDictionary();
        Assert.Equal([1, 8], draws.Keys.Order());
        Assert.InRange(draws[1], 900, 1100);
    });
}
