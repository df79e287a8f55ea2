/*
 * Tests the settings window, the doors it opens and the debug server that can be asked through it.
 * Open brings the game to the home screen and into the window. Serve installs a handler at the
 * debug endpoint and returns a list that fills as requests arrive, so a test can check both what
 * the game did with an answer and what it sent. Switches are checked again in a second stage,
 * which sees only what was stored.
 */
using VideZozadazor.Prefs;
using static Tovel.Tests.HomeScreen;
using Record = VideZozadazor.Record;

namespace Tovel.Tests;

public class SettingsTests
{
    const string Endpoint = "http://127.0.0.1:9/LocalDebug";

    [Fact]
    public void Switches_work_at_once_and_are_the_same_in_a_level_and_after_a_restart() => Play.Game(
        game =>
        {
            Open(game);
            string music = AppEngine.SSoundManager.currentBGName!;
            // Music must be looping at first, or the silence found later would prove nothing.
            Assert.Contains(Audio.Sounding, voice => voice.Loop);
            foreach (var name in new[] { "Music", "Sound", "SkipFilled", "EraWrongWord", "SelectFristSolt" })
                game.Tap($"Switches/{name}");
            game.Run(3);
            // Reading the sounds also clears them, so the check below covers only those made from
            // the closing of the window on.
            game.Hear();
            game.Tap("Btn_Close");
            game.WaitGone("SettingPanel");
            Assert.Empty(game.Hear());
            // Switching music off silences it but keeps the name of the current piece.
            Assert.Equal(music, AppEngine.SSoundManager.currentBGName);
        },
        game =>
        {
            BoolPrefData[] off = [Settings.Music, Settings.Sound, Settings.SkipFilledSquares, Settings.EraseWrongWord];
            Assert.DoesNotContain(off, setting => setting.Value);
            game.Tap("Btn_Play");
            game.Until(() => Stage.Find<BaseGameManager>()?.fsmManager?.IsInPlayingState == true, 20);
            game.Tap("Btn_Setting");
            game.Wait("LevelSettingPanel");
            // Hidden switches are left out, so the list holds what the player can see in the
            // level.
            var switches = game.Find("LevelSettingPanel").AllBelow<Toggle>(hiddenToo: false);
            Assert.Equal(["Slot"], switches.Where(one => one.On).Select(one => one.Node.Name));
            Assert.False(game.Shows("winGameBtn"));
            Assert.Empty(Audio.Sounding);
            // Switching music back on inside the level starts the loop at once, without a restart.
            game.Tap("Sounds/Music");
            Assert.Contains(Audio.Sounding, voice => voice.Loop);
            game.Tap("Btn_Help");
            game.Tap("ClassicSettingHelpPanel/Btn_Got");
            game.Until(UIManager.isEmpty);
        });

    [Fact]
    public void Each_door_leads_somewhere_and_back() => Play.Game(game =>
    {
        Open(game);
        (string, string)[] doors = [("Btn_HowToPlay", "HowToPlayDialog"), ("Btn_Privacy", "PrivacyPolicyDialog")];
        foreach (var (door, window) in doors)
        {
            game.Tap(door);
            game.Wait(window);
            game.Run(1);
            game.Key("Escape");
            game.WaitGone(window);
            game.Run(1);
        }
        game.Tap("Btn_Copy");
        Assert.Equal(PlayerLoginSystem.Current.LoginID.Value, Device.Clipboard);
        game.Run(3);

        game.Tap("Btn_Restore");
        game.Wait("you have restored");
        game.Run(1);
        game.Tap("Btn_FAQ");
        game.Wait("FAQSliderDialog");
        game.Run(1);
        game.Key("Escape");
        game.Until(UIManager.isEmpty);
    });

    [Fact]
    public void Doors_behind_which_there_is_nobody_are_hidden() => Play.Game(game =>
    {
        (string, bool)[] addresses =
        [
            ("support@tovel.test", false), ("https://social.tovel.test/fans", false), ("", false),
            ("support@tovel.com", true), ("https://tovel.com/fans.test", true),
        ];
        // An address is refused when it is empty or its host ends in ".test". Only the host
        // matters: a page called fans.test on another host is accepted.
        foreach (var (address, real) in addresses)
            Assert.Equal(real, AppSettings.IsReal(address));

        Open(game);
        // The door is also passed as the message, so a failure names the one that was showing.
        foreach (string door in new[] { "Btn_Email", "rateButton", "Btn_FanPage" })
            Assert.False(game.Shows("SettingPanel/" + door), door);
        game.Tap("Btn_Privacy");
        game.Expect("lies on this device");
        Assert.False(game.Shows("Btn_Link"));
        game.Run(1);
        game.Tap("PrivacyPolicyDialog/Btn_Continue");
        game.WaitGone("PrivacyPolicyDialog");
        game.Run(1);
        game.Tap("Btn_FAQ");
        game.Wait("FAQSliderDialog");
        Assert.False(game.Shows("Btn_Contact"));
    });

