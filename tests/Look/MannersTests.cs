/*
 * Checks what the player sees and hears in answer to an action, by reading the marks on the
 * squares and the list of sounds played.
 */
using static Tovel.Tests.Boards;

namespace Tovel.Tests;

public class MannersTests
{
    [Fact]
    public void The_board_tells_typed_wrong_and_solved_by_marks() => Play.Game(game =>
    {
        game.OpenBoard("CAT DOG SUN");
        // One character for each square; a solved mark outranks a wrong one, and that a typed one.
        string Marks() => string.Join(' ', Board.Words.Select(word => string.Concat(word.ValidCells.Select(cell =>
            cell.solvedMark!.Shown ? '+' : cell.wrongMark!.Shown ? 'x' : cell.typedMark!.Shown ? '_' : '.'))));

        game.Type("CAT");
        game.Run(2);
        game.Type("DI");
        Assert.Equal("..+ __. ...", Marks());
        game.Type("G");
        Assert.Equal("..+ __x ...", Marks());
    });

    [Fact]
    public void A_button_without_a_sound_of_its_own_gets_the_common_one_unless_sound_is_off() => Play.Game(game =>
    {
        HomeScreen.Arrive(game);
        List<string> Tap(string button)
        {
            game.Run(2);
            // Empties the list, so that only sounds of the tap itself are returned.
            game.Hear();
            game.Tap(button);
            return game.Hear();
        }

        Assert.DoesNotContain("btn_normal.wav", Tap("Tab_Events"));
        game.Do("call open feedbackSendDialog");
        Assert.Contains("btn_normal.wav", Tap("Choice1"));
        AppEngine.SGameSettingManager.Sound.Value = false;
        Assert.DoesNotContain("btn_normal.wav", Tap("Choice1"));
    });
}
