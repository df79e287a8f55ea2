/*
 * Plays quiz rounds through the windows, with taps, waits and the clock, and checks that what is
 * shown agrees with the status of the show. The tests mostly enter a round, answer right or wrong,
 * and then follow one way out: the prize, a revival by coins or video, the shop, or the end of the
 * day. Answers are given by Choose after the question has been opened with nextButton or as part
 * of the helper. Waits carry limits in seconds because animations and the answer timer run in game
 * time.
 */
using Framework;
using Trivia;
using VideZozadazor.Prefs;
using static Tovel.Tests.Quiz;

namespace Tovel.Tests;

/// <summary>A round as it is played.</summary>
public class QuizWindowTests
{
    /// <summary>
    /// The last popup time is reset first, and nothing here taps Quiz as other tests do: the
    /// invitation has to come by itself once the home screen is reached.
    /// </summary>
    [Fact]
    public void The_invitation_leads_over_seven_questions_to_the_prize_and_home() => Play.Before(() => PrefUtil.SetDate("Trivia.LastPopupTime", default)).Game(game =>
    {
        game.UntilStarted();
        Player.ClassicLevel.Value = Level;
        DataManager.PlayerData.CurClassicWorldID.Value = 0;
        HomeScreen.KnowGuides();
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Wait("startButton");
        Start(game);
        HashSet<string> questions = [], places = [];
        for (int step = 0; step < 7; step++)
        {
            game.Wait("nextButton", 20);
            Assert.Equal(step, Show.CurrentProgress);
            // Puzzles are numbered from 1 while progress counts from 0, so progress 0 belongs to
            // puzzle 1.
            var puzzle = Show.GetPuzzle(step + 1)!;
            questions.Add(puzzle.Clue);
            game.Tap("nextButton");
            game.Until(() => Stage.FindAll<TriviaChoiceItem>().Count == 4, 10);
            // The right answer is the first of the puzzle's choices; its place among the four
            // shown is noted, to prove that the window mixes them.
            places.Add($"{Stage.FindAll<TriviaChoiceItem>().FindIndex(item => item.Choice == puzzle.Choices[0])}");
            Choose(game, right: true);
        }
        Assert.Equal(7, questions.Count);
        Assert.True(places.Count > 1, "The right answer always stands in the same place.");

        game.Wait("TriviaFinalRewardDialog", 20);
        int coins = Player.Coin.Value;
        game.Run(2);
        game.Tap("claimButton");
        // The smallest share is 10000 / 25 = 400, hence more than 399.
        Assert.True(Player.Coin.Value > coins + 399);
        game.Run(1);
        game.Tap("nextButton");
        game.Wait("TriviaCoolDownDialog");
        game.Tap("closeButton");
        game.Until(() => UIManager.isEmpty() && HomeScreen.Machine.IsIdle());
    });

    [Fact]
    public void Two_revivals_cost_more_each_time_and_the_third_mistake_ends_the_round() => Play.Game(game =>
    {
        Enter(game);
        Player.Coin.Value = 350;
        // The first revival costs 100 (350 to 250), the second 200 (250 to 50).
        foreach (int left in new[] { 250, 50 })
        {
            Choose(game, right: false);
            game.Tap("useCoinButton");
            // Called directly because the button may no longer take taps; the window may be gone
            // too, hence the null check. No second price may be taken.
            Stage.Find<TriviaPuzzleWrongDialog>()?.OnClickUseCoin();      // a second tap while it leaves
            Assert.Equal((left, TriviaStatus.InProgress), (Player.Coin.Value, Show.CurrentStatus));
            game.Run(1);
        }
        // Both wrong choices stay disabled after the revivals, so they can't be chosen again.
        Assert.Equal(2, Stage.FindAll<TriviaChoiceItem>().Count(item => !item.button.Interactive));
        Choose(game, right: false);
        game.Expect("You failed");
        Assert.False(game.Shows("useCoinButton"));
        game.Tap("giveUpButton");
        Assert.Equal(TriviaStatus.CoolDown, Show.CurrentStatus);
        game.Tap("nextButton");
        game.Wait("TriviaCoolDownDialog");
        Assert.False(game.Shows("TriviaPuzzleDialog"));
    });

