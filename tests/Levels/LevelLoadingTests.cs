/*
 * Checks how ClassicGameSystem finds a level and what it does when a source is missing or broken.
 * A load tries the stored MainLevel_N.txt, then the downloaded Level_N, then the packed file, and
 * reports once through a callback. The tests plant texts in the Store or replace a file of the
 * Catalog, and tell by the level's id which source was used. The last tests check the worlds,
 * chests, word test groups and crossword clues that belong to the levels.
 */
using Scripts_Game.Managers;

namespace Tovel.Tests;

public class LevelLoadingTests
{
    const string Rows = """{ "id": 1, "question": "a", "answer": "AB" }, { "id": 2, "question": "b", "answer": "CD" }""";

    static ClassicGameSystem Main => AppEngine.SSystemManager.GetSystem<ClassicGameSystem>();

    /// <summary>
    /// The extra rows begin with their own comma, because they are joined straight to the two in
    /// Rows.
    /// </summary>
    static string LevelFile(int id, string more = "") => $$"""{ "id": {{id}}, "MODE": 1, "questions": [{{Rows}}{{more}}] }""";

    /// <summary>Fails unless the load answers exactly once.</summary>
    static bool Load(Driver game, int level)
    {
        // The list keeps every answer, and the game runs on for half a second after the first, so
        // a second one is caught.
        List<bool> answers = [];
        Main.LoadClassicLevel(level, answers.Add);
        game.Until(() => answers.Count > 0);
        game.Run(0.5);
        return Assert.Single(answers);
    }

    [Fact]
    public void The_first_source_that_has_a_level_wins() => Play.Game(game =>
    {
        // Level 50 lies in both stores and must give id 1, level 60 only among the downloads.
        // Level 70 is in neither, so its id 100070 shows the packed file.
        Store.SetText("MainLevel_50.txt", LevelFile(1));
        Store.SetText("Level_50", LevelFile(2));
        Store.SetText("Level_60", LevelFile(3));

        Assert.All([50, 60, 70, 13165], level => Assert.True(Load(game, level)));
        // Level 71 was never asked for, yet it is there: loading 70 also brings the next level,
        // but not the one after.
        Assert.Equal([1, 3, 100070, 100071, null], new[] { 50, 60, 70, 71, 72 }.Select(Main.GetLevelID));
        // The downloaded level has been copied to the first source.
        Assert.Equal(3, Json.Read<ClassicUpgradeLevel>(Store.GetText("MainLevel_60.txt"))!.ID);
        Assert.False(Load(game, 13166));

        // The game does not run between the call and the check, so the level must answer from
        // memory within the call. It must not be written to the Store again.
        Main.upgradeSys.DeleteCachedLevel(70);
        bool answeredAtOnce = false;
        Main.LoadClassicLevel(70, loaded => answeredAtOnce = loaded);
        Assert.True(answeredAtOnce);
        Assert.False(Store.Has("MainLevel_70.txt"));
    });

    [Fact]
    public void A_file_that_no_board_can_be_built_from_gives_way_to_the_next_source() => Play.Game(game =>
    {
        // The rows fail in turn for: text that is no JSON, no questions, a word of three letters
        // above which only two rows stand, a position of 3 where there are two rows of two
        // letters, half a position, a link to a row that isn't there, a video path that leaves its
        // folder, an id used twice, and a letter outside A to Z.
        string[] broken =
        [
            "{ not json",
            "{}",
            LevelFile(1, """, { "id": 3, "question": "c", "answer": "ACE", "VPos": [1, 1] }"""),
            LevelFile(1, """, { "id": 3, "question": "c", "answer": "AC", "VPos": [1, 3] }"""),
            LevelFile(1, """, { "id": 3, "question": "c", "answer": "AC", "VPos": [1] }"""),
            LevelFile(1, """, { "id": 3, "question": "c", "answer": "EF", "LinkIDs": [9] }"""),
            LevelFile(1, """, { "id": 3, "question": "c", "answer": "EF", "VideoName": "../store.db" }"""),
            LevelFile(1, """, { "id": 2, "question": "c", "answer": "EF" }"""),
            LevelFile(1, """, { "id": 3, "question": "c", "answer": "CAFÉ" }"""),
        ];
        foreach (var (index, text) in broken.Index())
        {
            // Steps of ten keep the cases apart, since a load also fetches the following level.
            // Both stores hold the broken text, so only the packed level can win, and it must then
            // replace the stored one.
            int level = 100 + 10 * index;
            Store.SetText($"MainLevel_{level}.txt", text);
            Store.SetText($"Level_{level}", text);
            Assert.True(Load(game, level));
            Assert.Equal(100_000 + level, Main.GetLevelID(level));
            Assert.Equal(100_000 + level, Json.Read<ClassicUpgradeLevel>(Store.GetText($"MainLevel_{level}.txt"))!.ID);
        }
    });

