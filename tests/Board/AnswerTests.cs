/*
 * Types right, wrong and nearly right words on the main line's board and checks what stays on the
 * squares, what is counted, what the pet tips and how a level ends. Play.Game runs each body with
 * a driver; OpenBoard lays out the chosen answers, and TypeAndWait returns once the player may act
 * again. The assertions read the live game through the static properties of Boards, so a board
 * must be open first.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class AnswerTests
{
    public record Case(string Answer, string Typed, bool Erase, string Left, string? Sound, int CountedWrong);

    /// <summary>
    /// Five right letters of seven (PXNCAXE) stay fixed, four (PXNCXXE) clear the word. SWAN is
    /// cleared even with three of four right, while one whole part of ICE-CREAM is kept and counts
    /// no error. Without erasing, wrong letters stay, and SWAX is counted only once typing goes on.
    /// </summary>
    [Theory]
    [InlineData("PANCAKE", "PANCAKE", true, "PANCAKE", "WordRight", 0)]
    [InlineData("PANCAKE", "PXNCAXE", true, "P.NCA.E", "PartRight", 1)]
    [InlineData("PANCAKE", "PXNCXXE", true, ".......", "wordWrong", 1)]
    [InlineData("SWAN", "SWAX", true, "....", "wordWrong", 1)]
    [InlineData("ICE-CREAM", "ICEXXXXX", true, "ICE.....", "PartRight", 0)]
    [InlineData("ICE-CREAM", "XXXCREAM", true, "...CREAM", "PartRight", 0)]
    [InlineData("PANCAKE", "PXNCAXE", false, "PxNCAxE", "PartRight", 1)]
    [InlineData("SWAN", "SWAX", false, "swax", null, 0)]
    [InlineData("SWAN", "SWAXQQQ", false, "qqqx", null, 1)]
    public void Each_kind_of_answer_shows_itself(string answer, string typed, bool erase, string left, string? sound, int countedWrong) =>
        Play.Game(new Case(answer, typed, erase, left, sound, countedWrong), (game, given) =>
        {
            Settings.EraseWrongWord.Value = given.Erase;
            game.OpenBoard($"{given.Answer} ZOO");
            // Takes off the sounds made while opening, so that the later call hears the typing
            // alone.
            game.Hear();
            game.TypeAndWait(given.Typed);
            Assert.Equal($"{given.Left} ...", Rows);
            Assert.Equal(given.CountedWrong, Board.WrongTimes);
            var verdicts = game.Hear().Select(Path.GetFileNameWithoutExtension).Where(name => name is "WordRight" or "PartRight" or "wordWrong");
            // SingleOrDefault also fails the test if two verdicts sound for one word.
            Assert.Equal(given.Sound, verdicts.SingleOrDefault());
            Assert.True(Board.CurCell!.IsOpen);
        });

    [Theory, InlineData(61, "\"PANCAKE\""), InlineData(LateLevel, ">K<")]
    public void The_pet_helps_a_player_who_is_stuck_on_a_near_miss(int level, string tip) => Play.Game((level, tip), (game, given) =>
    {
        game.OpenBoard("PANCAKE ZOO", given.level);
        game.TypeAndWait("PANCAXX");
        Assert.True(Pet.isCellAnswerShow);
        game.Run(3);
        game.TypeAndWait("XX");
        game.TypeAndWait("XX");
        // The first miss fixed PANCA and left two squares open, so each XX is a whole new attempt;
        // the second and third bring no tip, the fourth does.
        Assert.False(Pet.isAnswerTipShow || Pet.isCellAnswerShow);
        game.TypeAndWait("XX");
        Assert.Contains(given.tip, (Pet.isAnswerTipShow ? Pet.answerTipText : Pet.cellAnswerTipText)!.Text);
        game.TypeAndWait("KE");
        Assert.False(Pet.isAnswerTipShow || Pet.isCellAnswerShow);
    });

    [Fact]
    public void Letters_fly_into_other_words_but_leave_the_last_empty_square_and_keep_the_budget() => Play.Game(game =>
    {
        game.OpenBoard("TEARS RATES STARE ASTER TASER RESAT", flying: 2);
        // Leaves RESAT with only its T open, the square that no flying letter may take.
        foreach (int column in new[] { 0, 1, 2, 3 })
            Cell(5, column).SetFilled();
        foreach (int row in new[] { 0, 1, 2 })
        {
            Assert.Equal(row, Board.CurWord!.Index);
            game.TypeAndWait(string.Concat(Board.CurWord.GetNotFillCells().Select(cell => cell.Answer)));
        }
        Assert.EndsWith("RESA.", Rows);
        Assert.InRange(Board.Words.Max(word => word.HintCount), 1, 2);
        // Nothing was typed into ASTER, so its filled letters must equal its counted ones.
        Assert.Equal(Board.Words[3].HintCount, Board.Words[3].GetCellFilled());
        Assert.Null(Board.Node.Search("FlyingCell"));
    });

    [Fact]
    public void The_last_word_ends_the_level_once_after_its_wave() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        game.TypeAndWait("SWAN");
        game.Type("HONEY");
        game.Run(0.3);
        Assert.False(Board.GameFinished);
        Assert.Contains(Pet.Node.Children, child => child.Name.StartsWith("Encourage_"));
        game.Until(() => Manager.StateMachine.currentState is BaseWinState);
        // A second call after the win must not raise the level again: 151 becomes 152, not 153.
        Manager.WinGame(true);
        game.Run(1);
        Assert.Equal(LateLevel + 1, Player.ClassicLevel.Value);
    });

    [Fact]
    public void A_failing_last_step_still_leads_to_the_win() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        HintBar.Node.Add<BrokenClue>();
        // Stands first in the list, so that its exception comes before the other entities have
        // their turn.
        Manager.m_gameEntity.Insert(0, HintBar.Node.Get<BrokenClue>()!);
        Manager.WinGame(true);
        game.Until(() => Manager.StateMachine.currentState is BaseWinState, 2);
        Assert.Equal(LateLevel + 1, Player.ClassicLevel.Value);
        Assert.All(game.Errors(), error => Assert.Contains("broken on purpose", error));
    });

    [Fact]
    public void Animations_are_counted_and_one_that_never_ends_lets_go_after_five_seconds() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        Manager.GameAnimationStart();
        game.Run(2);
        Manager.GameAnimationStart();
        Manager.GameAnimationEnd();
        // One start stays without an end. About five seconds remain although two have passed since
        // the first start, so the wait runs from the later calls.
        Assert.InRange(game.Turn(), 4.9, 5.1);
    });

    sealed class BrokenClue : BaseQuestionDisplay
    {
        public override void OnGameCompleted() => throw new InvalidOperationException("broken on purpose");
    }
}