    [Fact]
    public void The_recommendation_has_an_entrance_from_its_level_until_it_is_taken() => Play.Game(game =>
    {
        DataManager.PlayerData.AutoRecommendIndex.Value = 3;
        PublishRecommendation(game);
        // The entrance opens at level 200 exactly; 199 is the last level without it.
        foreach (var (level, shown) in new[] { (199, false), (200, true) })
        {
            Arrive(game, level);
            Assert.Equal(shown, game.Shows("Right/Recommend"));
        }
        game.Tap("Right/Recommend");
        game.Wait("RecommendDialog");
        game.Run(1);
        // Calls the handler directly instead of tapping. The entrance must be gone right after it,
        // without arriving at the home screen again.
        game.Find("RecommendDialog").Get<RecommendDialog>()!.OnBtnClick();
        Assert.False(game.Shows("Right/Recommend"));
    });

    [Fact]
    public void A_release_has_no_debug_button_and_never_calls_the_debug_server() => Play.Game(game =>
    {
        // The handler is in place even though no request is expected, so an empty list shows that
        // the game kept quiet, not that nobody was listening.
        var heard = Serve("""{"coin":9999}""");
        Open(game);
        Assert.False(game.Shows("debugBtn"));
        // In the developer's game this same tap does call the debug server, as the next test
        // shows.
        game.Tap("Btn_Privacy");
        game.Run(1);
        Assert.Empty(heard);
    });

    [Fact]
    public void The_debug_server_changes_values_but_reaches_no_credential() => Play.Develop.Game(game =>
    {
        Assert.Empty(LocalDebugHook.Endpoint);
        Open(game);
        int coins = Player.Coin.Value;
        Record.SetString("note", "hello");
        // "give" holds type, key and value, and "need" holds type and key. A coin value of 0
        // leaves the coins as they are, while level, hint5 and K are taken over.
        var heard = Serve("""{"coin":0,"level":5,"hint5":3,"give":"int|K|7","need":"string|note"}""");
        game.Tap("Btn_Privacy");
        game.Run(1);
        Assert.Equal((coins, 5, 3, 7), (Player.Coin.Value, Player.ClassicLevel.Value, Player.Bee.Value, Record.GetInt("K")));
        // One tap makes two requests: the first with an empty info, the second carrying the value
        // that "need" asked for.
        Assert.Equal(["", "hello"], heard);

        Record.SetString("FB_Token", "secret");
        // Each of these keys is both offered a new value and asked for. The stored text must not
        // change, and the second request must go out with an empty info.
        foreach (var key in new[] { "tokenID", "FB_Token", "playerTovelId", "deviceId" })
        {
            var before = Store.GetText(key);
            heard = Serve($$"""{"give":"string|{{key}}|stolen","need":"string|{{key}}"}""");
            game.Await(LocalDebugHook.LoadLocalServer());
            Assert.Equal(before, Store.GetText(key));
            Assert.Equal(["", ""], heard);
        }
        // No JSON, a value that is no number, and entries with too few parts: each must be
        // survived without an exception and leave K at 7.
        foreach (var nonsense in new[] { "<html>", """{"give":"int|K|x"}""", """{"give":"int|K","need":"int"}""" })
        {
            Serve(nonsense);
            game.Await(LocalDebugHook.LoadLocalServer());
            Assert.Equal(7, Record.GetInt("K"));
        }
    });

    static void Open(Driver game)
    {
        Arrive(game);
        game.Tap("Btn_Settings");
        game.Wait("SettingPanel");
        game.Run(1);
    }

    /// <summary>Stands in for the debug server; the list fills with the "info" of each request.</summary>
    static List<string> Serve(string answer)
    {
        // Each call makes a new list and takes over the endpoint, so a caller must keep the latest
        // list to see later requests.
        List<string> heard = [];
        LocalDebugHook.Endpoint = Endpoint;
        Web.Serve(Endpoint, request =>
        {
            heard.Add(Json.Read<LocalServerData>(request.Text)!.info);
            return Task.FromResult(WebAnswer.Of(answer));
        });
        return heard;
    }
}
