/*
 * Tests the quiz night, partly by calling its rules and partly by playing it. The rules are the
 * dealing of easy and hard questions, the place of the right answer, the pace at which finished
 * packages bring tickets, and the choice of topics. The played tests go from home through the
 * entrance to a block on the board, then meet a lost connection, a wrong answer or an open shop.
 * They share the helpers at the end, which must run in the order EnterNight, Start, Choose,
 * Answer.
 */
using Scripts_Game.Managers;
using Tovel.Drive;

namespace Tovel.Tests;

/// <summary>The quiz night, from its tickets to its prize.</summary>
public class QuizNightTests
{
    /// <summary>
    /// E is an easy question and H a hard one. The easy half is rounded up: a round of 5 opens with
    /// 3 easy ones and a round of 4 with 2. What is not dealt goes to the extra ones, so EEEEHHHHHH
    /// leaves one E and four H.
    /// </summary>
    [Theory]
    [InlineData(5, "EEEEHHHHHH", "EEEHH", "EHHHH")]         // half of a round is easy, and opens it
    [InlineData(5, "HEHEHEE", "EEEHH", "EH")]               // whatever order they came in
    [InlineData(5, "EEEEEEE", "EEEEE", "EE")]               // too few hard ones: easy ones take their place
    [InlineData(4, "EEHHHH", "EEHH", "HH")]
    public void A_round_opens_with_its_easy_half(int count, string pool, string round, string extra)
    {
        var questions = pool.Select((kind, id) => new TriviaQuestion { id = id, difficulty = kind == 'E' ? 0 : 1 }).ToList();
        var dealt = TriviaSystem.DealQuestions(count, questions);
        Assert.Equal((round, extra), (Kinds(dealt.Round), Kinds(dealt.Extra)));
        // The round and the extra questions together must hold the whole pool, with none lost or
        // dealt twice.
        Assert.Equal(pool.Length, dealt.Round.Concat(dealt.Extra).Distinct().Count());

        static string Kinds(List<TriviaQuestion> questions) => string.Concat(questions.Select(question => question.difficulty == 0 ? 'E' : 'H'));
    }

    [Fact]
    public void The_right_answer_has_no_place_of_its_own()
    {
        var question = new CardTriviaQuestion { answer1 = "A", answer2 = "B", answer3 = "C", answer4 = "D", correct = 2 };
        // If the four places are equally likely, a given one stays empty in 100 shuffles with a
        // chance of 0.75 to the power of 100, less than one in a trillion. A failure here is
        // hardly bad luck.
        var places = Enumerable.Range(0, 100).Select(_ => question.GetChoices().FindIndex(choice => choice.IsRight)).Distinct();
        Assert.Equal([0, 1, 2, 3], places.Order());
        Assert.Equal("B", question.GetAnswer());
    }

    [Fact]
    public void Finished_packages_bring_tickets_ever_more_slowly() => Play.Game(_ =>
    {
        var night = Trivia_PVEGameManager.Night;
        Player.ClassicLevel.Value = 100;
        // Before the night is opened to the player there is no interval, which shows as -1, and no
        // ticket.
        Assert.Equal((false, -1, false), (night.IsTriviaChannel, night.GetRewardTicketInterval(100), night.RewardTicket(100)));
        Assert.Equal(1, night.BlogTimes);

        night.ChangeChanelForTest();
        // The rule is a row of pairs, a level and the interval that holds above it. Level 100 is
        // not above 100 and still has interval 1, level 101 has 2, and level 600 has 3.
        night.CurConfig!.ticketRewardRule = "0,1,100,2,500,3";
        Assert.Equal([1, 1, 2, 3], new[] { 50, 100, 101, 600 }.Select(night.GetRewardTicketInterval));
        // Level 200 has interval 2, so every second package brings a ticket. The first call here
        // already does, because the one made before the night was opened counts as a finished
        // package too.
        Assert.Equal([true, false, true, false], Enumerable.Range(0, 4).Select(_ => night.RewardTicket(200)));
        night.CurConfig.ticketRewardRule = "any";
        // A rule that can't be read as pairs falls back to a ticket for each package.
        Assert.Equal(1, night.GetRewardTicketInterval(600));
    });

