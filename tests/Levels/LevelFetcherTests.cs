/*
 * Checks the download of replaced levels from a local content server. Serve puts a file where that
 * server reads, a published LevelVersion tells which version each level should have, and the
 * result is read from the Store as Level_N. Asked records the requested paths, which shows what
 * was fetched again and what was not.
 */
using System.Text.Json.Nodes;

namespace Tovel.Tests;

public class LevelFetcherTests
{
    const string Folder = "activityfiles/TovelLevel/Release/Level/Android/EN/Main/";

    [Fact]
    public void A_replaced_level_arrives_once_and_no_rubbish_replaces_it() => Play.Game(game =>
    {
        var asked = new List<string>();
        LocalContentServer.Asked += path => asked.Add(path.Replace(Folder, ""));
        // The byte order mark in front must be gone from the stored text, which is compared with
        // the plain level below.
        Serve(3, 2, "\uFEFF" + Level(3, 2));
        Serve(6, 2, Level(6, 2));

        // Level 2 with version 0 and level 6 are not asked for. Level 3 is asked for once, as it
        // is then stored; nothing is served for level 4, so the second fetch asks again.
        RemoteValueTests.Publish(game, ("LevelVersion", """{"2":0,"3":2,"4":1,"6":2}"""));
        game.Run(1);
        Assert.Equal(Level(3, 2), Store.GetText("Level_3"));
        Assert.Equal(2, LevelFetcher.GetCachedLevel(3)!.Version);
        LevelFetcher.Fetch5Levels();
        game.Run(1);
        Assert.Equal(["3/2.txt", "4/1.txt", "4/1.txt"], asked);

        // Neither a web page nor JSON without a level may replace version 2. Each is asked for
        // anew, which makes two requests for 3/3.txt.
        foreach (var rubbish in new[] { "<html>Sign on</html>", "{}" })
        {
            Serve(3, 3, rubbish);
            RemoteValueTests.Publish(game, ("LevelVersion", """{"3":3}"""));
            game.Run(1);
            Assert.Equal(Level(3, 2), Store.GetText("Level_3"));
        }
        Assert.Equal(2, asked.Count(path => path == "3/3.txt"));
    });

    [Fact]
    public void An_interrupted_download_is_made_again() => Play.Game(game =>
    {
        Serve(2, 4, Level(2, 4));
        Outside.Set(LocalContentServer.Service, "never");
        RemoteValueTests.Publish(game, ("LevelVersion", """{"2":4}"""));
        Assert.False(Store.Has("Level_2"));

        Outside.Set(LocalContentServer.Service, null);
        LevelFetcher.Fetch5Levels();
        game.Until(() => Store.Has("Level_2"), 2);
    });

    [Fact]
    public void The_content_server_keeps_to_its_folder() => Play.Game(game =>
    {
        // The encoded slash keeps the client from resolving the two dots itself, so the path
        // reaches the server as written and must be refused there.
        Serve(1, 1, "x");
        Assert.Equal(400, game.Await(Web.Get(AppSettings.ContentServer + "/..%2Fremote-published.json")).Status);
    });

    static string Level(int number, int version)
    {
        // Only the version differs from the packed level, so the text stays a playable level.
        var level = JsonNode.Parse(Catalog.Text($"A/MainLevel_{number}.txt")!)!;
        level["Version"] = version;
        return level.ToJsonString();
    }

    static void Serve(int level, int version, string text) =>
        PrivateFiles.Write(Path.Combine(Store.Folder, "content", Folder, $"{level}/{version}.txt"), text);
}
