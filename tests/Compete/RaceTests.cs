/*
 * Plays the weekend race from joining a room to the reward, with its countdown, its double stars
 * and its windows. OnRaceDay prepares the clock, the server and the rules before the game starts,
 * and Join then brings the player to the level at which a race takes him in. The tests add stars
 * directly or by solving levels, and read the outcome from Data, which keeps the state of the race
 * between runs, and from Race, which talks to the server.
 */
using static Tovel.Tests.Contests;

namespace Tovel.Tests;

public class RaceTests
{
    static FastRacePlaySystem Race => AppEngine.GetSystem<FastRacePlaySystem>();

    static FastRaceData Data => DataManager.FastRaceData;

    /// <summary>
    /// The limit of level 30 belongs to the game itself, as HoldForAll has lowered that of the
    /// server to 0. At level 29 there is no room and no extra trophies; one star later, at level
    /// 30, there are both.
    /// </summary>
    [Fact]
    public void A_race_runs_from_room_to_reward_and_a_lost_claim_pays_nothing_twice() => Play.Before(OnRaceDay).Game(
        game =>
        {
            var wire = Wire.Settled(game);
            HomeScreen.Arrive(game, 29);
            Race.AddScore(4);
            game.Run(1);
            Assert.Equal((0, false, 0), (Data.RoomId, Race.GameActivityIng(), Race.ExtraTrophies));

            Player.ClassicLevel.Value = 30;
            // A head that is not a number must not stop the upload, which sends 0 in its place.
            Player.CurHeadID.Value = "no number";
            Race.AddScore(1);
            game.Run(1);
            Assert.Equal((1, true, 6), (Data.RoomId, Race.activityEnable, Race.ExtraTrophies));
            Assert.Empty(wire.Take("/tovelAcUp"));

            Race.AddScore(995);
            game.Run(1);
            var upload = Assert.Single(wire.Take("/tovelAcUp"));
            // 4 + 1 + 995 = 1000, so the stars won before the player had a room count as well.
            Assert.Equal((1000, 0), ((int)upload["score"]!, (int)upload["curHeadId"]!));
            RanListInfo? room = null;
            Race.GetRankList(list => room = list);
            Race.GetPlayerRankIndex(null, null);
            game.Run(1);
            Assert.Equal(Enumerable.Range(1, 30), room!.rankingList.Select(row => row.rank));
            // First place gives no claim yet: CanGetReward stays false as long as the race runs.
            Assert.Equal((1, false), (Race.playerRank, Data.CanGetReward));

            // Two days lead from Saturday to Monday, when the race is over and a further star must
            // not open it again.
            Clock.Shift(TimeSpan.FromDays(2));
            AppEngine.GetSystem<PlayerSignSystem>().CompleteSign();
            Race.AddScore(1);
            game.Run(1);
            Assert.False(Race.GameActivityIng() || Race.activityEnable);

            // The result arrives, and then the network goes before the claim is sent.
            Race.GetPlayerRankIndex(null, _ => Outside.Set("server", "offline"));
            game.Until(() => Data.CanGetReward);
            // First place pays 500 by the tiers of HoldForAll. The coins must come without the
            // server, and the next run must not add them again.
            game.Keep("coins", Player.Coin.Value + 500);
            Player.ClassicLevel.Value = 14;
            Player.ClassicLevel.ResetLastValue();
            HomeRootFsmManager.CheckRefresh();
            game.Until(() => !Data.CanGetReward);
            game.Run(1);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);
            Outside.Set("server", "normal");
            game.Kill();
        },
        game =>
        {
            int ended = Data.ActivityID;
            game.Run(3);
            Assert.False(Data.CanGetReward);
            Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);

