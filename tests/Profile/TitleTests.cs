/*
 * Exercises how titles are granted, stored, fetched, expired and pruned, by driving a simulated
 * game and then reading the static TitleData collections. Where a test passes several bodies to
 * Play.Game, they act as successive runs of one install, so what one run leaves in the store, on
 * the clock or on the test server is what the next one starts from. Titles come in through game
 * commands, through server files or by direct writes to TitleData, and the game is run on before
 * anything that depends on a request is checked.
 */
using static Tovel.Tests.Wire;

namespace Tovel.Tests;

public class TitleTests
{
    /// <summary>
    /// Heads titleDic in each order asserted below yet appears in no expected TitleNewList, so
    /// holding it never counts as news here.
    /// </summary>
    const int First = TitleData.FirstTitle;

    [Fact]
    public void Titles_keep_their_order_and_come_back_from_the_server() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game);
            var wire = Settled(game);
            // Four gives lead to only two requests: the repeated 200 and the 999 must send
            // nothing.
            foreach (var id in new[] { 200, 90, 200, 999 })
                game.Do($"call give Title 1 {id}");
            game.Run(1);
            Assert.Equal(["""{"mId":133,"obtainId":200,"showTime":-1}""", """{"mId":133,"obtainId":90,"showTime":-1}"""],
                wire.Take("/api").Where(body => (int)body["mId"]! == 133).Select(body => body.ToJsonString()));
            // Being offline makes the next run rely on what was stored locally, so its assertions
            // cover the saved order and the saved new marks.
            Outside.Set(Outside.Network, "offline");
        },
        game =>
        {
            Assert.Equal([First, 1, 200, 90], TitleData.titleDic.Keys);
            Assert.Equal([1, 200, 90], TitleData.TitleNewList);
            // Spoils the local copy for the following start, while the next statement restores the
            // network, so the third run has to report the damage and still end with the same
            // order.
            Store.SetText("titleDicKey", "{broken");
            Outside.Set(Outside.Network, null);
        },
        game =>
        {
            game.Run(3);
            Assert.NotEmpty(game.Reports("titleDic JSON corrupted"));
            Assert.Equal([First, 1, 200, 90], TitleData.titleDic.Keys);
        });

    [Fact]
    public void Each_world_reached_gives_its_title_and_a_letter_tells_of_the_missed_ones_once() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game);
            game.Run(1);
            Assert.Equal([First, 1], TitleData.titleDic.Keys);

            DataManager.PlayerData.CurClassicWorldID.Value = 1;
            Player.ClassicLevel.Value = 21;
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
            game.Wait("EpisodeUnlockDialog");
            Assert.Equal([First, 1, 2], TitleData.titleDic.Keys);
            game.Run(1);
            Assert.Equal(0, Letters(game));

            // A player of an earlier release, which granted none.
            TitleData.ForgetAccount();
            // Title 2 reaches the next run from the server, so it is held without being new. Level
            // 61 makes that run add 1 and 3, which are marked new and share a single letter.
            BackendFiles.Write("titles", Login.LoginID.Value, new GetTitleData { list = [new() { id = 2 }] });
            Player.ClassicLevel.Value = 61;
        },
        game =>
        {
            HomeScreen.Arrive(game, 61);
            game.Run(1);
            Assert.Equal([First, 2, 1, 3], TitleData.titleDic.Keys);
            Assert.Equal([1, 3], TitleData.TitleNewList);
            Assert.Equal(1, Letters(game));
        },
        game =>
        {
            game.Run(3);
            Assert.Equal(1, Letters(game));
        });

    [Fact]
    public void An_expired_title_is_deleted_once_even_if_the_server_goes_on_listing_it() => Play.Game(game =>
    {
        Settled(game);
        TitleData.GetReceiveData(200)!.limit = 10;
        game.Do("call title 200");
        game.Run(1);
        int end = TitleData.title_time[200];
        List<int> asked = [];
        Web.Serve(Const.Elite_ServerUrl, request =>
        {
            asked.Add(Json.Read<BaseRequestParam>(request.Text)!.mId);
            // With three dollar signs an interpolation takes three braces, so the fourth closing
            // brace is JSON and ends the entry.
            return Task.FromResult(WebAnswer.Of($$$"""{"code":200,"data":{"list":[{"id":200,"time":{{{end}}}}]}}"""));
        });

        // The end is inclusive: at exactly end seconds title 200 is still held and worn, and one
        // second later it is gone and the worn id is 0.
        foreach (var (late, worn) in new[] { (0, 200), (1, 0) })
        {
            // Clearing here leaves only the second round for the final assertion: 134 occurs once
            // between two 132 requests, although the reply lists title 200 every time.
            asked.Clear();
            Clock.SetDate(DateTime.UnixEpoch.AddSeconds(end + late));
            TitleData.GetWebTitle();
            game.Run(0.5);
            Assert.Equal((worn, worn != 0), (Player.currentTitleId.Value, TitleData.titleDic.ContainsKey(200)));
        }
        Assert.Equal([132, 134, 132], asked);
    });

    [Fact]
    public void No_shipped_title_costs_the_player_another() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        // Rows are put in directly, without the granting code, so only the refresh and the pruning
        // below could remove one.
        foreach (var row in TitleData.config.Values)
        {
            TitleData.titleDic[row.id] = row;
            TitleData.TitleNewList.Add(row.id);
        }
        TitleData.RefreshNewTitle();
        TitleData.NeatenTitleData();
        Assert.Empty(TitleData.config.Keys.Except(TitleData.titleDic.Keys));
    });

    [Fact]
    public void A_higher_title_of_a_series_retires_the_lower_ones() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        // Here 3 points to 4, but 123 points to 124 and not to 125, so the wood pair shares a
        // theme without being directly linked.
        foreach (var (id, theme) in new[] { (3, "road"), (4, "road"), (123, "wood"), (125, "wood") })
            (TitleData.config[id].theme, TitleData.config[id].next) = (theme, id + 1);
        // 125 goes in before 123 to cover the reverse order: the late, lower title ends up in
        // neither collection.
        foreach (var id in new[] { 3, 4, 125, 123 })
            TitleData.UploadConfig(id, null);
        TitleData.SaveNewTitle(3, false);
        TitleData.RefreshNewTitle();
        // Refreshing takes 3 off the new list but leaves it in titleDic; it is NeatenTitleData
        // that drops it there.
        Assert.Equal([1, 4, 125], TitleData.TitleNewList);
        Assert.Equal([First, 1, 3, 4, 125], TitleData.titleDic.Keys);
        TitleData.NeatenTitleData();
        Assert.Equal([First, 1, 4, 125], TitleData.titleDic.Keys);
    });

    [Fact]
    public void Another_account_finds_no_titles_and_no_marks() => Play.Game(game =>
    {
        Settled(game);
        foreach (var command in new[] { "title 200", "pet 1000002", "skin 5" })
            game.Do("call " + command);
        game.Run(1);
        var other = OtherAccount("""{"classicLevel":12}""", version: 50).LogIn();
        // 90 comes from this account's server list and is not new, while 1 is added during the run
        // and is.
        BackendFiles.Write("titles", other.passportId!, new GetTitleData { list = [new() { id = 90 }] });
        Login.UseAccount(other.passportId!, other.token);
        AppEngine.SyncManager.OnUserChanged();
        game.Run(3);

        Assert.Equal([First, 90, 1], TitleData.titleDic.Keys);
        Assert.Equal([1], TitleData.TitleNewList);
        // Counts cannot be negative, so a sum of 0 means both lists are empty.
        Assert.Equal(0, TitleData.PetNewList.Count + AppEngine.GetSystem<DecorationSystem>().SkinNewList.Count);
    });

    /// <summary>
    /// Counts all letters, not just those about titles, and needs the half second for the requested
    /// list to arrive.
    /// </summary>
    static int Letters(Driver game)
    {
        AppEngine.GetSystem<EmailSystem>().RequestEmailInfo();
        game.Run(0.5);
        return AppEngine.GetSystem<EmailSystem>().GetEmails()!.GetAllEmails().Count;
    }
}
