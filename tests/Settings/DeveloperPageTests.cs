/*
 * Drives the developer's options in two ways: by tapping and typing on the debug page, and by name
 * through Option.Use, which the helper Use turns into text. The tests compare what an option shows
 * with the game state behind it, covering clamped, refused and unreadable values. The two options
 * that wipe the player end in a request to quit, so they have a test of their own that looks at
 * the result after a restart.
 */
using Framework;
using VideZozadazor;

namespace Tovel.Tests;

/// <summary>The developer's page of values and actions.</summary>
public class DeveloperPageTests
{
    /// <summary>
    /// Kept out of the loop over all options, because running either one asks the game to quit and
    /// would cut the loop short.
    /// </summary>
    private static readonly string[] Quitting = ["ClearServerData", "ClearCache"];

    [Fact]
    public void The_page_finds_a_line_and_changes_what_it_names() => Play.Develop.Game(game =>
    {
        HomeScreen.Arrive(game, 9);
        game.Tap("Btn_Settings");
        game.Tap("debugBtn");
        game.Tap("DebugConsole/Search");
        game.Type("player reached");
        Assert.False(game.Shows("AddCoin"));
        game.Tap("CurLevel/Text");
        game.Key("Control+A");
        game.Type("12");
        game.Key("Enter");
        Assert.Equal(12, Player.ClassicLevel.Value);

        // The search goes by the words on a line, not by node names: "999,999" finds AddCoin.
        // Control+A selects the earlier search so that typing replaces it.
        foreach (var (search, control) in new[] { ("999,999", "AddCoin/Btn_Do"), ("skin wears", "SkinID/Btn_More"), ("as a release", "ForceRelease/Switch") })
        {
            game.Tap("DebugConsole/Search");
            game.Key("Control+A");
            game.Type(search);
            game.Tap(control);
        }
        Assert.Equal((999999, "2"), (Player.Coin.Value, Player.CurSkinID.Value));

        // A forced release still has its way out.
        Assert.True(PlatformUtil.GetAppIsRelease());
        game.Key("Escape");
        game.Tap("Btn_Settings");
        Assert.True(game.Shows("debugBtn"));
    });

    [Fact]
    public void Every_value_is_read_and_takes_itself_back_and_every_action_runs() => Play.Develop.Game(game =>
    {
        HomeScreen.Arrive(game, 60);
        game.PublishEvent("Summer2026");
        // Options added or removed in number can push the count out of these bounds, which then
        // have to move with them.
        Assert.InRange(Option.All.Count, 90, 130);
        foreach (var option in Option.All.Where(option => !Quitting.Contains(option.Name)))
        {
            Assert.Contains(option.Group, SROptions.Groups);
            if (option.IsAction)
            {
                option.Run();
                game.Run(0.2f);
            }
            else if (option.CanEdit)
            {
                string before = option.Text;
                option.Set(before);
                // The name stands on both sides so that a failure tells which option did not take
                // its own text back.
                Assert.Equal((option.Name, before), (option.Name, option.Text));
            }
        }
        game.Run(2);
        // Actions run here without regard to the state they need, so this one complaint, that the
        // current skin has no fragment system, is tolerated. Any other error fails the test.
        Assert.All(game.Errors(), error => Assert.Contains("当前皮肤不支持碎片系统", error));
    });

    [Fact]
    public void Values_reach_what_they_are_about() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 60);
        game.PublishEvent("Summer2026");
        // Each row gives the value typed and the text shown afterwards. Out of range values are
        // clamped, so 30 becomes 10 and 99 becomes 24; null means the input is ignored and the
        // earlier text stays.
        foreach (var (option, value, shown) in new[]
        {
            ("GameSpeed", "30", "10"), ("totallTime", "2", "2"), ("DailyCrossStar", "7", "7"), ("NewModeWordAB", "B", "B"), ("TileLevel", "5", "5"),
            ("AdStartTime_24h", "no date", null), ("LogicLevel", "4", "4"), ("TileSkinId", "Normal", "Normal"), ("ServerHourOffset", "99", "24"),
            ("ServerTimeOffset", "99999999", "3650"), ("ServerTimeOffset", "-99999999", "-3650"),
        })
        {
            string before = Use(option);
            Assert.Equal(shown ?? before, Use(option, value));
        }
        // The option totallTime counts hours: 2 is kept as 7200 seconds.
        Assert.Equal((10, 7200, 5), (Clock.Scale, OperationPoint.PlayedSeconds, TileGameManager.MaxReachLevel));
        // The rows above left the server clock far in the past; the shift is undone before the
        // options that follow.
        Use("ClearTimeOffset");
        // These inputs throw, unlike the bad date above, which is silently ignored. "NaN" is
        // refused although a floating point parser would accept it.
        foreach (var (option, nonsense) in new[] { ("CurLevel", "many"), ("totallTime", "NaN"), ("NewModeWordAB", "99") })
            Assert.Throws<DevCommandException>(() => Use(option, nonsense));

        Use("Singin11Days");
        Assert.Equal(11, SystemManager.ChristmasSystem.SignInRewardDic.Count);
        Use("Complete19");
        Assert.Equal(19, SystemManager.ChristmasSystem.GetCurCollectedCount(WordLevelMode.Mode0));
        Use("LogicComplete39");
        Assert.Equal(39, SystemManager.ActivityLogicSystem.GetCurCollectedCount(WordLevelMode.Mode0));
    });

    [Fact]
    public void Only_another_day_gives_new_make_up_sign_ins() => Play.Game(game =>
    {
        Use("ClearTimeOffset");
        Use("SupplementarySignCount", "2");
        // One hour on is still the same day and keeps the count of 2; twenty hours must reach
        // another day and bring it to 0. The test therefore depends on the hour at which its clock
        // starts.
        Use("ServerHourOffset", "1");
        Assert.Equal("2", Use("SupplementarySignCount"));
        Use("ServerHourOffset", "20");
        Assert.Equal("0", Use("SupplementarySignCount"));
    });

    [Theory, InlineData("ClearCache"), InlineData("ClearServerData")]
    public void Wiping_the_player_leaves_a_new_one(string action) => Play.Game(action,
        (game, action) =>
        {
            HomeScreen.Arrive(game, 40);
            Use("AddCoin");
            Store.SetInt("left over", 1);
            // Uploads the whole record first, so that the server has something to wipe.
            if (action == "ClearServerData")
                game.Await(Synced());
            Use(action);
            game.Until(() => Stage.QuitRequested, 20);
        },
        (game, action) =>
        {
            game.Run(5);
            Assert.False(Store.Has("left over"));
            if (action == "ClearServerData")
                Assert.Equal(1, Player.ClassicLevel.Value);
        });

    /// <summary>
    /// Without a value this reads an option or runs an action; with one it sets the option and
    /// returns the text it then shows.
    /// </summary>
    private static string Use(string option, string? value = null) => $"{Option.Use(option, value)}";

    /// <summary>
    /// Completes when the sync calls back, whatever the outcome, since both callback arguments are
    /// ignored.
    /// </summary>
    private static Task Synced()
    {
        var done = new TaskCompletionSource();
        AppEngine.SyncManager.DoSync((_, _) => done.SetResult(), uploadAll: true, forceExecute: true);
        return done.Task;
    }
}
