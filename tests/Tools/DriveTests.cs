/*
 * Tests the driver that plays the game by text commands, from outside and from inside. The first
 * test feeds a whole script to the driver's own process and compares its answers and exit code.
 * The second builds a small page of buttons within the engine and checks which of them can be seen
 * and tapped.
 */
using System.Diagnostics;

namespace Tovel.Tests;

public class DriveTests
{
    [Fact]
    public void A_script_restarts_for_real_and_ends_at_its_first_error()
    {
        var (answers, code) = Script("""
            # A proper end saves; a kill does not.
            set kept 1
            clock +86400
            restart
            set lost 2
            kill
            get kept
            get lost
            clock
            try dance
            size wide
            get kept
            """);
        const string Tomorrow = "ok \"2026-03-12T10:00:00Z\"";
        // The comment line gets no answer, and the next eight commands get one each. The clock
        // began a day earlier, so +86400 seconds gives this date, and it outlasts both the restart
        // and the kill.
        Assert.Equal(["ok 1", Tomorrow, "ok", "ok 2", "ok", "ok 1", "ok null", Tomorrow], answers[..8]);
        // The try before dance lets the script go on after the error. The bad size has no try, so
        // it ends the script: the last get is never answered, and the exit code is 1.
        Assert.Equal(["error: Not a command: dance", "error: Write a size as 1080x1920, not as wide."], answers[8..]);
        Assert.Equal(1, code);
    }

    [Fact]
    public void A_finger_reaches_only_what_a_player_could() => Play.Engine(game =>
    {
        List<string> pressed = [];
        var page = new Node("Page");
        Button Add(string name, string text, float y)
        {
            var button = new Node(name, page) { Offset = new(0, y), Size = new(400, 100) }.Add<Button>();
            new Node("Text", button.Node).Add<Label>().Text = text;
            button.Click.Add(() => pressed.Add(text));
            return button;
        }
        Add("Row", "Anna", 400);
        Add("Row", "Ben Two", 200);
        Add("Next", "NEXT", 0).Interactive = false;
        Add("Under", "Hidden", -200);
        Add("Away", "Beyond the edge", -2000);
        // The lid reaches over the whole of Under, so See lists that one's label among the loose
        // texts and not as a button.
        _ = new Node("Lid", page) { Offset = new(0, -200), Size = new(500, 150), Blocks = true };
        game.Step();

        Assert.Equal("""{"windows":[],"texts":["Hidden"],"buttons":["Row#1: Anna","Row#2: Ben Two","Next: NEXT (off)"]}""", game.See());
        // Four ways to name a target: a path, where the first match wins, a number among equal
        // names, the text in any case, and a point.
        foreach (string line in new[] { "tap Page/Row", "tap Row#2", "tap ben two", "tap 0,400" })
        {
            game.Do(line);
            game.Run(0.5);
        }
        Assert.Contains("Page/Lid", Assert.Throws<DriveException>(() => game.Tap("Under")).Message);
        Assert.All(["tap Next", "tap Away", "tap Nobody", "expect Beyond", "wait Under 1"], line => Assert.Throws<DriveException>(() => game.Do(line)));
        Assert.Equal(["Anna", "Ben Two", "Ben Two", "Anna"], pressed);

        page.TweenAlpha(0.5f, 2);
        Assert.InRange(game.Idle(), 2, 2.5);
    });

    static (string[] Answers, int Code) Script(string script)
    {
        var start = Again.StartInfo(typeof(Driver).Assembly);
        start.RedirectStandardInput = start.RedirectStandardOutput = start.RedirectStandardError = true;
        using var drive = Process.Start(start)!;
        // Closing the input ends the script. The output is read to its end before the wait, since
        // a process can hang on a full pipe that nobody empties.
        drive.StandardInput.Write(script);
        drive.StandardInput.Close();
        string[] answers = drive.StandardOutput.ReadToEnd().TrimEnd().ReplaceLineEndings("\n").Split('\n');
        drive.WaitForExit();
        return (answers, drive.ExitCode);
    }
}
