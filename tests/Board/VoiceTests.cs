using static Tovel.Tests.Boards;

namespace Tovel.Tests;

/// <summary>Answers that are said. The stand-in for speech hears what it is told, a word each 0.4 s.</summary>
public class VoiceTests
{
    [Theory]
    [InlineData("APPLE", "apple pie", true)]
    [InlineData("ICE-CREAM", "ice cream", true)]
    [InlineData("SOFA", "it must be a Couch", true)]
    [InlineData("ORANGE", "or range", true)]
    [InlineData("CAT", "the act", true)]
    [InlineData("APPLE", "a pull", false)]
    [InlineData("ELEPHANT", "elegant", false)]
    [InlineData("CAT", "tall cabin", false)]
    [InlineData("CAT", "", false)]
    public void An_answer_is_known_by_its_letters_or_by_enough_of_them(string answer, string heard, bool right)
    {
        // The same similar words go with each case. "cou ch" must match "Couch" despite its space
        // and small letters, and the blank entry must not match, or "tall cabin" would pass for
        // CAT.
        var match = new VoiceKeyboardMatch { next = new VoiceKeyboardMatchSupplement(), answerWord = answer, similars = [" ", "cou ch"], recognition = heard };
        Assert.Equal(right, match.Handle());
    }

    [Fact]
    public void The_bubble_shows_the_end_of_a_long_sentence_and_begins_anew_after_a_pause()
    {
        var input = new SpeechInput();
        // Exactly 18 characters, the longest text shown whole. The next sentence is longer, so it
        // is cut to three dots and its last 15 characters, which again makes 18.
        input.Hear("eighteen letters!!");
        Assert.Equal("EIGHTEEN LETTERS!!", input.DisplayString());
        input.Hear("I think it is a big tree");
        Assert.Equal("...T IS A BIG TREE", input.DisplayString());
        input.Crop();
        // The sentence arrives whole again, with the part from before the pause. Crop has marked
        // that part as done, so only "OR A BUSH" is new.
        input.Hear("I think it is a big tree or a bush");
        Assert.Equal("OR A BUSH", input.DisplayString());
    }

    [Fact]
    public void A_said_answer_solves_its_row_and_counts_even_when_the_panel_is_put_away() => Play.Develop.Game(
        game =>
        {
            game.OpenBoard("SWAN HONEY CUCKOO");
            Assert.False(game.Shows("Btn_Voice"));
            game.Do("service network normal");
            game.Do("call voice");
            game.Run(0.5);
            game.Do("service voice say a white swan");
            game.Tap("Btn_Voice");
            game.Until(() => game.Shows("Img_Right"), 3, "the right answer");
            // The panel is put away before the turn is over, and the answer must still reach its
            // row and be reported as right.
            game.Tap("Btn_Keys");
            game.Turn();
            Assert.True(Board.Words[0].IsComplete);
            // One of the three answers was spoken, and the share is given in thousandths: 1000 / 3
            // is 333.
            Assert.Equal(333, ClassicVoiceKeyboard.VoiceProportion);
            Assert.Contains("\"right\":\"1\"", $"{Assert.Single(game.Reports("VoiceInput"))}");
            game.Run(1);
            game.Kill();
        },
        game =>
        {
            game.EnterBoard();
            game.Turn();
            // After the kill the panel must be back along with the solved row, so the choice of
            // voice over keys is kept too.
            Assert.True(Board.Words[0].IsComplete && Stage.Find<VoicePanel>() != null);
        });

    [Fact]
    public void Silence_refusal_and_a_lost_network_leave_a_board_that_can_be_typed_on() => Play.Develop.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        game.Do("service network normal");
        game.Do("call voice");
        game.Run(0.5);
        // Nothing has been given to say, so the tip about silence must come by itself within 5 s.
        game.Tap("Btn_Voice");
        game.Until(() => game.Shows("VoiceErrorTips"), 5, "the tip");

        game.Do("service voice refuse");
        game.Run(1);
        game.Tap("Btn_Voice");
        game.Wait("FBPermissionDialog");
        game.Tap("Later");
        // Coming back from a pause must not bring up the permission window again after "Later".
        game.Pause();
        game.Resume();
        game.Run(1);
        Assert.True(UIManager.isEmpty());

        game.Do("service network offline");
        game.Run(0.5);
        Assert.True(game.Shows("Text_No_Internet") && !game.Shows("Btn_Voice"));
        game.Type("SWAN");
        game.Turn();
        Assert.True(Board.Words[0].IsComplete);
    });

    [Fact]
    public void The_keyboard_made_of_links_solves_the_word_that_it_is_given() => Play.Game(game =>
    {
        game.OpenBoard("SWAN HONEY");
        game.Do("service network normal");
        // The node begins inactive, so that the manager and the word are in place before Active is
        // called on the keyboard.
        var place = new Node("Speech", Keys.Node) { Active = false, Size = Keys.Node.Size };
        var keyboard = place.Add<ClassicVoiceKeyboardRefactor>();
        keyboard.GameManager = Manager;
        keyboard.Init(1);
        // The word is handed over directly and not taken from the cursor, so what is said must
        // solve this row.
        keyboard.baseWord = Board.Words[0];
        keyboard.Active();
        game.Run(1);
        game.Do("service voice say swan");
        game.Tap("Btn_Voice");
        game.Until(() => Board.Words[0].IsComplete, 6, "the solved word");
    });
}
