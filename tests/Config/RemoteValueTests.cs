/*
 * Checks how remote values reach the game: from the published copy, from what an earlier run
 * saved, or from the defaults in FireBaseSDK. A test changes the copy or the behaviour of the
 * service, lets the game run long enough to notice, and reads the result through FireBaseSDK or
 * ConfigMgr. Many of the cases are about damage, where a bad value must leave a usable one in
 * force and must not hold up the rest.
 */
using Config;
using Framework;
using Game;
using static Tovel.Game.AdManager;

namespace Tovel.Tests;

public class RemoteValueTests
{
    /// <summary>
    /// Capitals do not matter and an empty text means off, but any other word, a 2 or null throws
    /// instead of counting as off.
    /// </summary>
    [Theory]
    [InlineData("YES", true)]
    [InlineData("on", true)]
    [InlineData("t", true)]
    [InlineData("Off", false)]
    [InlineData("", false)]
    [InlineData("2", null)]
    [InlineData(null, null)]
    public void A_switch_knows_its_words_and_no_others(string? text, bool? expected)
    {
        if (expected == null)
            Assert.ThrowsAny<Exception>(() => new ConfigValue(text).BooleanValue);
        else
            Assert.Equal(expected, new ConfigValue(text).BooleanValue);
    }

    [Fact]
    public void Editing_the_published_values_changes_the_running_game() => Play.Game(
        game =>
        {
            game.Run(1);
            var bees = FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.ClassicPre);
            Assert.Equal((true, 10, 60), (bees.IsOpen, bees.DayMaxCount, bees.CD));
            Assert.Equal(3, FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.Shop).DayMaxCount);
            Assert.Equal("inter-start", FireBaseSDK.GetWaterfallConfig(AdType.Inter)!.dataList[0].targetid);
            var heard = "";
            // The listeners are added in the opposite order to the one expected below, so the
            // order heard comes from the events: the table is ready before the facade reports.
            ConfigMgr.onRemoteConfigActivated += () => heard += "facade ";
            FireBaseSDK.onRemoteConfigActivated += () => heard += "table ";

            // The old key becomes "Replaced", which takes over its old object, so the text stays
            // valid and the new entries do not meet a second key of the same name.
            File.WriteAllText(LocalRemoteConfig.CopyPath, File.ReadAllText(LocalRemoteConfig.CopyPath).Replace("\"InterAD_BackGame\"", """
                "BannerBeginLevel": 30, "InterAD_BackGame": { "CD": 60 },
                "Waterfall_Inter_A": { "dataList": [{ "targetid": "published" }] }, "Replaced"
                """).Replace("\"DayMaxCount\": 3", "\"DayMaxCount\": 4"));
            game.Run(1.5);

