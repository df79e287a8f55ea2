/*
 * Plays the game through a test driver and checks what it reports to the warehouse, analytics,
 * social and attribution services. A test sets up the player, the remote values or the services'
 * conduct, causes a report by play or by a direct call, and reads back what was sent. Rows are
 * compared as text: Shape gives the columns in order with a mark for the kind of value, and Pick
 * gives the values of named columns. Where a test passes several steps to Game, they are
 * successive runs of one player, and what one run leaves behind matters to the next. Most set-up
 * ends with Quiet, before the calls whose rows are counted.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class WarehouseTests
{
    /// <summary>
    /// Column groups that many tables share. A change here alters the expected shape of each table
    /// that takes them in, so a column that one table alone gains belongs in that table's own list.
    /// </summary>
    const string Handset = "device_type device_mode os_version", Ids = "login_id simulate_device_id app_set_id";

    /// <summary>
    /// Column order counts, as the whole string is compared. The mark after a name is the kind of
    /// value: # a whole number, ~ a fraction, ? a yes or no, ! null, and no mark for text. So
    /// left_coin is sent as text although it holds a number, while time_cost# is sent as a number.
    /// </summary>
    const string LevelPass = "classiclevel_position# user_id time_cost# left_coin left_hint1 left_hint2 left_hint3 left_hint4 left_hint5 "
        + $"level_status# level_type newdaily_date daily_theme is_tournament used_bee# is_test app_version {Handset} package_id "
        + $"classictest_ab classictest_version bp_step get_wisdom# fb_id {Ids} experiment_name# level_id! level_version# table";

    // Of an install that no campaign brought.
    const string UserPool = "user_id channel_id campaign_id! campaign_name! ad_id! adset_id! adgroup_id! site_id! install_time country_id "
        + $"app_version {Handset} package_id is_test is_new# {Ids} platform_ad_id af_id report_time# scene_name resolution_w# "
        + "resolution_h# adid! network adgroup! campaign! creative! clickLabel! trackerName trackerToken! costType! costAmount! "
        + "costCurrency! fbInstallReferrer! adgroup_name! ad_name! gamer_id! table";

    /// <summary>
    /// Everything but the price is fixed, so tests that add up prices need to vary one number.
    /// </summary>
    static AdData Impression(float ecpm) => new() { Platform = "net", PlacementId = "unit", VideoId = "film", Ecpm = ecpm };

    [Fact]
    public void The_first_level_leaves_its_rows_in_order_and_each_event_once() => Play.Game(game =>
    {
        WinTheOpenLevel(game);
        game.Wait("levelBtn");
        game.Tap("levelBtn");
        game.Run(5);
        // The reports are fetched once and each check below reads this same list, so the counts
        // all describe one moment.
        var all = game.Reports();

        var rows = all.FindAll(report => report.Name == "levelPass").ConvertAll(Reported.Values);
        // Each pair is status, then level. Level 1 goes through 3, 2 and 1, and the tap on
        // levelBtn then brings 3 and 2 for level 2. The row with status 1 still names level 1,
        // although the player stands at level 2 by then. It is rows[2], which the checks below
        // rely on.
        Assert.Equal(["3 1", "2 1", "1 1", "3 2", "2 2"], rows.Select(row => row.Pick("level_status classiclevel_position")));
        Assert.All(rows, row => Assert.Equal(LevelPass, row.Shape()));
        // Pick puts text in quotes and leaves numbers bare, so this also holds the coins and the
        // test flag to being text.
        Assert.Equal($"\"Classic\" \"200\" \"0\" \"{Login.LoginID.Value}\"", rows[2].Pick("level_type left_coin is_test login_id"));
        Assert.All(rows, row => Assert.Equal(Login.SimID.Value, (string?)row["simulate_device_id"]));
        Assert.Equal(UserPool, all.Find(report => report.Name == "UserPool")!.Values().Shape());
        Assert.True((int)rows[2]["get_wisdom"]! > 0);
        // Single fails on a missing event as well as on a repeated one.
        Assert.All(["UserActive", "UserPool", "ActivatedApp", "UA_UserProperties_Uploaded", "passlevel2"],
            name => Assert.Single(all, report => report.Name == name));
        Assert.Single(all, report => report.Parameters == """{"max_level_reached":"1"}""");
        // The local log must agree with what was sent: one line for each of the five rows above.
        Assert.Equal(5, File.ReadLines(ReportLog.FilePath).Count(line => line.Contains(" warehouse levelPass {")));
    });

    /// <summary>
    /// The conduct is set on all four services before the game starts, so the start itself already
    /// meets the failure. It travels as an argument of Game, and the lambdas capture nothing from
    /// the test method.
    /// </summary>
    [Theory, InlineData("refuse 500"), InlineData("never"), InlineData("slow 20"), InlineData("offline"), InlineData("twice")]
    public void A_level_is_won_and_rewards_are_paid_whatever_the_reporting_services_do(string conduct) => Play
        .Before<string>(conduct => Array.ForEach(["warehouse", "analytics", "social", "attribution"], name => Outside.Set(name, conduct)))
        .Game(conduct, (game, _) =>
        {
            WinTheOpenLevel(game);
            // The balance is taken after the win, which may pay coins of its own, so that just the
            // two grants below count.
            var coins = Player.Coin.Value;
            game.Do("call give Coin 500");
            game.Do("call give Coin -200");
            OperationPoint.WatchReward();
            AOEReport.ADFunnel("Shop_getreward");
            AOEReport.AdImpression("mediation", Impression(900));
            AOEReport.AD_INCOME(900);
            AOEReport.PlayerBuy(199, "1.99", "USD", "coins", "coins");
            // Leaves time for slow answers and failures to come back before the balance is read.
            // The sum is 500 - 200 = 300, so a reward that is lost or paid twice because of a
            // service changes it.
            game.Run(40);
            Assert.Equal(coins + 300, Player.Coin.Value);
        });

    /// <summary>
    /// The hint costs 120, so 500 coins become 380. That one purchase is the first hint of its kind
    /// and takes the coins spent past 100, which is why two analytics milestones come with it.
    /// </summary>
    [Fact]
    public void A_bought_hint_leaves_one_row_and_its_milestones() => Play.Game(game =>
    {
        Player.Coin.Value = 500;
        game.OpenBoard("SWAN CUCKOO PICNICS");
        game.Do("service network normal");
        game.Quiet();
        game.Tap("Hint3");
        game.Turn();
        game.Run(1);

        var sent = game.Reports();
        var row = Assert.Single(sent, report => report.Name == "itemConsume").Values();
        Assert.Equal("120 500 380 \"hint3\"", row.Pick("consume_coin consume_before_coin consume_after_coin item_type"));
        Assert.Equal("F_72h_hint3count1 F_72h_coinconsume100", sent.Names("analytics", "F_"));
        Assert.Equal("EarlyStageItemConsume24h EarlyStagePassItem24h", sent.Names("attribution"));
    });

    /// <summary>
    /// The null makes building the row throw. The exception has to end up in the error log and not
    /// in the caller: if it came through, the test would stop at the call, before its checks.
    /// </summary>
    [Fact]
    public void A_row_that_cannot_be_built_is_logged_and_spares_its_caller() => Play.Game(game =>
    {
        game.Quiet();
        BQReport.PostVoiceInput(null!);
        Assert.Contains("NullReferenceException", Assert.Single(game.Errors()));
        Assert.Empty(game.Rows("VoiceInput"));
    });

    [Fact]
    public void Each_table_has_its_own_columns_order_and_kinds() => Play.Game(game =>
    {
        // Runs of columns that recur in this test in the same order; Season, further down, builds
        // on the first.
        const string Shown = $"event_time app_version {Handset} classiclevel_position#";
        const string Quiz = "login_id user_id app_version device_type device_mode is_test? classiclevel_maxposition# classiclevel_recentposition#";
        game.Quiet();
        // Runs one report and demands exactly one row in its table, so each table can be tried
        // once in this test. The column named table ends each shape and is added here, not in the
        // lists. Shapes hold kinds and no values, so the arguments below are mostly fillers.
        void Expect(string table, Action report, string shape)
        {
            report();
            Assert.Equal(shape + " table", Assert.Single(game.Rows(table)).Shape());
        }

        Expect("RewardAD", () => BQReport.RewardAD(Impression(12), "Shop"),
            $"user_id ingame_position ad_platform placement_id video_id ecpm~ {Shown} is_test fb_id {Ids} Waterfall_id wftest_ab level_type "
            + "tilelevel_id# level_id! ad_type");
        // Goes in through ADAnalyze, one step before the row is built. No ad is at hand when a
        // button is shown, so platform, placement and video are null, while the price remains a
        // fraction.
        Expect("RewardADFunnel", () => ADAnalyze.ADBtnShow("Shop", "click"),
            $"user_id ingame_position ad_platform! placement_id! video_id! ecpm~ {Shown} entrance_status user_id_new is_test fb_id {Ids}");
        Expect("UserBuy", () => BQReport.UserBuy("id", "name", "free", false, 1, 2, 3, 4, 5, 6, 7, 8, "order", 5, "EUR", 9, 10, 11, 12),
            $"user_id item_id item_price~ item_name {Shown} is_fake_new is_test purchased_coin_amount# purchased_hint1_amount# "
            + "purchased_hint2_amount# purchased_hint3_amount# purchased_hint4_amount# purchased_hint5_amount# purchased_life_amount# "
            + "purchased_retreat_amount# purchased_magnet_amount# purchased_shuffle_amount# purchased_title_id# purchased_bb_id# order_id "
            + $"original_item_price_new~ currency_unit fb_id {Ids} BP_step tilelevel_id#");
        // The 2.9 leaves no fraction in the row: each number in this shape is whole.
        Expect("TileLevelPass", () => BQReport.TileLevelPass(3, 2.9f),
            $"{Ids} fb_id user_id app_version {Handset} package_id is_test? classiclevel_position# level_position# time_cost# left_coin# "
            + "left_retreat# left_magnet# left_shuffle# left_life# level_status# level_progress! event_id# level_type");
        Expect("FAQInfo", () => BQReport.FAQInfo("Coins", "Where are they?", true),
            $"user_id app_version {Handset} classiclevel_position# is_test package_id device_country_id is_pay# {Ids} problem_class "
            + "Detailed_problem is_satisfaction?");
        Expect("LogicPuzzleLevelpass", () => BQReport.LogicPuzzleLevelpass(1),
            $"{Quiz} level_id# level_status# retry_coincount# time_cost# logic_level_type2 experiment_name#");
        Expect("AdGroup", () => BQReport.AdGroup("net", 1, "a", "b", "Inter", 30, 2),
            $"user_id app_version {Handset} is_test install_time! main_waterflow adtest_ab group_number~ befor_waterflow_id "
            + "later_waterflow_id ad_type max_ecpm~ max_ecpm_seq#");
        // Just the answer is filled in, and the columns left unset must still be sent, as nulls.
        Expect("VoiceInput", () => BQReport.PostVoiceInput(new() { answer = "CAT" }),
            "levelId! levelType! type! question! recognition! answer consumeTime! right! version!");

        const string Ad = "user_id ingame_position ad_platform placement_id video_id";
        const string Season = $"user_id {Shown} is_test package_id device_country_id {Ids}";
        Expect("InterAD", () => BQReport.InterAD(Impression(12), "BackGame"),
            $"{Ad} ecpm~ {Shown} is_test fb_id {Ids} Waterfall_id wftest_ab level_type tilelevel_id# level_id!");
        // It takes eleven calls to get one row: the first banner of a run is not counted and the
        // next ten fill the row. The array serves as a counter, and its empty elements are
        // ignored.
        Expect("BannerAD", () => Array.ForEach(new AdData[11], _ => BQReport.BannerAD(Impression(1), "None")),
            $"{Ad} ecpm# {Shown} is_test {Ids} ad_times# fb_id total_ecpm~ Waterfall_id wftest_ab level_type tilelevel_id#");
        // Without this remote switch the next call leaves no row, and Single in Expect would fail.
        game.Publish(("AdRequestInfoLogEnable", "true"));
        Expect("AdRequestInfo", () => BQReport.AdRequestInfo("Inter", "unit", 1, 0, 3, 2),
            $"ad_type ad_unit_id status# tier# ecpm~ version# login_id user_id app_version {Handset} classiclevel_position# is_test");
        Expect("UserActive", BQReport.UserActive,
            $"user_id {Shown} is_test classictest_ab classictest_version device_country_id ab_test is_pay# fb_id {Ids} user_group_id#");
        Expect("FBLoginInfo", () => BQReport.FBLoginInfo("7", "Ann", null),
            $"user_id fb_id user_name user_email! app_version {Handset} classiclevel_position# event_time is_test {Ids}");
        Expect("SyncInfo", () => BQReport.LogSyncInfo(new PlayerSyncData(), "77", FBChooseBindType.Local, "fb"),
            "before_login_id after_login_id simulate_device_id app_set_id before_classiclevel_position# after_classiclevel_position# "
            + "user_id after_coin# after_hint1# after_hint2# after_hint3# after_hint4# after_hint5# before_coin# before_hint1# "
            + $"before_hint2# before_hint3# before_hint4# before_hint5# is_test app_version {Handset} package_id before_pet_id "
            + "before_title_id# before_theme_id before_title_border_id after_pet_id after_title_id# after_theme_id after_title_border_id "
            + "sync_type data_choice fb_id");
        Expect("InternalRecommendInfo", () => BQReport.InternalRecommendInfo(2),
            $"user_id app_version {Handset} classiclevel_position# is_test package_id device_country_id is_pay# login_id "
            + "interaction_type# picture_type#");
        Expect("TriviaDailyLevelPass", () => BQReport.TriviaDailyLevelPass(1, TriviaLevelPassStatus.Answer, 3),
            $"{Quiz} event_level# level_status# question_id# retry_coincount#");
        // The star count of -1 gets a row whatever came before; a positive one may be left out
        // when it follows another.
        Expect("TournamentGetReward", () => BQReport.TournamentStar(-1, 0, 0, 1, GameMode.None),
            "classiclevel_position# user_id get_star# total_star# is_doublestar# room_id# start_date is_test app_version "
            + $"{Handset} package_id classictest_ab classictest_version game_mode fb_id {Ids}");
        Expect("Anniversaryactive", () => BQReport.AnniversaryActive(1, 2, GameMode.Elite),
            $"login_id user_id app_version {Handset} package_id is_test? classiclevel_maxposition# classiclevel_recentposition# "
            + "event_type RewardProgress# RewardTokenCount# get_source");
        Expect("EventProgressInfo", () => BQReport.EventProgressInfo("spring", 0, 1, 2),
            $"{Season} event_type reward_progress# collection_count# rewardtoken_count#");
        Expect("DecorationsWearInfo", () => BQReport.DecorationsWearInfo(8001, 1, 2), $"{Season} wear_type# wear_before_id# wear_id#");
    });

    [Fact]
    public void Remote_values_and_the_mode_decide_what_a_level_reports() => Play.Game(game =>
    {
        game.Do("""call publish milestone_levels {"levels":[7],"eventName":""}""");
        game.Do("""call publish LevelOptConfig {"OpenNewLevel":true,"EnableDynamicFlyTier":true}""");
        game.Quiet();
        Player.ClassicLevel.Value = 7;
        // The score of 0.8 goes along with status 1 and is null otherwise, as the KValue column
        // below shows.
        void Report(int status) => BQReport.LoglevelPass(9, status, "", "", 0, 0, "", "", -1, status == 1 ? 0.8f : null);

        Report(2);
        Report(1);
        // Both reports have been made by now, and the two together may raise the milestone for
        // level 7 once.
        Assert.Equal("""analytics milestone_reached {"level_number":7}""", $"{Assert.Single(game.Reports("analytics"))}");
        // The mode is read when a row is built, so the change affects the third report and not the
        // two before it.
        DataManager.ProcessData._GameMode = GameMode.OneWord;
        Report(1);
        // The player's level stays 7 throughout. In the classic mode status 1 reports 7 - 1 = 6,
        // since a win has already moved the player on; in the OneWord mode it reports 7 unchanged.
        // FlyIds has a value at status 2 alone.
        Assert.Equal(["7 \"Classic\" null \"5,6,7\"", "6 \"Classic\" 0.8 -", "7 \"Dailyword\" 0.8 -"],
            game.Rows("levelPass").Select(row => row.Pick("classiclevel_position level_type KValue FlyIds")));
    });

    [Fact]
    public void Rows_that_depend_on_a_switch_a_choice_or_an_earlier_row() => Play.Game(game =>
    {
        game.Quiet();
        // With the switch not yet published, the call must leave nothing behind; the same call
        // after publishing leaves one row.
        BQReport.AdRequestInfo("Inter", "unit", 1, 0, 2.5, 2);
        Assert.Empty(game.Rows("AdRequestInfo"));
        game.Do("call publish AdRequestInfoLogEnable true");
        game.Quiet();
        BQReport.AdRequestInfo("Inter", "unit", 1, 0, 2.5, 2);
        Assert.Single(game.Rows("AdRequestInfo"));

        foreach (var choice in Enum.GetValues<FBChooseBindType>())
            BQReport.LogSyncInfo(new PlayerSyncData { classicLevel = 40, coin = 900, bee = 3 }, "77", choice, "fb");
        // The choice decides where the "after" columns come from. Local keeps what the device has,
        // level 1 and 200 coins; cloud takes the given data, level 40 and 900 coins. The bee count
        // of 3 turns up as after_hint5.
        Assert.Equal(["\"local\" 1 200 200 0", "\"cloud\" 40 200 900 3"],
            game.Rows("SyncInfo").Select(row => row.Pick("data_choice after_classiclevel_position before_coin after_coin after_hint5")));

        foreach (var star in new[] { 4, 5, -1, -2 })
            BQReport.TournamentStar(star, 0, 0, 1, GameMode.None);
        var race = game.Rows("TournamentGetReward");
        // The 5 that directly follows the 4 gets no row, while the negative counts each get
        // theirs.
        Assert.Equal(["4", "-1", "-2"], race.Select(row => row.Pick("get_star")));
        Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d", (string?)race[0]["start_date"]);
    });

    [Fact]
    public void Ten_banners_make_one_row_across_a_restart_without_the_first_of_each_run() => Play.Game(
        game =>
        {
            // The first banner costs 100 so that counting it by mistake would show in the total.
            // The other six add 6 × 1 = 6 and are carried into the next run, as ten are needed for
            // a row.
            for (var i = 0; i < 7; i++)
                BQReport.BannerAD(Impression(i == 0 ? 100 : 1), "classic");
            Assert.Empty(game.Rows("BannerAD"));
        },
        game =>
        {
            // Again the 100 is left out. Four banners of 2 complete the ten, giving 6 + 8 = 14.0,
            // and the row takes the level type of the banner that completes it. The nine that
            // remain are too few for a second row.
            for (var i = 0; i < 14; i++)
                BQReport.BannerAD(Impression(i == 0 ? 100 : 2), "tilelevel");
            Assert.Equal("0 10 14.0 \"tilelevel\"", Assert.Single(game.Rows("BannerAD")).Pick("ecpm ad_times total_ecpm level_type"));
        });

    /// <summary>
    /// Three runs of one player: attribution is out of reach in the first, the warehouse refuses
    /// and then accepts in the second, and the third shows that an accepted row is not sent again.
    /// </summary>
    [Fact]
    public void The_user_pool_row_waits_for_the_attribution_and_is_posted_until_it_is_accepted_once() => Play
        .Before(() => Outside.Set("attribution", "offline"))
        .Game(
            game =>
            {
                game.Run(5);
                Assert.Empty(game.Rows("UserPool"));
                // Moves the player on between the runs; the row of the next run must still say
                // is_new 1.
                Player.ClassicLevel.Value = 9;
            },
            game =>
            {
                // The warehouse has to refuse before attribution comes back, or the row could be
                // accepted at once and no repeat would be tested.
                game.Do("service warehouse refuse 503");
                game.Do("service attribution normal");
                game.Run(15);
                game.Do("service warehouse normal");
                game.Run(30);
                Assert.Equal("2 1 \"Organic\"", Assert.Single(game.Rows("UserPool")).Pick("report_time is_new channel_id"));
                // After the row is accepted the stored attribution has no install time left.
                Assert.Null(AFConversionEntity.instance!.install_time);
            },
            game =>
            {
                game.Run(5);
                Assert.Empty(game.Rows("UserPool"));
            });

    [Fact]
    public void The_log_keeps_its_newest_lines_in_two_small_files() => Play.Engine(_ =>
    {
        // Over 3.5 million characters are written, while two files of at most 1.1 million bytes
        // hold 2.2 million. The oldest lines must therefore have gone, and the last check shows
        // that the newest stayed.
        for (var i = 0; i < 3500; i++)
            ReportLog.Write("warehouse", $"row{i}", new string('x', 1000));
        var files = new DirectoryInfo(Store.Folder).GetFiles("reports*");
        Assert.Equal(2, files.Length);
        Assert.All(files, file => Assert.InRange(file.Length, 1, 1_100_000));
        Assert.Contains("row3499", File.ReadLines(ReportLog.FilePath).Last());
    });

    /// <summary>
    /// Works from level 1, as it waits for the player's level to become 2 and gives up after 60.
    /// The short run at the end lets the reports of the win go out before a test reads them.
    /// </summary>
    static void WinTheOpenLevel(Driver game)
    {
        game.Do("call solve");
        game.Until(() => Player.ClassicLevel.Value == 2, 60);
        game.Run(1);
    }
}
