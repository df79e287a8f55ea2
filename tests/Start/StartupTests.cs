/*
 * Starts the game under good and bad conditions and checks what comes up, how long it takes and
 * which errors are named. Tests run through Play.Engine begin before loading, so they can set up
 * listeners or faults and then call Load, or Start when loading may not finish; those run through
 * Play.Game begin with a started game. Time is simulated, so waits and time limits can be checked
 * to fractions of a second. Errors and reports are handed out once: reading them also empties the
 * list for the next check.
 */
using System.Security.Cryptography;
using VideZozadazor;

namespace Tovel.Tests;

public class StartupTests
{
    /// <summary>
    /// The start order as logged, with namespaces and the word System removed. Names are spelled as
    /// in the classes, and a new or moved system has to be entered here at its place.
    /// </summary>
    const string Order =
        "Shop PlayerInfo UiLayer Email TestAB TestABWordLib RewardAB PlayerLogin ClassicUpgradeLevel ClassicCrossLevel ClassicGame "
        + "Probability WordCategory Daily WorLibrary Guide PlayerSign DailyOneWord Cup FastRacePlay Business DownLoadRes Elite Turntable "
        + "RedDot CupLifePlay CupWeeklyPlay HintDiscount Notification Trivia PiggyBank Att ChainGift SkinShop BattlePass NewDaily GameSkin "
        + "Head Decoration PassLevelActivity SpringActivityManager Christmas Logic EcpmIncentive";

    /// <summary>
    /// Returns from its start without ever reporting that it is ready, which is how a hanging
    /// system looks to the manager.
    /// </summary>
    sealed class Silent : ISystem
    {
        public override void InitSystem() { }
    }

    sealed class Broken : ISystem
    {
        public override void InitSystem() => throw new InvalidOperationException("no such table");
    }

    /// <summary>
    /// Answers at once wherever it can, except that setting the defaults gives a task that nobody
    /// completes. Code that awaits it without a time limit would hang.
    /// </summary>
    sealed class SilentRemoteConfig : IRemoteConfig
    {
        /// <summary>
        /// Subscribers are accepted and dropped, since no update will come.
        /// </summary>
        public event Action? Updated { add { } remove { } }

        public FetchSettings Settings => throw new NotSupportedException();

        public IReadOnlyDictionary<string, ConfigValue> AllValues => throw new NotSupportedException();

        public ConfigValue GetValue(string key) => new("");

        public Task SetDefaults(IReadOnlyDictionary<string, string> defaults) => new TaskCompletionSource().Task;

        public Task SetSettings(FetchSettings settings) => Task.CompletedTask;

        public Task<bool> FetchAndActivate() => Activate();

        public Task<bool> Activate() => Task.FromResult(false);
    }

    /// <summary>
    /// Writes down which notices of absence arrive, and in which order.
    /// </summary>
    sealed class Watcher : ISystem
    {
        public string Heard = "";

        public override void LeaveOneHours() => Heard += "hours ";

        public override void Leave10Mintus() => Heard += "minutes ";
    }

    [Fact]
    public void A_cold_start_brings_up_every_system_in_order_and_is_over_within_a_second() => Play.Engine(game =>
    {
        List<string> started = [];
        // Has to listen before Load, because the systems log their start during it. The pattern
        // takes lines of exactly three words, such as "System Game.ShopSystem starts", which gives
        // "Shop".
        Log.Written += entry =>
        {
            if (entry.Text.Split(' ') is ["System", var name, "starts"])
                started.Add(name.Split('.')[^1].Replace("System", ""));
        };
        game.Load();
        // Those that a feature brings by itself come after them.
        Assert.Equal(Order.Split(' '), started.Take(Order.Split(' ').Length));
        Assert.InRange(Clock.RealTime, 0.8, 1);
        Assert.NotNull(Stage.Find<GameMain>());
    });

    /// <summary>
    /// The coins are set to 3, an amount unlike the starting gift. If the second start gave the
    /// gift again, the 3 would be gone.
    /// </summary>
    [Fact]
    public void Starting_items_are_given_once() => Play.Game(
        game =>
        {
            var record = Player;
            Assert.Equal(1, record.ClassicLevel.Value);
            Assert.True(record.Coin.Value > 0);
            record.Coin.Value = 3;
        },
        game => Assert.Equal((3, false), (Player.Coin.Value, DataManager.ProcessData.firstLaunchApp)));

    /// <summary>
    /// None of these services may hold up the start: the limit of one second is the same as for an
    /// undisturbed one.
    /// </summary>
    [Theory, InlineData("network", "offline"), InlineData("server", "never"), InlineData("server", "refuse 500"), InlineData("phone", "refuse")]
    public void It_starts_as_fast_whatever_the_outside_does(string service, string conduct) => Play
        .Before<string[]>(told => Outside.Set(told[0], told[1]))
        .Game(new[] { service, conduct }, (game, _) => Assert.InRange(Clock.RealTime, 0, 1));