            Assert.Equal("table facade ", heard);
            Assert.Equal(4, FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.Shop).DayMaxCount);
            Assert.Equal(30, ConfigMgr.GetConfig("BannerBeginLevel").LongValue);
            var back = Assert.IsType<BackAppInterConfig>(FireBaseSDK.GetInterConfig(InterstitialCallPlace.BackGame));
            // The new entry gives CD alone, so the other three fields must be filled in from what
            // the game has already.
            Assert.Equal((true, 5, 60, 600), (back.IsOpen, back.BeginLevel, back.CD, back.BackAppProtectCD));
            Assert.Equal("published", FireBaseSDK.GetWaterfallConfig(AdType.Inter)!.dataList[0].targetid);
            Assert.Equal("reward-start", FireBaseSDK.GetWaterfallConfig(AdType.Reward)!.dataList[0].targetid);

            // A text that breaks off in the middle is rejected as a whole, and the value read
            // before it stays.
            File.WriteAllText(LocalRemoteConfig.CopyPath, "{ \"BannerBeginLevel\": ");
            game.Run(1.5);
            Assert.Equal(30, ConfigMgr.GetConfig("BannerBeginLevel").LongValue);
            // Without a network the next run cannot fetch anything, so its 30 must come from what
            // this run saved.
            Outside.Set(Outside.Network, "offline");
        },
        _ => Assert.Equal(30, ConfigMgr.GetConfig("BannerBeginLevel").LongValue));

    [Theory, InlineData("offline"), InlineData("never"), InlineData("refuse 500")]
    public void Without_the_service_the_defaults_hold_until_it_answers(string conduct) => Play
        .Before<string>(conduct => Outside.Set(LocalRemoteConfig.Service, conduct))
        .Game(conduct, (game, _) =>
        {
            game.Run(2);
            Assert.Equal(41, FireBaseSDK.defaultDic.Count);
            Assert.True(FireBaseSDK.GetRemoteConfigSwitch("IsAdOpen"));
            // The limit lies between the two numbers: the first is still not high, the second is.
            Assert.Equal((false, true), (ConfigMgr.IsHighEcpm(99.06848371968408), ConfigMgr.IsHighEcpm(99.07)));
            Assert.Equal(999999, FireBaseSDK.GetRemoteConfig<TilePopupConfig>("TilePopupConfig")!.CD);
            // This place is closed by default and open in the published values, so it shows below
            // when the service has answered.
            Assert.False(FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.ClassicPre).IsOpen);

            Outside.Set(LocalRemoteConfig.Service, null);
            game.Until(() => FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.ClassicPre).IsOpen, 3);
        });

    /// <summary>
    /// The values are spoilt in the first run, so the second has to start with them and still play
    /// a level to its end.
    /// </summary>
    [Fact]
    public void With_every_published_value_spoilt_the_game_starts_and_plays_on_the_defaults() => Play.Game(
        game =>
        {
            game.Do("call level 9");
            Publish(game, [.. FireBaseSDK.defaultDic.Keys.Where(key => key != "ForceUpdateAppVersion").Select(key => (key, "junk"))]);
        },
        game =>
        {
            game.Tap("Btn_Play");
            game.Run(4);
            game.Do("call solve");
            game.Wait("levelBtn", 120);
            Assert.Equal((true, 7), (FireBaseSDK.GetRemoteConfigSwitch("IsAdOpen"), FireBaseSDK.GetConfig("BannerBeginLevel").LongValue));
        });

    [Fact]
    public void A_bad_value_or_listener_holds_up_no_other() => Play.Game(
        game =>
        {
            // Good values come first, since the test is about what is left of them when bad ones
            // follow.
            Publish(game, ("RewardAD_Shop", "{\"CD\":5}"), ("PiggyBankConfig", "{\"MaxCoins\":7}"), ("LogicPuzzleConfig", "{\"IsOpen\":true}"));
            var heard = 0;
            // The broken listener stands before the others, so they are heard only if its
            // exception is caught and reported.
            FireBaseSDK.onRemoteConfigActivated += () => throw new InvalidOperationException("a broken listener");
            FireBaseSDK.onRemoteConfigActivated += () => heard++;
            ConfigMgr.onRemoteConfigActivated += () => heard++;

            Publish(game, ("RewardAD_ClassicPre", "{oops"), ("RewardAD_Shop", "null"), ("PiggyBankConfig", "null"),
                ("LogicPuzzleConfig", "null"), ("LogicLevelVersion", "[1]"), ("LevelVersion", "{\"9000\":2}"),
                ("InternalRecommend", "100,soon"), ("IngameRewardVideo_WatchMore_IconCount", "many"),
                ("EarlyStagePassCoin24h", "{\"TargetCoinCount\":9}"), ("EarlyStagePassItem24h", "oops"));

            Assert.Contains("a broken listener", Assert.Single(game.Errors()));
            // Ten values are published together, yet each sound listener hears one activation.
            Assert.Equal(2, heard);
            Assert.True(FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.ClassicPre).IsOpen);
            Assert.Equal(5, FireBaseSDK.GetRewardVideoConfig(RewardVideoCallPlace.Shop).CD);
            Assert.Equal(7, ConfigMgr.Get<PiggyBankConfig>()!.MaxCoins);
            // A null leaves the earlier shop and piggy bank values in force, but for this
            // configuration it takes the value away.
            Assert.Null(ConfigMgr.Get<LogicPuzzleConfig>());
            // The list is read part by part: 100 is taken, while the unreadable second part and
            // the two that are absent keep 200, 5 and 10.
            Assert.Equal([100, 200, 5, 10], Enumerable.Range(0, 4).Select(FireBaseSDK.GetInternalRecommendConfig));
            Assert.Equal(20, FireBaseSDK.IngameRewardVideo_WatchMore_IconCount);
            Assert.Equal(9, ConfigMgr.EarlyStageEventConfigs[ConfigMgr.EarlyStagePassCoin24h].TargetCoinCount);
            Assert.Equal(200, ConfigMgr.EarlyStageEventConfigs[ConfigMgr.EarlyStagePassItem24h].TargetCoinCount);
            Outside.Set(Outside.Network, "offline");
        },
        // The bad values are now those of the start itself.
        _ => Assert.Equal(2, FireBaseSDK.LevelVersionDic["9000"]));

    [Fact]
    public void The_push_token_stays_out_of_the_log() => Play.Engine(game =>
    {
        var log = "";
        // The listener is attached before Load, so the log is caught from the start, when the
        // token arrives.
        Log.Written += entry => log += entry;
        game.Load();
        game.Until(() => FireBaseSDK.msgToken != null && log.Contains("Installation id"));

        Assert.Contains("token for push messages", log);
        Assert.DoesNotContain(FireBaseSDK.msgToken!, log);
        Assert.Single(game.Reports("FirebaseInstallID_QX"));
    });

    [Fact]
    public void Level_lists_and_channels_are_read_with_patience() => Play.Game(game =>
    {
        Publish(game, (ConfigMgr.ClassicLevel_FirebaseReport_WordStatus, "5, 12-10,x,20-,-3"), (ConfigMgr.RateBeginLevel, "4,soon, 9,"),
            (ConfigMgr.ChannelKeywordConfig, """
                { "ConfigList": [{ "AdSource": "" }, { "Channel": "tv" }, { "AdSource": "logic", "Channel": "DEFAULT" },
                                 { "AdSource": "logic", "Channel": "radio" }] }
                """));

        // A range may be written backwards, so 12-10 gives 10 to 12. The parts x, 20- and -3 are
        // dropped, and the numbers tried begin at -5 to show that -3 does not match.
        Assert.Equal([5, 10, 11, 12], Enumerable.Range(-5, 40).Where(ConfigMgr.IsCFW));
        Assert.Equal([4, 9], ConfigMgr.GetRateConfig());
        Assert.Equal("radio", ConfigMgr.GetChannelKeywordConfigItemFor("LOGIC", "Radio")!.Channel);
        // A matching source counts for more than a matching channel: the DEFAULT line of logic
        // wins over the tv line, which names no source.
        Assert.Equal("DEFAULT", ConfigMgr.GetChannelKeywordConfigItemFor("Logic", "tv")!.Channel);
        Assert.Equal("tv", ConfigMgr.GetChannelKeywordConfigItemFor("other", "tv")!.Channel);
        Assert.Null(ConfigMgr.GetChannelKeywordConfigItemFor("other", null)!.Channel);
    });

    [Fact]
    public void A_players_group_is_decided_once() => Play.Game(_ =>
    {
        var player = Player;
        // A payment gives group 1 whatever the age. Without one, 6.9 days give group 3 and 7.5
        // days group 2. The stored group is set back to 0 each time, or the first decision would
        // stand.
        foreach (var (days, paid, group) in new[] { (6.9, 0, 3), (30, 1, 1), (7.5, 0, 2) })
        {
            (player.ActivityUserGroup.Value, player.FirstLoginDate.Date, player.PlayerPay.Value) = (0, Clock.Now.AddDays(-days), paid);
            Assert.Equal(group, ConfigMgr.CurUserGroupConfig!.ID);
        }
        // Decided afresh, a paying player would be in group 1, but the stored 2 stays.
        player.PlayerPay.Value = 1;
        Assert.Equal(2, DataMgr.UserGroup);
    });

    /// <summary>
    /// No frame runs between the values, so the game meets them as one change. The run afterwards
    /// gives it time to read the copy again before the caller checks anything.
    /// </summary>
    internal static void Publish(Driver game, params (string Key, string Value)[] values)
    {
        game.Run(0.5);
        foreach (var (key, value) in values)
            LocalRemoteConfig.Publish(key, value);
        game.Run(1.1);
    }
}
