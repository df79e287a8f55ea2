/*
 * Walks through the windows around the shelf's crosswords: the list of volumes, a volume with its
 * levels and gifts, the win, unlocking, and the announcement of new volumes. Tests write a
 * volume's progress with Set, open its window with OpenVolume and read the outcome from the
 * window, the player's purse and LevelsOf. Set has to come before the window is opened. Several
 * tests kill the game or press a second button in the middle of a payment, to show that it is made
 * exactly once.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class ShelfTests
{
    /// <summary>
    /// One digit stands for each of the twelve levels: 0 is locked, 1 is open and 2 is passed. A
    /// fresh volume thus begins with two open levels.
    /// </summary>
    const string Fresh = "110000000000", Finished = "222222222222";

    static EliteSystem Shelf => AppEngine.GetSystem<EliteSystem>();

    static HappinessSelectDialog Volume => Stage.Find<HappinessSelectDialog>()!;

    static string LevelsOf(int volume) => EliteSystem.Progress.GetElitePref(volume).levelStatus;

    /// <summary>
    /// The rewards are three digits, one for each gift of the volume, with 1 for a gift that was
    /// taken.
    /// </summary>
    static void Set(int volume, string levels, string rewards = "000") =>
        EliteSystem.Progress.AddElitePref(volume, new() { levelStatus = levels, rewardStatus = rewards });

    /// <summary>
    /// The window shows whichever volume is current, so the id is set before it opens.
    /// </summary>
    static void OpenVolume(Driver game, int volume)
    {
        Shelf.currentWordID = volume;
        game.Open("HappinessSelectLevelDialog");
        game.Idle();
    }

    /// <summary>
    /// Searches the stage at each call, because the books are not the same objects once the list
    /// has been closed and opened again.
    /// </summary>
    static MagazingBook Book(int volume) => Stage.FindAll<MagazingBook>().Find(book => book.elitedata.id == volume)!;

    [Fact]
    public void The_shelf_shows_every_volume_with_its_marks_and_opens_at_the_one_in_play() => Play.Game(game =>
    {
        Arrive(game, 60);
        // Three states side by side: volume 27 is unfinished with a gift waiting, 12 is finished
        // with its third gift still to take, and 11 is finished with nothing left.
        Set(27, "222222222200", "000");
        Set(12, Finished, "110");
        Set(11, Finished, "111");
        Set(5, "210000000000");
        game.Open("MagazineListDialog");
        game.Idle();

        Assert.Equal(Enumerable.Range(1, 27).Reverse(), Stage.FindAll<MagazingBook>().Select(book => book.elitedata.id));
        // Books stand two in a row, and 27 = 13 * 2 + 1 leaves a single one for the last row.
        // Distinct keeps the order of first sight, so full rows come first.
        Assert.Equal([2, 1], Stage.FindAll<MagazingBookItem>().Select(row => row.bookContent.Children.Count).Distinct());
        Assert.Equal((true, "+1", false), (Book(27).reward.Active, Book(27).rewardNum.Text, Book(27).newMark.Active));
        Assert.Equal((true, true, false), (Book(12).finishedMark.Active, Book(12).rewardTitle.Active, Book(12).newMark.Active));
        Assert.Equal((true, false, false), (Book(11).finishedMark.Active, Book(11).rewardTitle.Active, Book(11).reward.Active));
        Assert.True(Book(4).newMark.Active && Book(27).IsInPlay);

        // A book that was opened is put back where it was, without its mark.
        game.Do("wheel Shelf -100");
        game.Idle();
        // Noted after scrolling and before the book opens, to be compared when the list is back.
        float place = Stage.Find<MagazineDialog>()!.shelf.Position;
        Book(4).ClickBook();
        game.Wait("HappinessSelectDialog");
        game.Idle();
        game.Key("Escape");
        game.Wait("MagazineDialog");
        game.Idle();
        Assert.Equal((place, false, true), (Stage.Find<MagazineDialog>()!.shelf.Position, Book(4).newMark.Active, Book(4).IsInPlay));
    });

    [Fact]
    public void A_win_pays_once_and_its_stars_climb_into_the_volume() => Play.Game(
        game =>
        {
            Arrive(game, 60);
            // Four levels passed and the fifth open, which makes four stars.
            Set(3, "222210000000");
            OpenVolume(game, 3);
            Assert.Equal("4", Volume.currentStars.Text);
            game.Key("Escape");
            game.Idle();

            Shelf.currentLevelID = 5;
            int trophies = Player.Cup.Value;
            game.Open("CrossWinDialog", 40);
            // Trophies and the passed level are booked as soon as the window is open, before the
            // player presses anything.
            Assert.Equal((trophies + 40, "222220000000"), (Player.Cup.Value, LevelsOf(3)));
            game.Tap("CONTINUE");
            game.Wait("HappinessSelectDialog", 20);
            // The volume first shows the old count and then climbs. The fifth level is worth two
            // stars, so 4 becomes 6.
            Assert.Equal("4", Volume.currentStars.Text);
            game.Run(2.5);
            Assert.Equal(("6", true), (Volume.currentStars.Text, Volume.rights[0].Active));
            game.Keep("trophies", Player.Cup.Value);
            game.Kill();
        },
        game =>
        {
            Arrive(game, 60);
            // The shelf stands on the Events tab.
            game.Tap("Tab_Events");
            game.Run(1);
            (Shelf.currentWordID, Shelf.currentLevelID) = (3, 5);
            // The same win is shown once more for a level that is already passed, so the trophies
            // must stay as they were kept.
            game.Open("CrossWinDialog", 40);
            Assert.Equal((game.Kept<int>("trophies"), "222220000000"), (Player.Cup.Value, LevelsOf(3)));
            game.Tap("CONTINUE");
            game.Wait("HappinessSelectDialog", 20);
            game.Idle();

            // What else home has to say waits until the player is back from the next level.
            AppEngine.GetSystem<CupWeeklyPlaySystem>().showRewardDialog = true;
            game.Tap("Level1");
            game.Until(() => Stage.Find<CrossGameManager>() != null, 20);
            game.Run(1);
            // The flag is still set, so home did not use up its message on the way into the level.
            Assert.True(AppEngine.GetSystem<CupWeeklyPlaySystem>().showRewardDialog);
        });

    [Fact]
    public void The_bar_reaches_each_reward_at_its_mark() => Play.Game(game =>
    {
        Arrive(game, 60);
        // Round marks make the shares below easy to work out; they change only the settings of the
        // running game.
        var config = Shelf.currentConfig!;
        (config.unlock1, config.unlock2, config.unlock3) = (10, 20, 30);
        OpenVolume(game, 1);
        // The gifts sit at 0.305, 0.633 and 1 of the bar, and the stars between two marks are
        // spread evenly. Five stars are half of the way to the first, 0.305 / 2 = 0.1525, and 15
        // lie midway between 0.305 and 0.633, at 0.469. Beyond the last mark the bar stays full.
        foreach (var (stars, share) in new[] { (0, 0), (5, 0.1525f), (10, 0.305f), (15, 0.469f), (20, 0.633f), (25, 0.8165f), (30, 1), (36, 1) })
            Assert.Equal(share, Volume.GetTargetFloat(stars), 0.0001f);
    });

    [Fact]
    public void Each_reward_pays_once_whatever_happens_to_its_window() => Play.Game(
        game =>
        {
            Arrive(game, 60);
            Set(2, Finished);
            int coins = Player.Coin.Value, hints = Player.Hint2.Value;
            foreach (string gift in new[] { "Gift1", "Gift2", "Gift3" })
            {
                OpenVolume(game, 2);
                game.Tap(gift);
                // A second click right after the tap, which must not pay the same gift again.
                Stage.FindAll<HappinessDialogItem>().ForEach(item => { if (item.Node.Name == gift) item.Click(); });
                // Neither the main button nor the back key leads away before the reward is shown.
                game.Key("Enter");
                game.Key("Escape");
                game.Run(1.5);
                Assert.NotNull(UIManager.GetUI(HappinessSelectDialog.Window));
                // Throws the windows away, whatever they still had to show; the gift must be paid
                // all the same.
                UIManager.CloseAll();
            }
            Assert.Equal((coins + 50, hints + 1, true), (Player.Coin.Value, Player.Hint2.Value, TitleData.titleDic.ContainsKey(86)));
            game.Keep("coins", Player.Coin.Value);
            game.Kill();
        },
        game =>
        {
            Arrive(game, 60);
            OpenVolume(game, 2);
            game.Tap("Gift1");
            game.Run(2);
            // A gift that was taken before the kill pays nothing more, and its volume stays open.
            Assert.Equal((game.Kept<int>("coins"), "111", true), (Player.Coin.Value, EliteSystem.Progress.GetElitePref(2).rewardStatus, game.Shows("HappinessSelectDialog")));
        });

    [Fact]
    public void A_locked_level_costs_a_ticket_or_coins() => Play.Game(game =>
    {
        Arrive(game, 60);
        (Player.EliteTicket.Value, Player.Coin.Value) = (1, 49);
        OpenVolume(game, 1);
        game.Tap("Level5");
        game.Until(() => Stage.Find<CrossGameManager>() != null, 20);
        // With a ticket in hand the level opens without a question. The ticket is used, the 49
        // coins are not asked for, and the fifth digit turns to 1.
        Assert.Equal((0, "110010000000"), (Player.EliteTicket.Value, LevelsOf(1)));

        Return(game);
        OpenVolume(game, 1);
        game.Tap("Level6");
        game.Wait("CrossUnlockDialog");
        game.Idle();
        game.Tap("Btn_Coins");
        game.Expect("Coin Not Enough!");
        game.Run(3);
        // The price is 50, so 49 coins were one short. With 149 a double payment would leave 49
        // instead of 99 and be noticed.
        Player.Coin.Value = 149;
        game.Tap("Btn_Coins");
        game.Run(0.2);
        // While the first payment is under way, a second click and the back key come in. The coins
        // still read 149 at that moment and are taken later, once.
        Stage.Find<CrossUnlockDialog>()!.OnClickCoin();
        game.Key("Escape");
        Assert.Equal(149, Player.Coin.Value);
        game.Until(() => Stage.Find<CrossGameManager>() != null, 20);
        Assert.Equal((99, "110011000000"), (Player.Coin.Value, LevelsOf(1)));

        // Who declines may choose another level.
        Return(game);
        OpenVolume(game, 1);
        game.Tap("Level7");
        game.Wait("CrossUnlockDialog");
        game.Idle();
        game.Key("Escape");
        game.WaitGone("CrossUnlockDialog");
        game.Idle();
        game.Tap("Level1");
        game.Until(() => Stage.Find<CrossGameManager>() != null, 20);
        // Declining costs nothing, and level 1 was open already.
        Assert.Equal(99, Player.Coin.Value);
    });

    [Fact]
    public void A_video_opens_a_locked_level_only_when_it_was_watched() => Play.Game(game =>
    {
        game.AtHome(60);
        // Without a ticket the window with the choice of payment has to come.
        Player.EliteTicket.Value = 0;
        OpenVolume(game, 1);
        game.Tap("Level9");
        game.Wait("CrossUnlockDialog");
        game.Idle();
        game.Tap("Btn_Video");
        // Starting the video is not enough: the level is still locked until it has been watched.
        Assert.Equal(Fresh, LevelsOf(1));
        game.WatchAd();
        game.Until(() => Stage.Find<CrossGameManager>() != null, 60);
        Assert.Equal("110000001000", LevelsOf(1));
    });

    [Fact]
    public void A_level_that_cannot_be_read_leaves_a_playable_game() => Play.Game(game =>
    {
        Arrive(game, 60);
        // A volume is made up under an id for which no level can be loaded. Its progress is set to
        // fresh so that the first level is open and can be tapped.
        Set(99, Fresh);
        Shelf.currentConfig!.Words.Add(new() { id = 99, stars = "1", img = "worlds/harbour" });
        OpenVolume(game, 99);
        game.Tap("Level1");
        game.Wait("NetConnectFailDialog", 10);
        game.Key("Escape");
        game.Idle();
        Assert.True(MainSceneDirector.Instance!.IsInHome() && UIManager.isEmpty());
    });

    [Fact]
    public void A_new_volume_is_announced_once_and_a_kill_costs_none_of_its_tickets() => Play.Game(
        game =>
        {
            Arrive(game, 60);
            var volumes = Shelf.GetAllSubWorld()!;
            int shown = Shelf.currentConfig!.showTime * 3600;
            // Lets the first volume begin the given number of seconds ago, or in the future when
            // the number is negative, and asks whether it counts as new.
            bool IsNewAfter(int seconds)
            {
                volumes[0].startTime = XUtils.GetRealTimeStamp() - seconds;
                return Shelf.CanShowNew();
            }
            // Not before the start, still at the very end of the time shown, no longer a minute
            // later. The closing 60 also leaves the first volume newly begun, which the next
            // checks need.
            Assert.Equal([false, true, false, true], new[] { -60, shown, shown + 60, 60 }.Select(IsNewAfter));

            // Those of the coming months wait for their day, and volume 1 was not announced by volume 11.
            Player.EliteTicketReward.Value = "11.";
            Assert.Equal(1, Shelf.GetCanNewSubWorld()!.id);
            volumes[1].startTime = volumes[0].startTime;
            // With both begun at the same time, the later volume goes first.
            Assert.Equal(2, Shelf.GetCanNewSubWorld()!.id);
            Player.EliteTicketReward.Value = "2.";

            Player.EliteTicket.Value = 0;
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
            game.Wait("CrossNewComingDialog", 10);
            // Kept before anything is claimed, so that the next run can show that the promised
            // tickets arrived in spite of the kill.
            game.Keep("tickets", Stage.Find<CrossNewComingDialog>()!.rewardTicketCountText.Text);
            game.Kill();
        },
        game =>
        {
            Arrive(game, 60);
            Assert.InRange(Player.EliteTicket.Value, 7, 8);
            Assert.Equal(game.Kept<string>("tickets"), $"x{Player.EliteTicket.Value}");
            var volumes = Shelf.GetAllSubWorld()!;
            // Zero means begun long ago. This volume was announced before the kill and is not
            // offered again, while the third one, given the same start below, still is.
            volumes[0].startTime = 0;
            Assert.Null(Shelf.GetCanNewSubWorld());

            bool? answer = null;
            game.Open("EliteLevelStartDialog", new Action<bool>(yes => answer = yes));
            game.Idle();
            // With nothing to announce, the window answers no by itself and leaves nothing open.
            Assert.Equal((false, true), (answer, UIManager.isEmpty()));

            volumes[2].startTime = 0;
            int tickets = Player.EliteTicket.Value;
            game.Open("EliteLevelStartDialog", new Action<bool>(yes => answer = yes));
            game.Idle();
            game.Tap("CLAIM");
            // Closes the window right after the claim, if it is still there. The tickets may be
            // added only once, so the rise stays at 7 or 8.
            Stage.Find<CrossNewComingDialog>()?.OnClickClose();
            game.WaitGone("CrossNewComingDialog");
            Assert.True(answer);
            Assert.InRange(Player.EliteTicket.Value, tickets + 7, tickets + 8);
        });
}