    [Fact]
    public void The_bar_stands_while_it_is_paused_and_stops_one_step_above_its_goal() => Play.Engine(game =>
    {
        GameInitLoadBar.Pause = true;
        game.Start();
        game.Run(2);
        var bar = Stage.Find<GameInitLoadBar>()!;
        // Paused, the bar stays at 0 although its goal is already 1.
        Assert.Equal((0, 1), (bar.currentProgress, GameInitLoadBar.CurMaxProgress));

        (GameInitLoadBar.Pause, GameInitLoadBar.CurMaxProgress) = (false, 0.95f);
        game.Run(2);
        // The bar takes one more step of 0.01 on reaching its goal of 0.95, hence 0.96.
        Assert.Equal(0.96f, bar.Bar.Value);
    });

    [Fact]
    public void A_higher_published_version_ends_the_start_at_the_update_dialog() => Play.Engine(game =>
    {
        // The copy of the remote settings must be in place before the start reads it.
        File.WriteAllText(LocalRemoteConfig.CopyPath, """{"ForceUpdateAppVersion":"5.0.0"}""");
        game.Start();
        game.Wait("ForceUpdateDialog");
        game.Run(1);
        // The back key must not open a way past the dialog, and the main scene must not have been
        // loaded behind it.
        game.Key("Escape");
        game.Run(1);
        Assert.True(game.Shows("ForceUpdateDialog"));
        Assert.Null(Stage.Find(ResourceManager.MainScene));
    });

    [Fact]
    public void A_system_that_hangs_or_fails_is_named_and_skipped() => Play.Engine(game =>
    {
        var systems = new SystemManager();
        systems.InstallSystem<Silent>();
        systems.InstallSystem<Broken>();
        var done = false;
        systems.Complete(() => done = true);
        systems.Init();

        // Until returns the time it took. The silent system uses up its limit of 15, while the
        // broken one is skipped at once; waiting for both would take 30.
        Assert.InRange(game.Until(() => done, 20), 15, 15.1);
        var errors = game.Errors();
        Assert.Contains(errors, error => error.Contains(nameof(Silent)));
        Assert.Contains(errors, error => error.Contains(nameof(Broken)));

        // The callback ignores the signal it is given, so this wait can end only by its own time
        // limit, and it must name what it waited for.
        game.Await(StartupSteps.WaitFor("the sheets", _ => { }));
        Assert.Contains("the sheets", Assert.Single(game.Errors()));
    });

    [Fact]
    public void Time_away_counts_whole_days_too() => Play.Engine(game =>
    {
        // Hours and the minutes left over are judged apart. 90 minutes are 1:30, enough for the
        // minutes but not for the hours; 125 are 2:05, the reverse; 135 are 2:15, enough for both.
        // 25 hours leave an hour part of just 1, so the notice comes only if the whole day is
        // counted.
        foreach (var (minutes, expected) in new[] { (10, ""), (90, "minutes "), (125, "hours "), (135, "hours minutes "), (25 * 60, "hours ") })
        {
            var system = new Watcher();
            system.Pause(true, 0);
            Clock.Shift(TimeSpan.FromMinutes(minutes));
            system.Pause(false, 0);
            Assert.Equal(expected, system.Heard);
        }
    });

    [Fact]
    public void The_server_corrects_the_clock_and_a_failure_keeps_the_correction() => Play.Game(game =>
    {
        var heart = AppEngine.STimeHeart;
        // A day ahead of the device, so a corrected clock cannot be confused with an uncorrected
        // one.
        var stamp = XUtils.GetTimeStamp() + 86400;
        // The server tells milliseconds, so three zeros follow the seconds.
        var reply = $$$"""{"code":200,"data":{"time":{{{stamp}}}000}}""";
        Web.Serve(Const.ServerUrl, _ => Task.FromResult(WebAnswer.Of(reply)));
        foreach (var real in new[] { true, false })
        {
            var ended = false;
            heart.AyncTime(() => ended = true);
            game.Until(() => ended);
            Assert.Equal(real, heart.IsTimeReal);
            Assert.InRange(heart.CurTimeStamp, stamp, stamp + 1);
            // The handler above reads this variable anew at each request, so the second round gets
            // a login page in place of JSON. The callback must still come, the time no longer
            // counts as real, and yet the earlier correction stays.
            reply = "<html>Sign in to this network</html>";
        }
    });

    [Fact]
    public void Only_a_patch_with_the_publishers_signature_is_loaded() => Play.Game(game =>
    {
        using var publisher = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var key = Convert.ToBase64String(publisher.ExportSubjectPublicKeyInfo());
        byte[] code = [1, 2, 3];
        // A patch file is the code followed directly by its signature.
        byte[] signed = [.. code, .. publisher.SignData(code, HashAlgorithmName.SHA256)];
        // After the valid file come one with its first byte changed, one without a signature, and
        // a valid one for a game that has no key. None of those three may load.
        foreach (var (file, publicKey, loads) in new[] { (signed, key, 1), ([9, .. signed[1..]], key, 0), (code, key, 0), (signed, "", 0) })
        {
            Web.Serve(IFixMgr.Address, _ => Task.FromResult(WebAnswer.Of(file)));
            game.Await(IFixMgr.Fetch(publicKey));
            Assert.Equal(loads, game.Reports("patch load").Count);
            // Clears what a refused patch logged, so that it does not count against the next case.
            game.Errors();
        }
    });

