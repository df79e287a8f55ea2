/*
 * Checks what surrounds the typing: bees and balls that fill letters and pay coins, the guides
 * that cover the board, the pet's offers, and how a board scene is built, dropped or refused.
 * Tests of guides call Prepare, then reset a guide's flag in Player, and only then EnterBoard,
 * because Prepare skips the guides. Where a guide is expected to open, the tests wait for it by
 * name instead of for the player's turn. The rest open a board, or start from the home screen, and
 * act on the live objects found through Boards.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Bees, the pet, the guides, and the making of the scene.</summary>
public class CompanionTests
{
    [Fact]
    public void Bees_wait_for_their_guide_are_paid_at_the_end_and_each_coin_pays_once() => Play.Game(game =>
    {
        Prepare("SWAN KITE BIRD MOTH");
        (Player.Bee.Value, Player.GuideBeeUse.Value, Player.Hint1.Value) = (5, false, 1);
        game.EnterBoard();
        game.Wait("BeeInGameGui");
        game.Run(3);
        // Three seconds with the guide open change nothing: the bees start only after Enter.
        Assert.Equal(".... .... .... ....", Rows);
        game.Key("Enter");
        game.Until(() => Board.Cells.Any(cell => cell.BeeCoin));
        // The first coin is on the board, yet the stock still reads 5. The three bees are taken
        // off by the time the player's turn comes.
        Assert.Equal(5, Player.Bee.Value);
        game.Turn();
        Assert.Equal(2, Player.Bee.Value);
        var visited = Board.Words.FindAll(word => word.CellsState == "0111" && word.StateInfo == "1000");
        Assert.Equal(3, visited.Count);

        // A hint on the last open square fixes that square twice in one frame.
        int coins = Player.Coin.Value;
        game.Tap(visited[0].Cells[1].Node);
        // The first letter came with the bee, so the slice [1..3] types the two middle ones and
        // leaves the last square open for the hint.
        game.Type(visited[0].Answer[1..3]);
        game.Drag("Hint1", At(visited[0].Index, 3));
        game.Turn();
        Assert.True(visited[0].IsComplete);
        // Three squares pay one coin each, two typed and one filled by the hint; fixing the last
        // one twice must not make it four.
        Assert.Equal((coins + 3, 3), (Player.Coin.Value, Manager.GameProgressData!.preBeeCoinCount));
    });

    [Fact]
    public void A_ball_fills_its_letter_everywhere_and_pays_where_that_is_known() => Play.Game(game =>
    {
        game.OpenBoard("SWAN CAT HAT");
        // The ball lies on the A of SWAN. CAT lacks only its A and is completed by it; HAT has its
        // A already, and that one pays the single coin.
        Cell(0, 2).BallFlag = true;
        foreach (var cell in new[] { Cell(1, 0), Cell(1, 2), Cell(2, 1) })
            cell.SetFilled();
        int coins = Player.Coin.Value;
        game.TypeAndWait("SWAN");
        Assert.Equal("SWAN CAT .A.", Rows);
        Assert.True(Board.Words[1].IsComplete);
        Assert.Equal(coins + 1, Player.Coin.Value);
    });

    [Theory, InlineData(true), InlineData(false)]
    public void The_first_guide_leads_through_the_first_word_key_by_key(bool byKeys) => Play.Game(byKeys, (game, byKeys) =>
    {
        game.Wait("WelcomeGui");
        game.Run(0.5);
        if (byKeys)
            game.Key("Enter");
        else
            game.Tap("GotBtn");
        game.Wait("FirstWordGuide");
        // None of these keys may end the guide or move the cursor from the first square.
        game.Keystrokes("Escape Q Backspace Tab");
        Assert.Equal((0, 0), Cursor);
        foreach (char letter in Board.Words[0].Answer)
        {
            game.Run(0.3);
            var key = Keys.GetOneKey($"{letter}")!.Node;
            // Of the whole keyboard only the key of the next letter can be reached, so the loop
            // has to follow the order of the answer.
            Assert.Equal([key], Keys.Node.AllBelow<KeyboardOneKey>().Select(one => one.Node).Where(Input.CanReach));
            Assert.True(key.LayoutBox.Contains(Stage.Find<FirstWordGuide>()!.hand.LayoutPosition));
            if (byKeys)
                game.Key($"{letter}");
            else
                game.Tap(key);
        }
        game.Turn();
        Assert.True(Board.Words[0].IsComplete && UIManager.isEmpty());
        Assert.False(DataManager.ProcessData.inFirstGuide);
    });

    [Theory, InlineData(0.0), InlineData(0.35)]
    public void The_guide_of_a_new_hint_lets_the_player_try_it_for_free(double held) => Play.Game(held, (game, held) =>
    {
        Prepare("SWAN HONEY", level: 13);
        Player.GuideHint2Unlock.Value = false;
        game.EnterBoard();
        game.Wait("CommHintUseGuide");
        game.Expect("eraser");
        // Held for 0 seconds this is a tap, for 0.35 a longer press; after both, the hint must
        // still be ready for the tap on HONEY.
        game.Hold("Hint2", held);
        game.Run(0.6);
        game.Tap(At(1, 0));
        game.Turn();
        Assert.Equal((2, 200), (Board.Words[1].GetCellFilled(), Player.Coin.Value));
    });

    [Fact]
    public void The_guide_to_coins_on_a_word_can_be_passed_by_keys_alone() => Play.Game(game =>
    {
        Prepare("SWAN HONEY KITE", level: 61);
        Player.GuideRateReward.Value = false;
        game.EnterBoard();
        game.Turn();
        // Type and not TypeAndWait, because the guide opens over the board and the wait for the
        // player's turn would run out.
        game.Type("SWAN");
        var frame = game.Wait("RateRewardGuide").Get<RateRewardGuide>()!.arrowTarget!;
        game.Run(1);
        // The frame has to be centred on the solved word, within half a unit.
        Assert.Equal(Board.Words[0].ValidCells.Average(cell => cell.TouchBox.Middle.X), frame.LayoutBox.Middle.X, 0.5);
        game.Key("Enter");
        game.Wait("PlayWordRewardCoinGui2");
        Assert.Equal(0, Board.CurWord!.Index);
        game.Run(0.5);
        game.Key("Enter");
        // Turn would also ask for keys within reach, and they are still covered here, so only the
        // state is awaited.
        game.Until(() => Manager.StateMachine.IsInPlayingState);

        // The rating of the solved word now covers the keys.
        game.Key("Tab");
        game.Turn();
        Assert.Equal((1, 0), Cursor);
    });

    [Fact]
    public void A_guide_tells_its_opener_once_however_it_ends() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        // Gui1 reports one ending, either got or closed, while Gui3 reports got and then closed.
        // Without a target the opener must still hear closed, or it would wait for an answer that
        // never comes.
        foreach (var (name, gotIt, target, expected) in new (string, bool, Node?, string)[]
        {
            ("ClassicUpgradeGui1", true, Cell(0, 0).Node, "got"),
            ("ClassicUpgradeGui1", false, Cell(0, 0).Node, "closed"),
            ("ClassicUpgradeGui1", false, null, "closed"),
            ("ClassicUpgradeGui3", true, Cell(0, 0).Node, "got closed"),
            ("ClassicUpgradeGui3", false, Cell(0, 0).Node, "closed"),
        })
        {
            var told = new List<string>();
            var guide = game.Open(name, new GuideParam(new UILayerTarget(target), () => told.Add("got"), () => told.Add("closed"), null));
            if (gotIt)
                game.Tap("GotBtn");
            else
                guide?.Close();
            game.Run(0.5);
            Assert.Equal(expected, string.Join(' ', told));
            // The target's own Order is unset again, and the A key can be touched, so nothing of
            // the guide is left over the board.
            Assert.True(target?.Order == null && Input.CanReach(Keys.GetOneKey("A")!.Node));
        }
        game.Errors();
    });

    [Theory, InlineData(false), InlineData(true)]
    public void A_tap_on_the_pet_wins_only_for_developers(bool develop) => (develop ? Play.Develop : new Setup()).Game(develop, (game, develop) =>
    {
        game.OpenBoard("SWAN HONEY");
        game.Tap(Pet.root.Node);
        Assert.Equal(PetBase.PetStates.click, Pet.root.States!.currentPetStates);
        // The same tap finishes the board in the developer setup and only sets off the pet's click
        // animation in the usual one.
        Assert.Equal(develop, Board.GameFinished);
        game.Until(() => Pet.root.States.currentPetStates == PetBase.PetStates.Idle, 3);
    });

    [Fact]
    public void The_short_offer_comes_by_the_offers_taken_before() => Play.Engine(_ =>
    {
        Store.SetInt("MainLevelHintCount_8", 1);
        Store.SetInt("MainLevelHintCount_9", 2);
        // The counts kept for levels 8 and 9 decide for level 10. With an upper limit of 1.5 they
        // pick the second number, 2; with the limit lowered to 1 they exceed each range and the
        // usual 7 stays. Level 3 has too few levels before it for a levelCount of 3 and gets 7 as
        // well.
        Assert.Equal(2, BasePetWithVideo.ShortOfferNumber(10, usual: 7, levelCount: 3, [0.5f, 1.5f], [1, 2]));
        Assert.Equal(7, BasePetWithVideo.ShortOfferNumber(10, usual: 7, levelCount: 3, [0.5f, 1], [1, 2]));
        Assert.Equal(7, BasePetWithVideo.ShortOfferNumber(3, usual: 7, levelCount: 3, [0.5f, 1.5f], [1, 2]));
        // An entry that is not a pair of numbers is dropped, and the pairs around it are kept.
        Assert.Equal([(10, 1), (50, 2)], BasePetWithVideo.ParseLetterCounts("10,1|bad|50,2"));
    });

    [Fact]
    public void A_scene_that_fails_says_so_and_one_that_comes_late_is_dropped() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        var play = Stage.Find<GamePlay>()!;
        var answers = new List<bool>();
        play.DestroyGame();
        // With the resources released the scene has to load again, which lets DestroyGame come in
        // between. The late scene must then neither appear nor answer.
        ResourceManager.ReleaseAll();
        play.CreatGame(answers.Add);
        play.DestroyGame();
        game.Run(1);
        Assert.Empty(play.Node.Children);
        Assert.Empty(answers);

        var skin = AppEngine.GetSystem<Scripts_Game.Managers.GameSkinSystem>().CurSkin;
        skin.ClassicUpgradeCell = "NoSuchCell.prefab";
        play.CreatGame(answers.Add);
        game.Run(1);
        skin.ClassicUpgradeGame = "NoSuchScene.prefab";
        play.CreatGame(answers.Add);
        game.Run(1);
        DataManager.ProcessData._GameMode = GameMode.None;
        // No Run follows, so the refusal of a mode without a board has to arrive within the call
        // itself.
        play.CreatGame(answers.Add);
        Assert.Equal([false, false, false], answers);
        Assert.Empty(play.Node.Children);
        game.Errors();
    });

    [Fact]
    public void A_record_of_the_crossword_line_plays_the_usual_levels() => Play.Game(game =>
    {
        HomeScreen.Arrive(game, 14);
        Player.GameMode.Value = 2;
        game.Tap("Btn_Play");
        game.UntilPlaying();
        Assert.IsType<ClassicUpgradeGameManager>(Manager);
    });

    [Theory, InlineData("Btn_Play"), InlineData("levelBtn")]
    public void A_board_that_cannot_be_built_leads_home_to_a_message(string way) => Play.Game(way, (game, way) =>
    {
        game.OpenBoard("SWAN HONEY", level: 2);
        if (way == "Btn_Play")
            game.Key("Escape");
        else
            Manager.WinGame(true);
        game.Wait(way, 60);
        // Set only now, because the first board had to be built for the player to leave it by
        // Escape or by a win.
        AppEngine.GetSystem<Scripts_Game.Managers.GameSkinSystem>().CurSkin.ClassicUpgradeGame = "NoSuchScene.prefab";
        game.Tap(way);
        game.Wait("NetConnectFailDialog");
        game.Run(1);
        Assert.True(MainSceneDirector.Instance!.IsInHome() && !game.Shows("GameLoadingWindow"));
        game.Errors();
    });

    [Fact]
    public void The_plain_boards_pet_offers_after_a_long_stay_and_brings_letters_for_a_video() => Play.Game(game =>
    {
        game.AtHome(14);
        Prepare("PLANET GARDEN WINDOW CASTLE");
        game.StartLevel();
        game.UntilPlaying();
        var progress = (BoardProgressData)Manager.BaseProgressData!;
        var pet = new Node("PlainPet", Manager.Node).Add<ClassicPet>();
        pet.GameManager = Manager;
        pet.Init();
        pet.CheckByTime();
        // The flag is true while the pet rests and false while it makes its offer, which the stay
        // of 1000 brings about.
        Assert.True(pet.petActiveState);
        Manager.GameTempData.StayTime = 1000;
        pet.CheckByTime();
        Assert.False(pet.petActiveState);

        pet.ClickADHintBtn();
        game.Tap("Btn_Watch");
        game.WatchToEnd();
        game.Run(3);
        // One video brings two letters but counts as one hint, and afterwards the pet rests again.
        Assert.Equal((2, 1, true), (Rows.Count(char.IsUpper), progress.hintCount, pet.petActiveState));
    });

    [Fact]
    public void Time_away_and_a_clock_set_back_do_not_count_as_play() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        var report = Manager.GameTempData;
        double before = report.TimeSpent.TotalSeconds;
        Stage.Focus(false);
        game.Do("clock +600");
        Stage.Focus(true);
        game.Run(3);
        // The ten minutes without focus are left out, and only the three seconds run afterwards
        // remain.
        Assert.InRange(report.TimeSpent.TotalSeconds - before, 2.9, 3.2);
        Clock.Shift(TimeSpan.FromHours(-2));
        // A clock set back two hours gives zero and not a negative time.
        Assert.Equal(TimeSpan.Zero, report.TimeSpent);
    });
}
