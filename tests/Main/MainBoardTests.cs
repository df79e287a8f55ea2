/*
 * Plays main levels through the driver that Play.Game hands to each test, and reads the outcome
 * from the shared Player, Board, Main and Store. A test with several lambdas is one player's story
 * cut by kills: each lambda but the last ends in Kill, and the next one starts from what was
 * saved. Locals do not cross that cut, so values needed later go through Keep and Kept. OpenLevel
 * and OpenBoard set the player's level themselves, so a level reached by winning has to be checked
 * before the next board is opened.
 */
using System.Text.Json.Nodes;
using Scripts_Game.Managers;
using static Tovel.Tests.Boards;
using static Tovel.Tests.MainLevels;

namespace Tovel.Tests;

/// <summary>A main level from its start to its end: tutorials, saved progress, ratings, reports and the way home.</summary>
public class MainBoardTests
{
    const string WinWindow = "ClassicWinOptDialog";

    [Fact]
    public void A_new_player_is_welcomed_led_through_the_first_word_wins_and_goes_on() => Play.Game(game =>
    {
        game.Wait("WelcomeGui");
        game.Tap("Got it");
        game.Wait("FirstWordGui");
        // The guide asks for CAT, so the X must leave no letter behind; had it been taken, the row
        // could not read CAT after the three taps.
        game.Type("X");
        foreach (char letter in "CAT")
            game.Tap($"Key_{letter}");
        game.WaitGone("FirstWordGui");
        game.Turn();
        Assert.StartsWith("CAT ", Rows);

        game.Solve();
        game.Wait(WinWindow);
        game.Wait("levelBtn", 20);
        game.Tap("levelBtn");
        game.Wait("HintPropGui", 20);
        Assert.Equal((2, 1), (Player.ClassicLevel.Value, HintBar.specificCellHint.FreeCount));
    });

    [Fact]
    public void The_first_forty_levels_explain_each_new_thing_once_and_can_all_be_won() => Play.Game(game =>
    {
        var seen = new List<string>();
        for (int level = 1; level <= 40; level++)
        {
            // The counter moves only by winning, so a level that was not won shows up here at the
            // start of the next round.
            Assert.Equal(level, Player.ClassicLevel.Value);
            // A new player is already on the board of level 1; the later boards have to be
            // entered.
            if (level > 1)
                game.EnterBoard();
            var typing = BoardCommands.StartSolving(1000);
            game.Until(() =>
            {
                // This runs on every poll, so a guide that stays open is noted just once, by
                // comparison with the last entry. A guide that came back after another one, or in
                // a later level, would be noted again and break the final comparison. The window
                // check leaves out a guide state that has nothing on screen yet.
                if (Stage.Find<ClassicUpgradeFsmManager>()?.currentState is ClassicUpgradePlayerGuideState { guide: var guide }
                    && UIManager.UIStackManager.GetLastUI(UIType.Guide) != null && seen.LastOrDefault() != $"{level} {guide}")
                    seen.Add($"{level} {guide}");
                return !typing.Running;
            }, 120);
        }
        // The lists are compared in order, so this also proves that the levels not named here show
        // no guide.
        Assert.Equal(
        [
            "1 welcome", "1 firstWord", "2 hint1", "5 rateReward", "5 rateReward2", "6 verticalWord", "10 linkWord", "13 hint2", "15 rainbow",
            "21 hint3", "22 themeWord", "22 themeWord_keyWordAmend", "26 themeWord_keyWordAnagram", "28 themeNewWord",
            "32 themeWord_keyWordMorph", "34 hint4", "37 themeWord_keyWordRelational",
        ], seen);
    });

    /// <summary>
    /// With null the level has no text at all; the other text exists but cannot be parsed. Both
    /// have to end in the same dialog.
    /// </summary>
    [Theory, InlineData(null), InlineData("{ broken")]
    public void A_missing_or_broken_level_ends_in_the_failure_dialog_and_a_home_that_works(string? file) => Play
        .Before<string?>(file => Catalog.AddKind(name => name == "A/MainLevel_14.txt" ? file : Catalog.Text(name)))
        .Game(file, (game, _) =>
        {
            Ways.SkipGuides();
            HomeScreen.Arrive(game, 14);
            game.Tap("Btn_Play");
            game.Wait("NetConnectFailDialog");
            game.Key("Escape");
            game.WaitGone("NetConnectFailDialog");

            // The catalogue still gives the bad text for level 14, so Prepare lays down a playable
            // board for it, and the same button has to open that one.
            Prepare("CAT STAR", level: 14);
            game.Tap("Btn_Play");
            game.Wait("Key_A");
            game.Expect("LEVEL 14");
        });