    [Fact]
    public void The_game_can_play_every_level_that_is_packed() => Play.Engine(_ =>
    {
        // Goes straight to FindFault instead of loading, so each packed level is checked and none
        // is replaced by another source.
        for (int level = 1; level <= ClassicUpgradeLevelSystem.LastLevel; level++)
            Assert.Null(Json.Read<ClassicUpgradeLevel>(Catalog.Text($"A/MainLevel_{level}.txt"))!.FindFault());
    });

    [Theory, InlineData(null), InlineData("{ broken"), InlineData("{}")]
    public void A_level_without_a_sound_file_fails_once_and_the_next_one_loads(string? file) => Play
        .Before<string?>(file => Catalog.AddKind(name => name == "A/MainLevel_20.txt" ? file : Catalog.Text(name)))
        .Game(file, (game, _) =>
        {
            // The failure must leave nothing in the Store and must not block the next load.
            Assert.False(Load(game, 20));
            Assert.False(Store.Has("MainLevel_20.txt"));
            Assert.True(Load(game, 21));
        });

    [Fact]
    public void The_switch_to_the_second_set_empties_the_memory_and_leaves_every_level_playable() => Play.Game(game =>
    {
        Assert.True(Load(game, 5));
        LocalRemoteConfig.Publish("LevelOptConfig", """{ "OpenNewLevel": true }""");
        game.Until(() => LevelOptConfig.Config.OpenNewLevel);

        // The level loaded before the switch must be forgotten, or the player would get one from
        // the old set.
        Assert.Null(Main.GetLevelID(5));
        Assert.True(Load(game, 5));
        Assert.True(Load(game, 20));
    });

    [Theory, InlineData(null), InlineData("{ broken")]
    public void Without_worlds_the_game_starts_and_a_load_fails_instead_of_waiting(string? worlds) => Play
        .Before<string?>(worlds => Catalog.AddKind(name => name == "WorldAndroidA.txt" ? worlds : Catalog.Text(name)))
        .Game(worlds, (game, _) =>
        {
            Assert.False(Load(game, 1));
            Assert.Equal("unknown", Main.GetAbTestSpecialId());
            // An empty list of errors passes too. Errors of other kinds do not.
            Assert.All(game.Errors(), error => Assert.Contains("Json", error));
        });

    [Fact]
    public void Missing_pictures_fail_a_level_once_for_each_caller() => Play.Game(game =>
    {
        const string pictured = """, { "id": 3, "question": "c", "answer": "EF", "SpriteName": "NAME" }""";
        // The same row is used with a picture that exists and with one that doesn't, so only the
        // picture decides. It is the third row, hence Questions[2].
        Store.SetText("Level_30", LevelFile(1, pictured.Replace("NAME", "items/coin")));
        Assert.True(Load(game, 30));
        Assert.NotNull(Main.upgradeSys.GetLevel(30)!.Questions[2].ImageSprite);

        Store.SetText("Level_40", LevelFile(1, pictured.Replace("NAME", "nowhere.png")));
        Assert.False(Load(game, 40));
        Assert.Null(Main.GetLevelID(40));
        Assert.Contains(game.Errors(), error => error.Contains("40关图片或URL不存在"));

        // Two pictures are missing in one level, yet each caller may hear of it only once. The
        // answers are sorted because their order of arrival doesn't matter. LoadLocalRes answers
        // true even here.
        const string twoMissing = """{ "Questions": [{ "SpriteName": "x.png" }, { "SpriteName": "y.png", "VideoName": "../z" }] }""";
        var cross = Json.Read<ClassicCrossLevel>(twoMissing)!;
        List<string> answers = [];
        cross.LoadWebRes(loaded => answers.Add($"first {loaded}"));
        cross.LoadWebRes(loaded => answers.Add($"second {loaded}"));
        cross.LoadLocalRes(loaded => answers.Add($"local {loaded}"));
        Json.Read<CrossLevelEntity>(twoMissing)!.LoadOnLineImage(loaded => answers.Add($"elite {loaded}"));
        game.Run(5);
        Assert.Equal(["elite False", "first False", "local True", "second False"], answers.Order());
    });