    [Theory, InlineData(false), InlineData(true)]
    public void A_video_revives_unless_the_day_ended_meanwhile(bool midnight) => Play.Before<bool>(_ => Outside.Set("ads", "fill")).Game(midnight, (game, midnight) =>
    {
        game.Publish("InterAD_TriviaDaily", """{ "IsOpen": false }""");
        Enter(game);
        // The video must be ready before the mistake, so that the button can be tapped at once.
        game.Until(() => ADMgr.CanShowRewardVideo(AdManager.RewardVideoCallPlace.TrivialDaily));
        Choose(game, right: false);
        game.Tap("watchAdButton");
        // The day changes between the tap and the end of the video. The reward must then not touch
        // Thursday's round, which keeps both its chances; without midnight one of the two is used
        // up.
        if (midnight)
            Clock.SetDate(Thursday.Date);
        game.WatchAd();
        game.Run(2.5);
        Assert.Equal(midnight ? TriviaStatus.ReadyToStart : TriviaStatus.InProgress, Show.CurrentStatus);
        Assert.Equal(!midnight, game.Shows("TriviaPuzzleDialog"));
        Assert.Equal(midnight ? 2 : 1, Show.GetRemainingReviveChances());
    });

    [Fact]
    public void The_time_runs_out_and_a_player_without_coins_is_led_to_the_shop() => Play.Game(game =>
    {
        Enter(game);
        // One coin short of the first price of 100. The shop opens, nothing is taken, and the
        // round waits at AnswerWrong.
        Player.Coin.Value = 99;
        game.Tap("nextButton");
        game.Wait("TriviaPuzzleWrongDialog", 45);
        game.Run(0.5);
        game.Tap("useCoinButton");
        game.Wait("ShopDialog");
        Assert.Equal((99, TriviaStatus.AnswerWrong), (Player.Coin.Value, Show.CurrentStatus));
    });

    [Theory, InlineData("question"), InlineData("revive"), InlineData("shop"), InlineData("start")]
    public void Midnight_closes_the_windows_of_the_day(string where) => Play.Game(where, (game, where) =>
    {
        HomeScreen.Arrive(game, Level);
        game.Tap("Quiz");
        game.Wait("TriviaOpenDialog");
        // Each case goes further than the one before: "start" stays at the invitation, "question"
        // opens a puzzle, "revive" adds a mistake and "shop" an attempt to pay with no coins.
        if (where != "start")
        {
            Start(game);
            game.Tap("nextButton");
            game.Run(2);
        }
        if (where is "revive" or "shop")
        {
            Choose(game, right: false);
            game.Wait("TriviaPuzzleWrongDialog");
        }
        if (where == "shop")
        {
            Player.Coin.Value = 0;
            game.Tap("useCoinButton");
            game.Wait("ShopDialog");
        }
        Clock.SetDate(Thursday.Date);
        game.Run(2.5);
        Assert.Equal((TriviaStatus.ReadyToStart, 20260312), (Show.CurrentStatus, Show.CurrentRoundId));
        // Hidden windows count too, since one that was merely covered could come back with
        // yesterday's round.
        Assert.Empty(Stage.FindAll<TriviaWindow>(hiddenToo: true));
    });

    [Fact]
    public void A_question_without_answers_leads_back_to_the_lake() => Play.Game(game =>
    {
        Enter(game);
        // Empties the puzzle before its window opens. The window has to give way by itself, and
        // the round must not count this as a mistake.
        Show.GetPuzzle(1)!.Choices.Clear();
        game.Tap("nextButton");
        game.Wait("TriviaPuzzleDialog");
        game.Run(6);
        game.Tap("closeButton");
        Assert.Equal(TriviaStatus.InProgress, Show.CurrentStatus);
    });

    [Fact]
    public void Who_leaves_right_after_the_answer_still_sees_the_jump() => Play.Game(game =>
    {
        Enter(game);
        game.Tap("nextButton");
        // Choose is tried again until it reports success, as the choices may not be ready yet.
        // Escape follows 0.2 seconds later, and the step to 1/7 must still be shown and taken.
        game.Until(() => TriviaPuzzleDialog.Choose(true), 10);
        game.Run(0.2);
        game.Key("Escape");
        game.Wait("nextButton", 15);
        game.Expect("1/7");
        Assert.Equal(TriviaStatus.InProgress, Show.CurrentStatus);
    });
}