    [Fact]
    public void Progress_outlives_a_kill_belongs_to_its_level_and_is_gone_after_the_win() => Play.Game(game =>
    {
        game.OpenLevel(20);
        game.Solve(2);
        game.Turn();
        // Z is a wrong letter, which Rows writes in lower case. The check after the kill therefore
        // shows that wrong letters are saved as well as solved rows.
        game.Type("Z");
        game.Run(0.3);
        game.Keep("rows", Rows);
        game.Kill();
    }, game =>
    {
        game.OpenLevel(20);
        Assert.Equal(game.Kept<string>("rows"), Rows);
        Assert.Contains('z', Rows);
        game.Solve();
        game.Until(() => Board.GameFinished);
        // The kill comes as soon as the board is finished, before any window is answered, so the
        // win must already be saved by then.
        game.Kill();
    }, game =>
    {
        Assert.Equal(21, Player.ClassicLevel.Value);
        Assert.False(Store.Has("MainLevel_20.txt"));
        game.OpenLevel(21);
        string first = Board.Words[0].Answer;
        game.OpenLevel(23);
        // Plants an answer of level 21 as solved in the progress of level 23, one 1 for each
        // letter. If progress were matched by answer alone, level 21 would then open with one
        // completed row instead of none.
        Main.ProgressData!.levelData[first] = new string('1', first.Length);
        Main.SaveLocal();
        game.OpenLevel(21);
        Assert.Equal(0, Board.CompletedWordsCount);
    });

    [Theory]
    [InlineData("{ not json", "... ....")]
    [InlineData("""{ "levelData": { "CAT": "1x", "STAR": null }, "cellsState": null, "ballCells": [{ "Key": 9, "Value": 9 }] }""", "Cx. ....")]
    public void Damaged_progress_leaves_a_board_that_can_be_won(string saved, string rows) => Play.Game((saved, rows), (game, test) =>
    {
        HomeScreen.Arrive(game);
        game.Run(0.1);
        Store.SetText(PrefKeys.ClassicUpgradeLevelProgress, test.saved);
        game.OpenBoard("CAT STAR");
        Assert.Equal(test.rows, Rows);
        game.Solve();
        game.Until(() => Board.GameFinished);
    });

    [Fact]
    public void Rating_coins_are_paid_once_whatever_follows_the_tap() => Play.Game(game =>
    {
        game.OpenBoard("APPLE MOON SUN", level: 50);
        game.TypeAndWait("APPLE");
        game.TapSquare(0, 0);
        game.Expect("5 coins");
        int coins = Player.Coin.Value;
        var panel = Main.GetEntity<ClassicUpgradeQuestionRate>()!;
        // Calls both handlers directly, one after the other, as two quick taps would. Only the
        // first may pay, so the sum rises by 5 and not by 10.
        panel.OnClickFun();
        panel.OnClickBoring();
        Assert.Equal(coins + 5, Player.Coin.Value);
        game.Keep("coins", coins + 5);
        game.Kill();
    }, game =>
    {
        // After the restart the clue asks for an opinion without offering coins, and rating it
        // again, in the other order, must leave the kept sum as it is.
        game.OpenLevel(50);
        game.TapSquare(0, 0);
        game.Expect("How was this clue?");
        game.Tap("BoringBtn");
        game.Tap("FunBtn");
        Assert.Equal(game.Kept<int>("coins"), Player.Coin.Value);

        game.Key("Tab");
        Assert.Equal("MOON", Board.CurWord!.Answer);
        Assert.False(game.Shows("FunBtn"));
    });