    [Fact]
    public void A_board_names_four_topics_and_what_was_chosen_often_still_comes_after_a_restart() => Play.Game(
        _ =>
        {
            // These choices are made in the first life, so the second one sees them only if they
            // were stored.
            for (int i = 0; i < 30; i++)
                Trivia_PVEGameManager.Night.SelCategory("7");
        },
        _ =>
        {
            var night = Trivia_PVEGameManager.Night;
            night.ChangeChanelForTest();
            night.GuideProcessEnable = false;
            Player.ClassicLevel.Value = 150;
            var first = night.GetCategoriesWhenEnter();
            Assert.Equal(4, first.Distinct().Count());
            // Asking again must not draw new topics, or the board would change under the player.
            Assert.Equal(first, night.GetCategoriesWhenEnter());

            var doubled = Enumerable.Range(0, 200).SelectMany(_ =>
            {
                // A single roll shows only a few doubled blocks, so 200 rolls are gathered. Blocks
                // are numbered along the rows, four to a row: block 6 is row 1, column 2. Blocks 8
                // to 11 are the third row, which must never turn up.
                night.RandomDoubleState();
                return Enumerable.Range(0, 12).Where(block => night.IsItemDouble(block / 4, block % 4));
            }).Distinct();
            Assert.Equal(Enumerable.Range(0, 8), doubled.Order());          // never in the row that is closed

            // Three topics are too few for a board of four, and then the answer is an empty list
            // and not a short one.
            night.allCategory.RemoveRange(3, night.allCategory.Count - 3);
            Assert.Empty(night.GetCategoriesWhenEnter());
        });

    /// <summary>
    /// The two numbers are handed to Play.Game as an argument, because a body that captured them
    /// could not run in another process.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 0)]
    public void Who_has_no_ticket_hears_how_many_levels_bring_one(int interval, int finished) => Play.Game((interval, finished), (_, given) =>
    {
        const int Level = 123;
        var night = Trivia_PVEGameManager.Night;
        night.ChangeChanelForTest();
        Player.ClassicLevel.Value = Level;
        night.CurConfig!.ticketRewardRule = $"0,{given.interval}";
        for (int i = 0; i < given.finished; i++)
            night.RewardTicket(Level);
        var package = Levels.GetClassicPackage(Level)!;
        // The current package is the first that still counts, so the loop goes on by one less than
        // are missing. With interval 3 and none finished it takes two steps, and with interval 2
        // and one finished it takes none.
        for (int i = 1; i < given.interval - given.finished; i++)
            package = Levels.GetClassicPackage(package.EndLevelIndex + 1)!;
        // The one is added because the current level has yet to be finished as well.
        Assert.Equal(package.EndLevelIndex - Level + 1, TriviaGameEntranceDialog.LevelsToNextTicket());

        // At the last level there may be no later package to count to, but the dialog must still
        // name a sensible number.
        Player.ClassicLevel.Value = Const.TotalLevelCount;
        Assert.InRange(TriviaGameEntranceDialog.LevelsToNextTicket(), 1, 10);
    });

    [Fact]
    public void Questions_that_fail_to_come_leave_the_entry_paid() => Play.Game(game =>
    {
        EnterNight(game);
        game.Tap("StartPanel/Start");
        game.Wait("Block1", 8);
        Outside.Set("server", "offline");
        Choose(game, "Block1");
        game.Wait("NetConnectFailDialog", 5);
        game.Tap("Btn_GotIt");
        Outside.Set("server", "normal");
        game.Run(1);
        // The second choice is made straight from the board, without passing the entrance again.
        // The ticket and the flag are read only once six questions have come.
        Choose(game, "Block6");
        game.Until(() => Round.questionCount == 6);
        Assert.Equal((0, true), (Player.TriviaTicket.Value, Trivia_PVEGameManager.Night.NeedPayTicket));
    });

