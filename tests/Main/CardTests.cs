/*
 * Follows a knowledge card from its file through its pieces to the player's collection and its
 * story. Load turns the callback of the card manager into a plain result, while the other tests
 * play classic levels and watch the win window. Tests that collect cards first run the pieces
 * command and then open level 4 or 5, where level 5 completes the first card. What was collected
 * is checked in the stored player data after a kill.
 */
using System.Text;

namespace Tovel.Tests;

/// <summary>Knowledge cards: their files, their pieces, and how they become the player's.</summary>
public class CardTests
{
    static KnowledgeCardEntity? Load(Driver game, string id)
    {
        KnowledgeCardEntity? card = null;
        // A flag of its own is needed because null is also an answer, namely that there is no such
        // card.
        bool answered = false;
        KnowCardIdManager.getInstance().LoadKnowledgeCard(id, loaded => (card, answered) = (loaded, true));
        game.Until(() => answered, 10, "an answer");
        return card;
    }

    [Fact]
    public void A_card_comes_from_the_server_once_and_never_from_outside_its_folder() => Play.Game(game =>
    {
        List<string> asked = [];
        LocalContentServer.Asked += asked.Add;
        Assert.Null(Load(game, "../../secret"));
        Assert.Null(Load(game, "999"));
        // A damaged copy in the cache must be replaced from the server, not returned or taken as
        // missing.
        CommUtil.SaveCacheText("Card_2.txt", Encoding.UTF8.GetBytes("{ broken"));
        Assert.NotNull(Load(game, "2")?.Image);
        // Drops what the manager holds in memory, so the next load has to use the saved file. The
        // list below proves it: Card_2 was asked for once.
        KnowCardIdManager.getInstance().destory();
        Assert.Equal("Hot-air balloon", Load(game, "2")?.CardTheme);
        Assert.Equal(["Card_999.txt", "Card_2.txt"], asked.Select(path => path.Split('/')[^1]).Where(name => name.StartsWith("Card_")));
    });

    [Fact]
    public void Pieces_appear_in_the_order_of_their_cut() => Play.Game(game =>
    {
        game.EmptyScreen();
        foreach (var (cut, mode, order) in new[]
        {
            ("One", 1, "0"), ("Two", 201, "10"), ("Three", 402, "012"), ("Four", 0, "0132"), ("Four", 404, "3120"),
            ("CircleFour", 401, "0312"), ("Five", 502, "01423"), ("Six", 600, "052314"),
        })
        {
            var card = Template.Find($"CardPieces_{cut}")!.Make<CardPieceCtrl>(new Node("Place"));
            card.Init(new() { CardTheme = "Bee" }, (CardPieceMode)mode);
            Assert.Equal(order, string.Concat(card.order));
            card.SetProgress(1);
            // The order gives piece numbers as digits. For "3120" the first step shows pieces[3]
            // and no other.
            Assert.Equal(card.pieces[order[0] - '0'], Assert.Single(card.pieces, piece => piece.Node.Active));
            bool called = false;
            // One step past the last piece has nothing to animate, and the callback must still
            // come at once, or whoever waits for it would hang.
            card.PlayGotAni(order.Length + 1, () => called = true);
            Assert.True(called);
        }
    });

    [Fact]
    public void The_last_level_of_a_chapter_completes_its_card_which_outlasts_a_kill() => Play.Develop.Game(
        game =>
        {
            game.Do("call pieces");
            game.OpenLevel(5);
            game.Solve();
            game.Wait("ClassicWinDialog", 30);
            var window = Stage.Find<ClassicWinDialog>()!;
            window.StartRoutine(window.ShowTip("Half of it is there!", 1));
            // The tip is asked to stay for one second: with its movements it is still there after
            // 1.5 seconds and gone after 2.5.
            game.Run(1.5);
            game.Expect("Half of it is there!");
            game.Run(1);
            Assert.False(window.tip.Node.Active);
            // Killed with the win window still open, so the card and the new level must have been
            // stored before the player closes it.
            game.Kill();
        },
        game =>
        {
            var card = Assert.Single(DataManager.PlayerData.KnowledgeCards.Value.allCards);
            Assert.Equal(("1", 5, 1), (card.cardID, card.level, card.count));
            Assert.Equal(6, Player.ClassicLevel.Value);
        });

    [Fact]
    public void A_finished_card_brings_a_ticket_and_leads_to_the_quiz_night() => Play.Develop.Game(game =>
    {
        var night = Trivia_PVEGameManager.Night;
        night.ChangeChanelForTest();
        (night.CurConfig!.startLevel, night.CurConfig.ticketRewardRule, night.GuideProcessEnable) = (1, "0,1", false);
        game.Do("call pieces");
        game.OpenLevel(5);
        // Read just before the win, so that the difference is the ticket reward alone.
        int before = Player.TriviaTicket.Value;
        game.Solve();
        game.Wait("triviaBtn", 40);
        Assert.Equal(before + night.CurConfig.ticketRewardCount, Player.TriviaTicket.Value);
        game.Tap("triviaBtn");
        game.Wait("StartPanel/Start", 20);
        Assert.False(game.Shows("ClassicWinDialog"));
    });

    [Fact]
    public void A_card_that_does_not_come_holds_nobody_up_after_a_win() => Play.Develop.Game(game =>
    {
        game.Do("call pieces");
        game.OpenLevel(4);
        // Cut off only after the level is open, so that just the card is missing.
        game.Do("service content never");
        game.Solve();
        game.Wait("ClassicWinDialog", 30);
        // The button must come within five seconds, although the card never does.
        game.Wait("nextBtn", 5);
    });

    [Fact]
    public void A_like_can_be_taken_back_and_an_open_story_stays_open_out_of_sight() => Play.Develop.Game(game =>
    {
        HomeScreen.Arrive(game);
        game.Do("call cards");
        game.Wait("Read the story");
        game.Run(2);
        string Likes() => game.Find("praiseNumText").Get<Label>()!.Text;
        string before = Likes();
        game.Tap("Like");
        Assert.NotEqual(before, Likes());
        game.Tap("Like");
        Assert.Equal(before, Likes());
        game.Tap("Read the story");
        var view = game.Find("Feed").Get<ScrollView>()!;
        // Scrolls to the end, which takes the story out of sight; it must be showing again at the
        // top without another tap.
        view.Position = view.Range;
        game.Run(0.5);
        Assert.False(game.Shows("storyPanel"));
        view.Position = 0;
        game.Run(0.5);
        Assert.True(game.Shows("storyPanel"));
    });
}
