/*
 * Plays the trophy contests from the first win to the payment: the weekly list and its reward, the
 * lifetime list and the trophy box. A test gains trophies by a command or by solving a level, lets
 * frames run so that the server can answer, moves the clock past the end of the week and compares
 * the player's stored values with what the weekly system offers. Several functions passed to one
 * Play.Game are successive runs for the same player, and Keep and Kept carry expected numbers
 * between them. Where a test begins with HoldForAll, its numbers rest on the tiers and the best
 * score set there.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.Contests;

namespace Tovel.Tests;

public class CupTests
{
    /// <summary>
    /// Looked up anew at every use, so a later run does not work with the system of an earlier one.
    /// </summary>
    static CupWeeklyPlaySystem Weekly => AppEngine.GetSystem<CupWeeklyPlaySystem>();

    /// <summary>
    /// The score in the result of the ended week is the proof that the win was sent: it must equal
    /// the player's whole trophy count, though the level was solved straight from the welcome
    /// window.
    /// </summary>
    [Fact]
    public void The_trophies_of_a_new_players_first_level_reach_the_servers_list() => Play.Before(HoldForAll).Game(game =>
    {
        game.Wait("WelcomeGui");
        game.Solve();
        game.Wait("levelBtn", 20);
        Assert.True(Player.Cup.Value > 0);
        Assert.Equal(Player.Cup.Value, Player.cupMonScore.Value);

        game.StayAway(TimeSpan.FromDays(5));
        Assert.Equal(Player.Cup.Value, Weekly._CupWeeklyFindData!.my!.score);
    });

    /// <summary>
    /// The clock jumps without Pause and Resume, so the game gets no return from the background as
    /// a hint that the week and the season have changed.
    /// </summary>
    [Fact]
    public void A_week_and_a_season_that_end_during_play_lose_no_win_of_the_next() => Play.Before(HoldForAll).Game(game =>
    {
        Wire.Settled(game);
        HomeScreen.Arrive(game);
        game.Do("call give Cup 30");
        game.Do("call level 22");
        game.Run(3);
        Clock.Shift(TimeSpan.FromDays(30));
        game.Tap("Btn_Play");
        game.Run(4);
        game.Solve();
        game.Wait("levelBtn", 60);

        // Cup runs on across weeks, so it holds the 30 given earlier plus the win. The weekly
        // score and the battle pass must hold the win alone.
        int won = Player.Cup.Value - 30;
        Assert.True(won > 0);
        Assert.Equal((won, won, 202604), (Player.cupMonScore.Value, Player.BattlePass.Value, Player.BattlePassId.Value));
    });

    /// <summary>
    /// Both later gifts come after the week has ended but before a frame has run, so the game has
    /// had no time to ask about the new week. The 7 and the 4 must add up to 11 there, while the
    /// result of the old week stays at 30.
    /// </summary>
    [Fact]
    public void Trophies_won_while_the_week_turns_count_for_the_new_one() => Play.Before(HoldForAll).Game(game =>
    {
        Wire.Settled(game);
        game.Do("call give Cup 30");
        game.Run(1);
        int period = Player.cupMonID.Value;
        Clock.Shift(TimeSpan.FromDays(5));
        game.Do("call give Cup 7");
        game.Do("call give Cup 4");
        game.Run(1);
        Assert.Equal((period + 1, 11, 30), (Player.cupMonID.Value, Player.cupMonScore.Value, Weekly._CupWeeklyFindData?.my?.score));
    });

    [Fact]
    public void Another_account_gets_its_own_result_and_none_of_the_first_ones_stars() => Play.Before(HoldForAll).Game(game =>
    {
        Wire.Settled(game);
        HomeScreen.Arrive(game);
        game.Do("call give Cup 9000");
        game.Do("call race 40");
        game.Run(1);
        // The second account gets a result of its own for the period that is about to end, so this
        // must be written before the clock moves and cupMonID changes.
        var other = Wire.OtherAccount("""{"classicLevel":12}""", version: 50).LogIn();
        BackendFiles.Write($"weekly-{Player.cupMonID.Value}", other.passportId!, new { id = other.passportId, score = 8000 });
        game.StayAway(TimeSpan.FromDays(5));
        // Claims the first account's result, so a reward that is on offer after the change of
        // account can belong to the second one alone.
        Weekly.ClaimResult();
        game.Run(1);

        Wire.Login.UseAccount(other.passportId!, other.token);
        AppEngine.SyncManager.OnUserChanged();
        game.Run(5);
        Assert.Equal((true, 8000, 0), (Weekly.showRewardDialog, Weekly._CupWeeklyFindData?.my?.score, DataManager.FastRaceData.Score));
    });

    /// <summary>
    /// Three runs follow one reward: it is earned in the first, claimed without a connection in the
    /// second and settled with the server in the third.
    /// </summary>
    [Fact]
    public void Trophies_count_for_the_week_and_its_reward_comes_once() => Play.Before(HoldForAll).Game(
        game =>
        {
            var wire = Wire.Settled(game);
            HomeScreen.Arrive(game);
            string time = "";
            Weekly.TimeAction += text => time = text;
            game.Do("call give Cup 30");
            game.Run(2);
            // With 4 days and 13 hours left, a shift of five days ends this week but not the one
            // after it.
            Assert.Equal("04d:13h", time);
            int low = Ranks(game).myRank;

            game.Do("call give Cup 9000");
            game.Run(1);
            var list = Ranks(game);
            Assert.True(low > 10);
            // 30 + 9000 = 9030, which is above the best score of 4500 that HoldForAll sets, so the
            // player must lead.
            Assert.Equal((1, 9030, Wire.Login.LoginID.Value), (list.myRank, list.rankingList[0].score, list.rankingList[0].tovelId));
            Assert.Equal(Enumerable.Range(1, 100), list.rankingList.Select(row => row.rank));
            Assert.Equal(100, list.rankingList.DistinctBy(row => row.name).Count());
            // An unchanged score gets the list already held, the very same object. That is why
            // three calls of Ranks send two messages: one at 30 trophies and one at 9030.
            Assert.Same(list, Ranks(game));
            Assert.Equal(2, wire.Sent(ServerCode.CupMonlyRank).Count);
            // The rank of a tier is the last place it covers: places 2 and 3 share the tier of
            // rank 3, place 4 falls to that of rank 10, and 101 lies beyond the last tier and gets
            // null.
            Assert.Equal([1000, 500, 500, 250, 40, null], new[] { 1, 2, 3, 4, 100, 101 }.Select(place => Weekly.GetRewardInfo(place)?.rewardNum));
            game.Keep("period", Player.cupMonID.Value);
        },
        game =>
        {
            game.Run(2);
            Assert.Equal(9030, Player.cupMonScore.Value);
            Assert.False(Weekly.showRewardDialog);

            game.StayAway(TimeSpan.FromDays(5));
            Assert.Equal((game.Kept<int>("period") + 1, 0), (Player.cupMonID.Value, Player.cupMonScore.Value));
            Assert.True(Weekly.showRewardDialog);
            Assert.Equal((1, 9030), (Weekly._CupWeeklyFindData!.my!.rank, Weekly._CupWeeklyFindData.my.score));

            // The claim never reaches the server.
            Outside.Set("server", "offline");
            // First place pays 1000. The second claim in a row must add nothing, even though the
            // server has confirmed neither.
            game.Keep("coins", Player.Coin.Value + 1000);
            Weekly.ClaimResult();
            Weekly.ClaimResult();
            game.Run(1);
            Outside.Set("server", "normal");
            game.Kill();
        },
        game =>
        {
            game.Run(2);
            Assert.False(Weekly.showRewardDialog);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);

            // The claim was sent again, so now the server has nothing left to offer.
            Assert.NotEqual(Player.cupMonID.Value, Player.cupMonRewardIndex.Value);
            Weekly.LoadConfig();
            game.Run(1);
            Assert.Equal(Player.cupMonID.Value, Player.cupMonRewardIndex.Value);
        });

    /// <summary>
    /// The server must answer the question about the week and fail at the next one, about the
    /// result. A failure from the start would leave the old period in place and never reach that
    /// case.
    /// </summary>
    [Theory, InlineData("offline"), InlineData("refuse 500"), InlineData("portal")]
    public void A_result_outlasts_a_failed_question_for_it(string conduct) => Play.Before<string>(_ => HoldForAll()).Game(conduct, (game, conduct) =>
    {
        Wire.Settled(game);
        game.Do("call give Cup 500");
        game.Run(1);
        int period = Player.cupMonID.Value;

        Clock.Shift(TimeSpan.FromDays(5));
        Weekly.LoadConfig();
        // The change of cupMonID marks the moment between the two questions, so the fault is
        // switched on from inside its event.
        Player.cupMonID.DataChangeEvent += _ => Outside.Set("server", conduct);
        game.Run(2);
        Assert.Equal(period + 1, Player.cupMonID.Value);
        Assert.False(Weekly.showRewardDialog);

        Outside.Set("server", "normal");
        Weekly.LoadConfig();
        game.Run(2);
        Assert.True(Weekly.showRewardDialog);
    });

    /// <summary>
    /// HoldForAll is not used here, so the amount won is read from the result instead of being
    /// written down.
    /// </summary>
    [Fact]
    public void The_result_of_a_week_shows_itself_once_and_pays_once_in_spite_of_a_kill() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game, 50);
            game.Do("call give Cup 9000");
            game.Run(1);
            int coins = Player.Coin.Value;
            // Longer away than a week: the result waits.
            game.Pause();
            Clock.Shift(TimeSpan.FromDays(12));
            AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
            game.Resume();
            game.Wait("NewWeekendRankWinDialog");
            int won = Weekly._CupWeeklyFindData!.my!.rewardNum;
            Assert.True(won > 0);
            // The coins are there as soon as the window shows, before a button is tapped. The kill
            // below therefore finds the reward paid and must not lead to a second payment.
            Assert.Equal(coins + won, Player.Coin.Value);
            game.Keep("coins", coins + won);
            game.Kill();
        },
        game =>
        {
            HomeScreen.Arrive(game, 50);
            game.Run(2);
            Assert.False(game.Shows("NewWeekendRankWinDialog") || Weekly.showRewardDialog);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
        });

    /// <summary>
    /// The place in the data and the place on the label differ for a while: infoData has the new
    /// rank at once, and RankText counts towards it from the old one.
    /// </summary>
    [Fact]
    public void The_players_line_climbs_to_its_new_place_and_never_leaves_a_list_of_few_lines() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 50);
        game.Do("call give Cup 900");
        game.Run(1);
        game.Tap("Tab_Rank");
        // The same line object is used after the change of tabs, so the test relies on the board
        // keeping it.
        var own = game.Wait("Board/Own").Get<CupRankItem>()!;
        int before = own.infoData!.Rank;
        Assert.True(before > 20);

        game.Tap("Tab_Home");
        game.Do("call give Cup 2100");
        game.Run(1);
        game.Tap("Tab_Rank");
        game.Until(() => own.infoData.Rank < before);
        Assert.Equal($"{before}", own.RankText!.Text);
        HashSet<string> passed = [];
        game.Until(() =>
        {
            passed.Add(own.RankText.Text);
            return own.RankText.Text == $"{own.infoData.Rank}";
        });
        // More than ten different labels show that the number climbed through places between and
        // did not jump.
        Assert.True(passed.Count > 10);

        game.Run(1);
        // After a long drag the player's own line must still be there to tap. The count of line
        // objects below shows that a long list gets by with a few of them.
        game.Drag("0,-80", "by:0,3000");
        game.Run(3);
        game.Tap("Board/Own");
        game.Wait("UserInfoDialog");
        game.Key("Escape");
        Assert.InRange(Stage.FindAll<CupRankItem>().Count, 5, 20);
    });

    /// <summary>
    /// The retry is tapped while the lifetime list is chosen, so that list must be the one that
    /// comes.
    /// </summary>
    [Fact]
    public void Without_a_connection_the_lists_say_so_and_come_when_asked_again() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 50);
        game.Run(1);
        Outside.Set("server", "offline");
        game.Tap("Tab_Rank");
        game.Wait("noInternet");
        game.Tap("lifeToggle");
        game.Wait("noInternet");
        Outside.Set("server", "normal");
        game.Tap("Btn_Retry");
        game.Wait("Board/Own");
        game.Expect("All time");
    });

    [Fact]
    public void A_refusal_stops_the_weekly_score_and_the_lifetime_total_catches_up() => Play.Before(HoldForAll).Game(game =>
    {
        Wire.Settled(game);
        var life = AppEngine.GetSystem<CupLifePlaySystem>();
        Outside.Set("server", "refuse 503");
        Weekly.LoadConfig();
        game.Run(1);
        game.Do("call give Cup 400000");
        game.Run(1);
        // While the server refuses the question about the week, trophies do not count for it,
        // though Cup itself grows.
        Assert.Equal(0, Player.cupMonScore.Value);

        Outside.Set("server", "normal");
        game.Do("call give Cup 5");
        game.Run(1);
        life.GetRankList(null);
        game.Run(1);
        // 400000 + 5 = 400005: the next win after the refusals brings the whole total to the
        // lifetime list, not just its own 5.
        Assert.Equal((1, 400005), (life._lifeRanList!.data!.myRank, life._lifeRanList.data.rankList[0].score));

        Outside.Set("server", "refuse 503");
        life.GetRankList(null);
        game.Run(1);
        // A refused question leaves the last list in place instead of emptying it.
        Assert.Equal(1, life._lifeRanList.data.myRank);
    });

    [Fact]
    public void The_trophy_box_opens_a_window_that_tells_how_full_it_is() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        var milestones = AppEngine.GetSystem<CupSystem>();
        // A target is the first milestone above the count: 199 still aims at 200, 200 already at
        // 500, and past the last one the answer is 0.
        Assert.Equal([200, 200, 500, 0], new[] { 0, 199, 200, int.MaxValue }.Select(milestones.GetCurTarget));

        (Player.RewardCup.Value, Player.Cup.Value) = (200, 320);
        var window = Open();
        // The bar counts from the last rewarded milestone: 320 - 200 = 120 of 500 - 200 = 300,
        // which is 0.4.
        Assert.Equal(("120/300", 0.4f), (window.webText.Text, window.progressImage.Value));
        Assert.Contains("300 TROPHYS", window.desText.PlainText);
        game.Tap("CupRewardDialog/Btn_Ok");
        game.WaitGone("CupRewardDialog");
        // The home screen must have finished its own steps before the box is tapped a second time.
        game.Until(() => HomeScreen.Machine.IsIdle());

        Player.RewardCup.Value = Player.Cup.Value = 9_000_000;
        window = Open();
        Assert.Equal(("MAX", 1f, false), (window.webText.Text, window.progressImage.Value, window.desText.Node.Shown));

        // Waits until the window takes clicks, so that the caller can tap its button at once.
        CupRewardDialog Open()
        {
            game.Tap("TrophyBox");
            var opened = game.Wait("CupRewardDialog").Get<CupRewardDialog>()!;
            game.Until(() => opened.ResponseClick);
            return opened;
        }
    });

    [Fact]
    public void A_full_trophy_box_pays_once_even_if_the_game_is_killed() => Play.Before(HoldForAll).Game(
        game =>
        {
            HomeScreen.Arrive(game);
            game.Do("call give Cup 250");
            // The expected sum is noted before the tap, because the box may pay before its window
            // shows.
            game.Keep("coins", Player.Coin.Value + 30);
            game.Tap("TrophyBox");
            game.Wait("CommonRewardDialog");
            game.Kill();
        },
        game => Assert.Equal((200, game.Kept<int>("coins")), (Player.RewardCup.Value, Player.Coin.Value)));

    /// <summary>
    /// The player gains 120 trophies in each of eight rounds, from 120 up to 960, and must never
    /// lead nor fall behind place 145, which lies beyond the 100 lines of the weekly list.
    /// </summary>
    [Fact]
    public void Rivals_rise_level_by_level_and_never_stand_all_on_one_side_of_the_player() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 50);
        int[] before = [];
        foreach (int _ in Enumerable.Range(0, 8))
        {
            game.Do("call give Cup 120");
            game.Run(1);
            var list = Ranks(game);
            Assert.InRange(list.myRank, 2, 145);
            int[] now = [.. list.rankingList.Where(row => row.tovelId != Wire.Login.LoginID.Value).Select(row => row.score)];
            // In an hour some have won levels, and most have rested.
            if (before.Length > 0)
                Assert.InRange(now.Except(before).Count(), 1, 60);
            before = now;
            Clock.Shift(TimeSpan.FromHours(1));
        }
    });

    /// <summary>
    /// The answer comes through a callback, so frames run until it has arrived.
    /// </summary>
    static CupWeeklyRanListInfo Ranks(Driver game)
    {
        CupWeeklyRanListInfo? list = null;
        Weekly.GetRankList(answer => list = answer);
        game.Until(() => list != null);
        return list!;
    }
}