    [Fact]
    public void A_rating_of_a_clue_that_is_gone_does_not_keep_the_win_window_away() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        // Three ratings are recorded but the board has two clues, so at least one rating finds no
        // clue. The win window must still come, and the record must be gone by then.
        Store.SetText("RateQuestionRecord", $$"""{ "Level": {{LateLevel}}, "Result": { "77": 1, "1": 0, "2": -1 } }""");
        game.OpenBoard("CAT STAR");
        game.Solve();
        game.Wait(WinWindow);
        Assert.False(Store.Has("RateQuestionRecord"));
    });

    [Fact]
    public void The_win_of_a_hard_level_reports_its_bonus_marks_the_chest_and_measures_the_pace() => Play.Game(game =>
    {
        var levels = AppEngine.GetSystem<ClassicGameSystem>();
        // Looks for a level that is both hard and its own next reward level, so that one win shows
        // the bonus and the chest together. First throws if there is none up to 200.
        int hard = Enumerable.Range(1, 200).First(level => levels.IsHardLevel(level) && levels.GetNextRewardLevel(level) == level);
        game.OpenLevel(hard);
        game.Do("service network normal");
        game.Solve();
        JsonNode? won = null;
        // Other levelPass reports may come first, so this waits for one whose status is 1.
        // Comparing as text accepts the value as a number or as a string.
        game.Until(() => (won = game.Reports("levelPass").Select(report => JsonNode.Parse(report.Parameters)!)
            .FirstOrDefault(row => $"{row["level_status"]}" == "1")) != null);

        // One point for each square plus 20 for the hard level: a board of 40 squares would report
        // 60.
        Assert.Equal($"{Board.ValidCellCount + 20}", $"{won!["get_wisdom"]}");
        Assert.Equal($"v3.0v{hard}", DataManager.PlayerData.playerGetSubWorldReward.Value);
        Assert.Single(Json.Read<List<float>>(Store.GetText("ClassicUpgradeLevelTimeRatios"))!);
    });

    [Theory, InlineData(true), InlineData(false)]
    public void The_back_button_and_the_back_key_lead_home_with_the_letters_kept(bool byKey) => Play.Game(byKey, (game, byKey) =>
    {
        HomeScreen.Arrive(game);
        game.OpenLevel(14);
        game.Type("ZZ");
        if (byKey)
            game.Key("Escape");
        else
            game.Tap("Btn_Back");
        game.Wait("Btn_Play");
        game.Tap("Btn_Play");
        game.Wait("Key_A");
        Assert.StartsWith("zz.", Rows);
    });

    [Fact]
    public void The_pet_offers_letters_after_a_wrong_answer_as_often_as_the_level_allows() => Play
        .Before(() =>
        {
            Outside.Set("ads", "fill");
            LocalRemoteConfig.Publish("EcpmIncentiveConfig", "{}");
            LocalRemoteConfig.Publish("RewardAD_ClassicInGameHintVideo",
                """{ "IsOpen": true, "BeginLevel": 5, "CD": 60, "WaitTime": 40, "WrongCount": 1, "LevelMaxCount": 3 }""");
        })
        .Game(game =>
        {
            game.OpenBoard("CROCODILE ELEPHANT");
            game.Do("service network normal");
            // Two of the three hints that LevelMaxCount allows are marked as used, which leaves
            // exactly one to be earned.
            Main.ProgressData!.hintCount = 2;
            game.Run(35);
            // Nine letters fill CROCODILE, so this counts as one wrong answer, which is all that
            // WrongCount asks for.
            game.TypeAndWait("ZZZZZZZZZ");
            game.Wait("ADHint");
            game.Tap("ADHint");
            game.Tap("Btn_Watch");
            game.Wait("Btn_Continue", 60);
            game.Tap("Btn_Continue");
            game.Until(() => Board.Words.Sum(word => word.GetCellFilled()) == 2);
            Assert.Equal(3, Main.ProgressData.hintCount);

            // Longer than both CD and WaitTime, so only the limit of three hints can still keep
            // the offer away.
            game.Run(100);
            Assert.False(game.Shows("ADHint"));
        });

    [Fact]
    public void The_pet_tells_the_answer_after_three_wrong_ones_in_an_early_level() => Play.Game(game =>
    {
        game.OpenBoard("CAT STAR", level: 3);
        game.TypeAndWait("ZZZ");
        game.TypeAndWait("ZZZ");
        game.Run(2);
        // Two wrong answers must not be enough; the third one brings the tip.
        Assert.False(Pet.isAnswerTipShow);
        game.TypeAndWait("ZZZ");
        game.Run(2);
        Assert.Contains("CAT", Pet.answerTipText!.Text);
    });

    [Theory, InlineData(false), InlineData(true)]
    public void The_game_can_play_itself_past_a_chest_and_earns_no_trophies_by_it(bool typing) => Play.Game(typing, (game, typing) =>
    {
        (Const.AutoPlay, Const.UseInput) = (true, typing);
        Player.ClassicLevel.Value = 4;
        game.EnterBoard();
        game.Until(() => Player.ClassicLevel.Value == 8, 300);
        // Levels 4 to 7 include level 6, where a player would meet the verticalWord guide, yet its
        // flag must stay unset.
        Assert.Equal((0, false), (Player.Cup.Value, Player.GuideVerticalWord.Value));
    });

    [Fact]
    public void The_worn_skin_dresses_the_next_board() => Play.Game(game =>
    {
        var skins = AppEngine.GetSystem<GameSkinSystem>();
        // Equal pairs fall together in the set, so the counts match only if no two skins share
        // both colours.
        var looks = new HashSet<(Colour, Colour)>();
        foreach (var skin in skins.AllSkins!)
        {
            skins.ApplySkin(skin.ID);
            game.OpenLevel(3);
            looks.Add((Cell(1, 0).bgImage.Foot, Keys.Node.Below<Panel>()!.Fill));
        }
        Assert.Equal(skins.AllSkins.Count, looks.Count);
    });
}