    [Fact]
    public void A_logged_exception_reaches_the_crash_reporter() => Play.Game(game =>
    {
        // The dispatcher catches and logs what a listener throws. One exception must give one
        // error and one report, not several.
        EventDispatcher.AddEventListener("Trouble", () => throw new InvalidOperationException("out of letters"));
        EventDispatcher.TriggerEvent("Trouble");
        game.Step();
        Assert.Single(game.Errors());
        Assert.Single(game.Reports("out of letters+"));
    });

    [Fact]
    public void Forcing_release_moves_the_server_at_once_and_the_races_at_the_next_start() => Play.Develop.Game(
        game =>
        {
            Assert.StartsWith(AppSettings.TestApiHost, Const.ServerUrl);
            PlatformUtil.ForceRelease = true;
            Assert.StartsWith(AppSettings.ApiHost, Const.ServerUrl);
            // The race address was settled at the start and keeps its test ending until the next
            // one, whereas ServerUrl is worked out when it is read.
            Assert.EndsWith("RoomTest", URLSetting.SERVER_FastRaceRoom_URL);
        },
        game =>
        {
            Assert.EndsWith("Room", URLSetting.SERVER_FastRaceRoom_URL);
            Assert.False(PlatformUtil.GetAppIsRelease(true));
            Assert.Equal(Const.Version, PlatformUtil.GetVersionName());
        });

    [Fact]
    public void A_silent_catalogue_and_silent_remote_defaults_are_named_and_the_game_starts_with_what_it_has() => Play.Engine(game =>
    {
        Outside.Set(LocalCatalogUpdates.Service, "never");
        game.Start();
        FireBaseSDK.RemoteConfig = new SilentRemoteConfig();
        game.Until(() => Launcher.Loaded, 32);
        game.Run(3);
        // The order counts: the catalogue is given up first, then the remote defaults.
        Assert.Collection(game.Errors(), error => Assert.Contains("catalogue", error), error => Assert.Contains("remote defaults", error));
        game.Expect("LEVEL 1");
    });

    [Fact]
    public void A_newer_catalogue_is_used_at_once_and_a_slow_one_at_the_next_start() => Play.Engine(
        game =>
        {
            PublishFaq("1", "First?");
            game.Load();
            Assert.Contains("First?", LoadedFaq);
        },
        game =>
        {
            PublishFaq("2", "Second?");
            Outside.Set(LocalCatalogUpdates.Service, "slow 9");
            game.Load();
            // The slow answer holds up the start to between 14 and 15 seconds, after which the
            // game goes on with the catalogue it already has.
            Assert.InRange(Clock.RealTime, 9 + 5, 9 + 6);
            Assert.Contains("First?", LoadedFaq);
            // Lets the download finish in the background. Going offline afterwards proves that the
            // third start takes the second catalogue from the device.
            game.Run(5);
            Outside.Set(LocalCatalogUpdates.Service, "offline");
        },
        game =>
        {
            game.Load();
            Assert.Contains("Second?", LoadedFaq);
        });

    [Fact]
    public void The_debug_console_runs_commands_and_shows_errors() => Play.Develop.Game(game =>
    {
        game.Do("call level 9");
        game.Run(3);
        // Logged before the panel is opened, so the console has to show earlier entries too.
        Log.Warning("something odd");
        ConsoleManager.ShowPanel();
        game.Tap("Tab_Console");
        // 500 added to the 200 coins of a new player make 700. Without its arguments the command
        // answers with its usage.
        foreach (var (line, answer) in new[] { ("give Coin 500", "700"), ("give", "Write: give item") })
        {
            game.Wait("DebugConsole/Line");
            game.Tap("DebugConsole/Line");
            game.Type(line);
            game.Tap("Btn_Run");
            game.Expect(answer);
        }
        game.Expect("something odd");
    });

    /// <summary>
    /// Play.Game without Develop runs as a release, where asking for the panel must do nothing.
    /// </summary>
    [Fact]
    public void A_release_has_no_debug_console() => Play.Game(game =>
    {
        ConsoleManager.ShowPanel();
        game.Run(1);
        Assert.Null(Stage.Find<DebugConsole>());
    });

    static string LoadedFaq => Json.Write(PreLoadManager.GetPreLoadConfig<FAQConfig>("FAQConfig_FAQ.asset")!.dataList);

    /// <summary>
    /// Reads the sheet shipped with the game and not the one in use, so a second catalogue does not
    /// build on the first.
    /// </summary>
    static void PublishFaq(string catalogue, string questionMark) => PrivateFiles.Write(
        Path.Combine(LocalCatalogUpdates.Published, catalogue, "FAQConfig_FAQ.csv"),
        File.ReadAllText(Path.Combine(Assets.Folder, "sheets", "FAQConfig_FAQ.csv")).Replace("?", questionMark));
}
