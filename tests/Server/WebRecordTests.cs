/*
 * Checks how settings records served from the backend are asked for, stored and read back. Each
 * test runs the game through Play, puts answers in backend files, in a web handler or straight
 * into Store, and then looks at the record that WebConfigMgr holds. Refresh ties the steps
 * together: it asks for one record, plays on and returns the success flag given to the callback.
 * Where a test has two stages, the second starts from the storage the first left behind.
 */
namespace Tovel.Tests;

public class WebRecordTests
{
    [Fact]
    public void A_changed_record_arrives_and_is_there_without_a_network() => Play.Game(
        game =>
        {
            var record = WebConfigMgr.Get<BattlePassConfig>();
            game.Until(() => record.online);
            var asked = new List<string>();
            LocalBackend.Heard += request => asked.Add(request.Text);
            game.Run(1);
            // Empties the list after a second of play, so that only requests caused by the next
            // two calls can show up in it.
            asked.Clear();
            WebConfigMgr.RefreshAll();
            Assert.False(Refresh<HintFlyConfig>(game));
            game.Run(1);
            Assert.Empty(asked);

            Season(version: 4000, id: 7);
            Assert.True(Refresh<BattlePassConfig>(game));
            // The version is still 4000, so the answer counts as a success but its data is not
            // taken: the second stage reads id 7, not 8.
            Season(version: 4000, id: 8);
            Assert.True(Refresh<BattlePassConfig>(game));
            Assert.Contains(asked, body => body == """{"mId":190,"version":4000,"platform":"android","ver":"4.11.1","group":"B"}""");
            Outside.Set(Outside.Network, "offline");

            static void Season(int version, int id) =>
                BackendFiles.Write("config", "BattlePass", new { version, group = "B", data = new { init = new { id } } });
        },
        _ =>
        {
            var record = WebConfigMgr.Get<BattlePassConfig>();
            Assert.Equal((7, "B", false), (record.data!.init!.id, record.Group, record.online));
            // Moving a record to another group drops both its data in memory and its stored copy.
            record.Group = "C";
            Assert.Null(record.data);
            Assert.False(Store.Has(record.prefKey));
        });

    [Fact]
    public void Only_a_readable_answer_with_code_200_counts_and_the_caller_always_hears() => Play.Game(game =>
    {
        game.Run(1);
        (string Body, bool Success)[] answers =
        [
            ("""{"code": 200, "version": 5, "versionName": "a {} b", "data": {}}""", true),
            ("""{"code":2001,"version":6}""", false),
            ("""{"code":500,"version":6,"data":{"code":200}}""", false),
            ("""{"code":200,"version":"six"}""", false),
            ("<html>\"code\":200</html>", false),
        ];
        // The first answer sets version 5 and the name; the other four must leave both alone, so
        // each round expects the same pair. They fail on a code that merely begins with 200, a
        // code 200 nested inside the data, a version that is no number, and a page that is no
        // JSON.
        foreach (var (body, success) in answers)
        {
            Web.Serve(Const.ServerUrl, _ => Task.FromResult(WebAnswer.Of(body)));
            Assert.Equal(success, Refresh<AppleLoginConfig>(game));
            var record = WebConfigMgr.Get<AppleLoginConfig>();
            Assert.Equal((5, "a {} b"), (record.DataVersion, record.VerName));
            Assert.Null(record.data);
        }
    });

    [Fact]
    public void An_unreadable_copy_leaves_the_default_and_the_other_records() => Play.Engine(game =>
    {
        Store.SetText("WebConfig.CardTriviaConfig", "{\"version\":");
        // The key ends in NotifyConfig although the class is NotifyWebConfig, so a storage key
        // can't be derived from the class name.
        Store.SetText("WebConfig.NotifyConfig", """{"version":2,"data":{"backGiftSwitch":1}}""");
        WebConfigMgr.Init();

        Assert.Single(game.Errors());
        Assert.NotNull(WebConfigMgr.Get<CardTriviaConfig>().data);
        Assert.Equal(1, WebConfigMgr.Get<NotifyWebConfig>().data!.backGiftSwitch);
    });

    [Fact]
    public void A_demand_to_update_ends_with_the_update() => Play
        .Before(() =>
        {
            // The stored version, 4.10.0, is older than the running 4.11.1, so the demand counts
            // as met and is reset to false. The backend is offline, so no answer can have done it.
            Store.SetText("ForceUpdateKey", "4.10.0");
            Store.SetText("WebConfig.ForceUpdate", """{"version":1,"data":{"upgrade":true}}""");
            Outside.Set(LocalBackend.Service, "offline");
        })
        .Game(game =>
        {
            Assert.False(game.Shows("ForceUpdateDialog"));
            Assert.Equal("""{"upgrade":false}""", Store.GetText("WebConfig.ForceUpdate"));

            Outside.Set(LocalBackend.Service, null);
            BackendFiles.Write("config", "ForceUpdate", new { version = 2, data = new { upgrade = true } });
            WebConfigMgr.RefreshAll();
            game.Wait("ForceUpdateDialog");
            // With the backend offline again, the dialog of the second stage can only come from
            // the stored demand.
            Outside.Set(LocalBackend.Service, "offline");
        },
        game => game.Wait("ForceUpdateDialog"));

    [Fact]
    public void Letters_are_shared_without_dividing_by_zero() => Play.Engine(_ =>
    {
        var shares = new HintFlyConfig();
        // Without any rows the share is 1 / (count - 1), so 5 gives 0.25; a count of 1 would
        // divide by zero and gives 0.
        Assert.Equal((0.25f, 0f), (shares.GetPercent(5, 2), shares.GetPercent(1, 1)));

        shares.DeserializeResponse(local: true, """
            {"data":{"items":[{"queCount":5,"seq1":40,"seqLast":30},{"queCount":3,"seq1":50,"seqLast":20}]}}
            """);
        // Four places share 100: 40 for the first, 30 for the last, and the remaining 30 split
        // over two in the middle, 15 each. A count of 3 has no middle place, and a count without a
        // row, such as 6, falls back to equal shares of 1 / 5.
        Assert.Equal([0.4f, 0.15f, 0.15f, 0.3f], Enumerable.Range(1, 4).Select(seq => shares.GetPercent(5, seq)));
        Assert.Equal((0f, 0.2f), (shares.GetPercent(3, 3), shares.GetPercent(6, 1)));
    });

    static bool Refresh<T>(Driver game) where T : WebConfig
    {
        var answers = new List<bool>();
        WebConfigMgr.Refresh<T>((success, _) => answers.Add(success));
        game.Run(0.5);
        // Fails unless the callback was heard exactly once within the half second, on failure as
        // well as on success.
        return Assert.Single(answers);
    }
}