    [Fact]
    public void Worlds_chests_and_hard_levels_agree_from_the_first_level_to_the_last() => Play.Game(game =>
    {
        // Level 20 ends world 1 and 21 begins world 2. Levels past 13165 belong to world 85,
        // however high they are.
        Assert.Equal([1, 1, 2, 84, 85, 85], new[] { 1, 20, 21, 13165, 13166, 99_999 }.Select(level => Main.GetClassicWorld(level)!.ID));
        // Level 23 is the third of the package 21 to 25, which bears the id of its last level.
        Assert.Equal((100025, 3), (Main.GetClassicPackage(23)!.CardLevelID, Main.GetClassicPackage(23)!.GetLevelSerialNum(23)));
        Assert.Equal([false, true, false, true], new[] { 7, 27, 41, 42 }.Select(Main.IsHardLevel));
        // A level at the end of a chapter is its own next reward level, as 5 is. After the last
        // level there is none, which gives 0.
        Assert.Equal([5, 5, 10, 13165, 0], new[] { 1, 5, 6, 13165, 13166 }.Select(Main.GetNextRewardLevel));
        Assert.Equal(["2001", "2101", "1"], new[] { 5, 20, 13166 }.Select(Main.GetSubWorldRewardId));

        // Level 10 ends a chapter: with moving it counts as full, 5 of 5, without it as the start
        // of the next, 0 of 5. Level 12 is the second of 11 to 15. No chapter follows 13165, so
        // the total is 0.
        foreach (var (level, moving, expected) in new[] { (10, true, (5, 5)), (10, false, (0, 5)), (12, true, (2, 5)), (13165, false, (0, 0)) })
        {
            Main.GetSubWorldBoxProgress(level, out int current, out int total, moving);
            Assert.Equal(expected, (current, total));
        }
        foreach (var world in game.Await(Main.GetClassicWorldContainer())!.dataList)
        {
            Assert.True(Art.Exists(world.HomeImage), world.HomeImage);
            Assert.True(Catalog.Load<SoundClip>(world.HomeMusic) != null && Catalog.Load<SoundClip>(world.BGMusic) != null, world.Name);
        }
    });

    /// <summary>
    /// The history lists versions split by bars, and 4.1.0 decides although 4.6.0 came later. The
    /// parts are compared as numbers: as text, 4.10.0 would come before 4.2.2. A version of two
    /// parts, such as 3.9, does not count as older.
    /// </summary>
    [Theory, InlineData("4.2.1", true), InlineData("00|4.1.0|4.6.0", true)]
    [InlineData("4.2.2", false), InlineData("4.10.0", false), InlineData("3.9", false)]
    public void Only_installs_older_than_the_word_test_skip_it(string history, bool older) =>
        Assert.Equal(older, ClassicUpgradeLevelSystem.BeganBeforeWordTest(history));

    [Fact]
    public void A_new_player_gets_a_word_test_group_from_the_server_and_keeps_it() => Play.Game(game =>
    {
        game.Until(() => Store.GetText("WordTestAB") == "A");
        // A group that is already stored wins over one that arrives later.
        AppEngine.SSystemManager.GetSystem<TestABWordLibSystem>().SetADAB("B");
        Assert.Equal("A", Store.GetText("WordTestAB"));
    });

    [Fact]
    public void A_crossword_finds_its_circles_and_related_clues()
    {
        // Two tags share one cell, which answers with "12". A clue related to "12" is also found
        // by "1" alone. Seq joins the number with a for horizontal clues and d for others. Related
        // clues come in the order of the crossword, not of the text, and the unknown 9a is
        // skipped.
        var level = Json.Read<ClassicCrossLevel>("""
            { "CircleCells": { "12": [{ "row": 0, "col": 1 }], "1": [{ "row": 0, "col": 1 }] },
              "Questions": [{ "Number": 3, "Horizontal": true, "RelatedCircleTag": "12" }, { "Number": 3 }, { "Number": 5 }] }
            """)!;
        Assert.Equal(("12", null), (level.GetCellCircleTag(0, 1), level.GetCellCircleTag(1, 0)));
        Assert.Equal("3a", Assert.Single(level.GetCircleCellRelatedQues("1")).Seq);
        Assert.Equal(["3a", "5d"], level.GetRelatedQues("5d;9a;3a").Select(clue => clue.Seq));
    }
}