            // The claim was sent again, so the server turns to the next race, which is not under way yet.
            Player.ClassicLevel.Value = 30;
            Race.LoadConfig();
            game.Run(1);
            Race.OnEnterUI(GameUI.Game);
            // The change to the next race clears the room and the score, so old stars do not count
            // in it.
            Assert.Equal((ended + 1, 0, 0), (Data.ActivityID, Data.RoomId, Data.Score));
            Assert.False(Race.ActivityImg() || Race.activityEnable);
        });

    /// <summary>
    /// No frame runs after the clock has moved, so the first run cannot notice the end and the
    /// second must find it at its start.
    /// </summary>
    [Fact]
    public void The_reward_of_a_race_that_ended_meanwhile_waits_at_the_next_start() => Play.Before(OnRaceDay).Game(
        game =>
        {
            Join(game);
            Race.AddScore(1000);
            game.Run(1);
            Player.ClassicLevel.Value = 14;
            game.Keep("coins", Player.Coin.Value + 500);
            Clock.Shift(TimeSpan.FromDays(2));
        },
        game => game.Until(() => Data.Rewarded && Player.Coin.Value >= game.Kept<int>("coins")));

    [Fact]
    public void A_level_won_during_a_race_brings_a_star_a_word_and_extra_trophies() => Play.Before(OnRaceDay).Game(game =>
    {
        Join(game);
        // Ends the double star of the day, so that three words give three stars and not six.
        Data.TodayDoubleStarEnd();
        game.OpenMadeUp(UpgradeLevelMode.classical, 31, "CAT", "DOG", "OWL");
        game.Solve();
        game.Wait("levelBtn", 20);
        // The level brings 9 trophies and the race adds its 6. The extra ones count for the weekly
        // score too.
        Assert.Equal((3, 9 + 6, 9 + 6), (Data.Score, Player.Cup.Value, Player.cupMonScore.Value));
    });

    /// <summary>
    /// In the bomb level a single word is typed before the kill, and the three stars of the level
    /// are expected all the same.
    /// </summary>
    [Theory, InlineData(UpgradeLevelMode.classical, "CAT DOG OWL"), InlineData(UpgradeLevelMode.bomb, "CAT")]
    public void A_kill_right_after_the_winning_letter_loses_no_star(UpgradeLevelMode mode, string typed) => Play.Before(OnRaceDay).Game((mode, typed),
        (game, level) =>
        {
            Join(game);
            Data.TodayDoubleStarEnd();
            Ways.SkipGuides();
            game.OpenMadeUp(level.mode, 31, "CAT", "DOG", "OWL");
            foreach (string word in level.typed.Split(' '))
            {
                // Typing waits for the right word and for the playing state. After the last word
                // nothing waits, so the kill comes before the win has been shown.
                game.Until(() => Boards.Board.CurWord?.Answer == word && Boards.Manager.StateMachine.IsInPlayingState);
                game.Type(word);
            }
            game.Kill();
        },
        (game, _) => Assert.Equal(3, Data.Score));

    [Fact]
    public void The_countdown_and_the_double_star_follow_the_clock() => Play.Before(OnRaceDay).Game(game =>
    {
        Join(game);
        var config = Data.RepFastRaceConfigPacketData!;
        config.showPanel = 1;
        // The panel of one configuration may be shown once: the first question uses it up.
        Assert.Equal([true, false], new[] { Race.ShowFRWelcomePanel(), Race.ShowFRWelcomePanel() });
        (int, string)[] texts = [(90000, "25h:00m 01 00 00"), (3600, "01h:00m 01 00 00"), (3599, "59m:59s 00 59 59"), (0, "Finished 00 00 00")];
        foreach (var (seconds, expected) in texts)
        {
            string? heard = null;
            config.countdown = seconds;
            Race.TimeAction = (time, hours, minutes, rest) => heard = $"{time} {hours} {minutes} {rest}";
            game.Until(() => heard != null);
            Assert.Equal(expected, heard);
        }

        // The boost normally lasts the 180 seconds of HoldForAll. With 240 or fewer left it takes
        // all the remaining time, so 240 gives 240 and 241 gives 180.
        foreach (var (left, boost) in new[] { (200, 200), (240, 240), (241, 180) })
        {
            config.countdown = left;
            Assert.Equal(boost, Data.GetMaxTime());
        }
        Assert.Equal(FRDStarData.OnOffer, Data.doubleStatData.todayState);
        Data.StartTodayDoubleStar();
        // The times add up: 178 seconds after the start the boost runs, 1.5 seconds later it is
        // over, and 65 minutes more are past the pause of 20 minutes.
        foreach (var (passed, state) in new[] { (178, FRDStarData.Running), (1.5, FRDStarData.Over), (65 * 60, FRDStarData.OnOffer) })
        {
            Clock.Shift(TimeSpan.FromSeconds(passed));
            Data.RefreshFRStar();
            // A new FastRaceData is asked, so the state has to come from what was stored and not
            // from the object in memory.
            Assert.Equal(state, new FastRaceData().doubleStatData.todayState);
        }
    });

    [Fact]
    public void The_invitation_leads_to_a_board_whose_stars_lift_the_player_in_the_list() => Play.Before(OnRaceDay).Game(game =>
    {
        Wire.Settled(game);
        HomeScreen.Arrive(game, 60);
        Ways.SkipGuides();
        game.Run(1);
        game.Tap("Left/Race");
        game.Wait("WeekendPropagandaDialog");
        game.Tap("WeekendPropagandaDialog/Btn_Play");
        game.Wait("DoubleStarBeginDialog");
        game.Tap("Btn_Ok");
        game.Wait("StarBar");
        game.Solve(1);
        // One solved word shows two stars, because the double star was accepted just before.
        game.Until(() => game.Find("StarBar").Get<TournamentBar>()!.starText.Text == "2");
        game.Until(() => Input.CanReach(game.Find("StarBar")));

        game.Tap("StarBar");
        var place = game.Wait("WeekRankListDialog/Own").Get<CupRankItem>()!;
        // The place is copied as a number now, since the line it comes from is gone when the list
        // opens again.
        int low = place.infoData!.Rank;
        game.Run(1);
        game.Tap("WeekRankListDialog/Btn_Close");
        game.WaitGone("WeekRankListDialog");
        Race.AddScore(60);
        game.Run(1);
        game.Tap("StarBar");
        game.Wait("WeekRankListDialog/Board");
        game.Until(() => place.Gone);
        game.Run(4);
        Assert.InRange(Race.playerRank, 1, low - 5);
    });

    [Fact]
    public void No_race_is_held_unless_the_server_opens_it() => Play.Before(() => Clock.SetDate(Saturday)).Game(game =>
    {
        Join(game);
        // The configuration has arrived, so the refusals below are the server's answer and not the
        // lack of one.
        Assert.True(Data.ConfigInit);
        Assert.False(Race.ActivityImg() || Race.activityEnable || Race.ShowFRWelcomePanel() || Data.RoomId != 0);
    });

    /// <summary>
    /// The server's own rules hold here, as HoldForAll is not called: level 54 gets an ended race
    /// and 55 a running one.
    /// </summary>
    [Fact]
    public void A_race_is_for_players_from_its_level_on_and_welcomes_them_on_its_first_day() => Play.Before(() => Clock.SetDate(Saturday)).Game(game =>
    {
        Assert.Equal(RaceStatus.Ended, Ask(54).status);
        Assert.Equal((RaceStatus.Running, 0, 300, 240), Ask(55) is var state
            ? (state.status, state.showPanel, state.doubleStarSeconds, state.doubleStarCDMins)
            : default);
        // Six days lead from Saturday to Friday of the next race, and there the answer asks for
        // the welcome panel.
        Clock.Shift(TimeSpan.FromDays(6));
        Assert.Equal(1, Ask(55).showPanel);

        RepFastRaceConfigPacketData Ask(int level)
        {
            // The level is set before the question, so the answer is the one for that level.
            Player.ClassicLevel.Value = level;
            Wire.Settled(game);
            Race.LoadConfig();
            game.Run(1);
            return Data.RepFastRaceConfigPacketData!;
        }
    });

    static DateTime Saturday => new(2026, 3, 14, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Runs before the game starts, so that its first question already meets the race day and the
    /// open race.
    /// </summary>
    static void OnRaceDay()
    {
        Clock.SetDate(Saturday);
        Outside.Set("race", "open");
        HoldForAll();
    }

    /// <summary>
    /// The level is raised after the arrival, so the configuration is loaded once more for a player
    /// at level 30.
    /// </summary>
    static void Join(Driver game)
    {
        Wire.Settled(game);
        HomeScreen.Arrive(game);
        game.Run(1);
        Player.ClassicLevel.Value = 30;
        Race.LoadConfig();
        game.Run(1);
    }
}
