/*
 * Plays whole games to check the rules of the battle pass: when trophies count, how one season
 * gives way to the next, where the milestones lie and which rewards are paid. Tests that need
 * known numbers call Season, which writes a config with its own steps to the backend, refreshes it
 * and waits until the player has been moved to that season. They then set trophies, season id or
 * purchases directly and call into Pass, whose results show in the same Player.BattlePassData that
 * Progress reads. Where a test passes two blocks to Play.Game, the second is a later run that
 * starts from what the first one stored.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class PassTests
{
    /// <summary>
    /// Has to lie above the season id that the player holds, a number like 202604, because a config
    /// with a lower id than the player's changes nothing and Season would then wait in vain.
    /// </summary>
    const int NextSeason = 300001;

    static BattlePassData Progress => Player.BattlePassData.Value;

    [Theory, InlineData(17, false), InlineData(22, true)]
    public void Trophies_won_count_once_the_pass_is_open(int level, bool counts) => Play.Game((level, counts), (game, round) =>
    {
        game.OpenLevel(round.level);
        game.Solve();
        game.Until(() => Player.Cup.Value > 0, 20);
        // At level 17 the cup rises and the pass must stay at 0, so the extra time gives a wrong
        // late count the chance to show.
        game.Run(10);
        Assert.Equal(round.counts ? Player.Cup.Value : 0, Player.BattlePass.Value);
    });

    [Fact]
    public void A_season_ends_with_its_month_and_the_next_begins_from_nothing() => Play.Game(
        game =>
        {
            Arrive(game, 19);
            game.Until(Pass.Bp_WhetherOpen);
            Assert.False(Progress.IsNewSeason);
            // With the second free step reached and the paid track owned, two steps are due on
            // each track, which the next run finds as four ids in rewardList.
            Player.BattlePass.Value = Pass.freeReward[1].trophy;
            Progress.IsPay = true;
            Outside.Set(Outside.Network, "offline");
        },
        game =>
        {
            Assert.True(Pass.Bp_WhetherOpen());
            Assert.Equal(["101", "102", "1", "2"], Progress.rewardList);
            // One second into April the season of March is over, and while the network is off no
            // new one can come, so the pass closes. With the network back, going home brings
            // season 202604, which starts with 0 trophies, no paid track and no rewards.
            game.Do("clock 2026-04-01T00:00:01");
            Assert.False(Pass.Bp_WhetherOpen());
            Outside.Set(Outside.Network, null);
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
            game.Until(Pass.Bp_WhetherOpen);
            Assert.Equal((202604, 0, false, true), (Player.BattlePassId.Value, Player.BattlePass.Value, Progress.IsPay, Progress.IsNewSeason));
            Assert.Empty(Progress.rewardList);
        });

    [Fact]
    public void Each_month_has_a_title_and_a_pet_and_pays_coins_for_a_pet_that_is_owned() => Play.Game(game =>
    {
        Wire.Settled(game);
        var march = Prizes();
        // The player gets the pet of March here, after its prize was read. April's prize is still
        // a pet, but the one of July, read further down, comes as 300 coins.
        Player.Pets.Value.AddPet(march[1].Split(',')[1]);
        Wire.Settled(game);
        game.Do("clock 2026-04-02");
        var april = Prizes();
        Assert.All(march.Concat(april), prize => Assert.Matches("^(23,1[2-5][0-9]|21,10000(06|07|08|10)),1$", prize));
        // Two prizes from each month make four different ones, so April repeats neither the title
        // nor the pet of March.
        Assert.Equal(4, march.Union(april).Count());
        game.Do("clock 2026-07-02");
        Assert.Equal("10,-1,300", Prizes()[1]);

        // Waits for the callback before it reads, since the config arrives later than the call and
        // the prizes of the month before could be read otherwise. The pet stands second.
        string[] Prizes()
        {
            bool answered = false;
            WebConfigMgr.Refresh<BattlePassConfig>((_, _) => answered = true);
            game.Until(() => answered);
            return [Pass.GetBpData("10")!.rewardId, Pass.GetBpData("120")!.rewardId];
        }
    });

    [Fact]
    public void A_device_that_is_behind_wipes_nothing_and_a_bought_track_outlives_a_season_cut_short() => Play.Game(game =>
    {
        Arrive(game, 19);
        Season(game, (0, 10, "10,-1,5"), (1, 10, "10,-1,50"));
        (Player.BattlePassId.Value, Player.BattlePass.Value, Progress.IsPay) = (NextSeason + 1, 12, true);
        // The config holds season 300001 and the player is already at 300002, so loading it must
        // leave everything alone. With 12 trophies both steps at 10 are due, and the paid one, id
        // 1, is listed before the free one.
        Pass.OnConfigLoaded();
        Assert.Equal((NextSeason + 1, 12, true), (Player.BattlePassId.Value, Player.BattlePass.Value, Progress.IsPay));
        Assert.Equal(["1", "0"], Progress.rewardList);

        Player.BattlePassId.Value = NextSeason - 1;
        // The old season still had 60 seconds to run, so the bought track carries over although
        // the trophies fall to 0. With an end 60 seconds in the past, as further down, it is lost.
        Progress.SeasonEnd = (int)AppEngine.STimeHeart.CurTimeStamp + 60;
        Pass.OnConfigLoaded();
        Assert.Equal((NextSeason, 0, true), (Player.BattlePassId.Value, Player.BattlePass.Value, Progress.IsPay));

        Player.BattlePassId.Value = NextSeason - 1;
        Progress.SeasonEnd = (int)AppEngine.STimeHeart.CurTimeStamp - 60;
        Pass.OnConfigLoaded();
        Assert.False(Progress.IsPay);
    });

    [Fact]
    public void Milestones_tell_reaching_a_step_from_passing_it() => Play.Game(game =>
    {
        // The step of kind 2 becomes the infinite box and is no milestone, so the highest target
        // is 500.
        Season(game, (0, 100, ""), (0, 250, ""), (0, 500, ""), (2, 80, ""));
        (int Cup, int Next, int Last, int Region, int Stage)[] table =
        [
            (0, 100, 0, 100, 1), (100, 250, 100, 100, 1), (101, 250, 100, 150, 2),
            (499, 500, 250, 250, 3), (500, 0, -1, 250, 3), (501, 0, -1, 0, 3),
        ];
        // Next and last target change when a step is reached, the region when it is passed. At 100
        // trophies the next target is already 250 while the region is still 100; at 101 the region
        // is 250 - 100 = 150.
        Assert.Equal(table, table.Select(row => row.Cup).Select(cup =>
            (cup, Pass.GetCurTarget(cup), Pass.GetLastTarget(cup), Pass.GetCurrentTargetRegion(cup), Pass.GetCurrentStage(cup))));
        Assert.Equal((500, 80, $"BP_{NextSeason}_1"), (Pass.GetMaxTarget(), Pass.infiniteBox!.trophy, Pass.GetCurrentStageInBQ()));

        Player.BattlePass.Value = 500;
        Progress.AddRewardID("of another season");
        // InitData drops the id that this season does not have and collects the three steps that
        // 500 trophies reach, but not the box, whose id is 3.
        Pass.InitData();
        Assert.Equal(["0", "1", "2"], Progress.rewardList);
        Assert.Equal($"BP_{NextSeason}_loop_0", Pass.GetCurrentStageInBQ());
        // Two of the six entries survive. The empty one, the one with two fields, the one whose
        // type is no number and the one of type 5 are dropped without an exception.
        Assert.Equal([(InventoryType.Coin, "0", 100), (InventoryType.HeadFrame, "4", 1)],
            BattlePassSystem.GetRewards("10,0,100;;5,1,1;21,3;x,1,1;26,4,1").Select(item => (item.type, item.subId!, item.count)));
    });

    [Fact]
    public void The_paid_track_opens_with_the_stores_success_and_pays_each_step_once() => Play.Game(game =>
    {
        Arrive(game, 19);
        Season(game, (0, 10, "10,-1,5"), (1, 10, "25,2,1;26,6,1"), (1, 99, "10,-1,1000"));
        Player.BattlePass.Value = 10;
        int coins = Player.Coin.Value;
        // The event is raised for other products too, so the track may open only for its own
        // ProductID.
        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, new IapProductConfig_Data { ProductID = "tovel.goldenwheel" });
        Pass.ShowGetPayRewardDialog();
        Assert.Equal((false, coins), (Progress.IsPay, Player.Coin.Value));

        EventDispatcher.TriggerEvent(GlobalEvents.PurchaseSuccessful, new IapProductConfig_Data { ProductID = "tovel.battlepass" });
        Assert.Equal(["0", "1"], Progress.rewardList);
        Pass.ShowGetPayRewardDialog();
        // The second call must find nothing left to pay. The step at 99 is not reached, and its
        // 1000 coins would show in the sum if it were paid.
        Pass.ShowGetPayRewardDialog();
        game.Wait("CommonRewardDialog");

        // Everybody owns avatar 2, so 500 coins take its place.
        Assert.Equal(coins + 505, Player.Coin.Value);
        Assert.True(AppEngine.GetSystem<HeadSystem>().IsHeadFrameOwned("6"));
    });

    [Fact]
    public void The_shipped_season_rises_and_gives_only_what_exists() => Play.Game(game =>
    {
        game.Until(() => Pass.isInit);
        // The expected side is sorted and without doubles, so the paid steps must rise strictly in
        // the order they are listed, at the same trophy counts as the free ones, several of which
        // may share a count.
        Assert.Equal(Pass.freeReward.Select(step => step.trophy).Distinct().Order(), Pass.payReward.Select(step => step.trophy));
        Assert.Distinct(Pass.data!.list.Select(step => step.id));
        foreach (var step in Pass.data.list)
        {
            var items = BattlePassSystem.GetRewards(step.rewardId);
            // GetRewards leaves out what it cannot read, so a malformed entry shows up as a count
            // below the number of parts.
            Assert.Equal(step.rewardId.Split(';').Length, items.Count);
            Assert.All(items, item => Assert.True(item.type switch
            {
                InventoryType.Title => TitleData.GetReceiveData(item.IntSubID) != null,
                InventoryType.Pet => PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")!.dataList.Exists(pet => pet.ID == item.subId),
                _ => InventoryData.GetInventoryIconSync(item.type, item.subId) != null,
            }, step.rewardId));
        }
    });

    /// <summary>Has the server start a season after all others with these steps, whose ids are their places. It needs no greeting.</summary>
    internal static void Season(Driver game, params (int Paid, int Trophy, string Reward)[] steps)
    {
        game.Until(() => Pass.isInit);
        // In Paid, 0 is a free step, 1 a step of the paid track and 2 the infinite box.
        var list = steps.Select((step, place) => new BPConfigData
        {
            id = $"{place}", paid = step.Paid, trophy = step.Trophy, rewardId = step.Reward, rewardLevel = 1,
        });
        var data = new BattlePassInitData
        {
            init = new() { id = NextSeason, type = 1, showTime = int.MaxValue },
            layerData = [new() { layerID = "99999999999999", shopId = 301, list = [.. list] }],
        };
        BackendFiles.Write("config", "BattlePass", new { version = NextSeason, group = "A", data });
        WebConfigMgr.Refresh<BattlePassConfig>();
        // The new config takes effect some time after the refresh, and callers set trophies right
        // after this method, which a later change of season would wipe.
        game.Until(() => Player.BattlePassId.Value == NextSeason);
        Progress.IsNewSeason = false;
    }
}