    [Fact]
    public void A_wrong_answer_is_bought_back_once_and_the_next_one_ends_the_round() => Play.Game(game =>
    {
        EnterNight(game);
        game.Tap("StartPanel/Start");
        game.Wait("Block1", 8);
        Choose(game, "Block1");
        Answer(game, false);
        game.Wait("TriviaPlayOnDialog", 5);
        // Taken after the wrong answer and before the purchase, so that the difference is the
        // price alone.
        int coins = Player.Coin.Value;
        game.Tap("btnCoin");
        // Called directly, because a tap by the driver reaches only what a player could still
        // press.
        Stage.Find<TriviaFailDialog>()!.OnClickCoin();                      // a second tap pays nothing
        Answer(game, true);
        Assert.Equal((coins - 50, 1), (Player.Coin.Value, Round.resurgenceTimes));
        game.Run(20);                                                       // nobody answers, and the time runs out
        game.Wait("loseSkipBtn", 15);
        // The way back was used up above, so running out of time must lose the round without a
        // second offer. The coins are checked once more at the entrance.
        Assert.Equal(TriviaGameSate.lose, Stage.Find<Trivia_PVEGameManager>()!.GameState);
        game.Tap("loseSkipBtn");
        game.Wait("StartPanel/Start", 5);
        Assert.Equal(coins - 50, Player.Coin.Value);
    });

    [Fact]
    public void The_bomb_leaves_a_wrong_answer_dead_and_the_shop_stops_the_clock() => Play.Game(game =>
    {
        EnterNight(game);
        game.Tap("StartPanel/Start");
        game.Wait("Block1", 8);
        Choose(game, "Block1");
        game.Until(() => Stage.Find<TriviaAnswers>() is { Open: true }, 10);
        var answers = Stage.Find<TriviaAnswers>()!;
        game.Tap("UseHintObj");
        game.Run(1.5);
        // The bomb switches off exactly one choice.
        Assert.Single(Stage.FindAll<global::Trivia.TriviaChoiceItem>(), item => !item.button.Interactive);
        game.Tap("usedHintObj");
        Answer(game, true);

        game.Until(() => answers.Open, 10);
        // Without coins the hint can't be bought, and the shop opens instead.
        Player.Coin.Value = 0;
        game.Tap("UseHintObj");
        game.Wait("ShopDialog", 5);
        // A minute is far more than a question allows: in the test above, the time runs out within
        // 35 seconds. The answers can only still be open if the clock stood still behind the shop.
        game.Run(60);
        game.Key("Escape");
        game.Run(2);
        Assert.True(answers.Open);
        Answer(game, true);
        // Two right answers lead to index 3, so the questions are counted from one.
        game.Until(() => Round.currentQuestionIndex == 3);
    });

    /// <summary>To the entrance, with a ticket, as one who has been there before.</summary>
    private static void EnterNight(Driver game)
    {
        HomeScreen.Arrive(game, 160);
        Player.Coin.Value = 500;
        // The guide is switched off before the night is called, so that it can't come between the
        // player and the entrance.
        Trivia_PVEGameManager.Night.GuideProcessEnable = false;
        game.Do("call quiz night");
        game.Wait("StartPanel/Start", 12);
    }

    private static void Choose(Driver game, string block)
    {
        // A block only opens the summary of its topic, and the questions are asked for when Start
        // is tapped there.
        game.Tap(block);
        game.Tap("TriviaSummaryDialog/Start");
    }

    /// <summary>
    /// Keeps trying until the answer is taken, for at most 12 seconds, which also covers the time
    /// until the next question opens.
    /// </summary>
    private static void Answer(Driver game, bool right) => game.Until(() => TriviaStage.Answer(right), 12);

    /// <summary>
    /// Read from the manager on the stage each time, so it can be used only while the quiz night is
    /// open.
    /// </summary>
    private static Trivia_PVEGameCollectData Round => Stage.Find<Trivia_PVEGameManager>()!.GameTempData;
}
