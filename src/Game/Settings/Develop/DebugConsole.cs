/*
 * Collects short lines in a static queue and shows them in a window that also runs typed commands.
 * Start subscribes to the log and permits opening; Write adds a line and, through the written
 * delegate, redraws the open window. The queue outlives the window, so lines written while it is
 * closed appear at the next opening.
 */
namespace Tovel.Game;

/// <summary>The developer's window: a page of all values and actions, and a console with the last warnings and a line for commands.</summary>
public sealed class DebugConsole : UIWindowBase
{
    private const int LinesKept = 12, LongestLine = 110;

    private static readonly Queue<string> lines = [];
    private static bool started;
    private static Action? written;

    public Label Output = null!, Commands = null!, LastLine = null!;
    public TextField Line = null!;
    public Node Options = null!, Console = null!;

    /// <summary>Never called in a release, where the console therefore can't be shown.</summary>
    public static void Start()
    {
        started = true;
        Log.Written += entry =>
        {
            // Info and lower levels are left out; the rest go through Stage.Post instead of being
            // written inside the log event.
            if (entry.Level > LogLevel.Info)
                Stage.Post(() => Write($"{entry.Level}: {entry.Text}"));
        };
    }

    public static void ShowPanel()
    {
        if (started)
            UIManager.OpenUIAsync("DebugConsole.prefab");
    }

    public static void Write(string line)
    {
        if (lines.Count == LinesKept)
            lines.Dequeue();
        // A line of 111 characters keeps its first 110 and gains an ellipsis.
        lines.Enqueue(line.Length > LongestLine ? line[..LongestLine] + "…" : line);
        written?.Invoke();
    }

    public override void OnOpen()
    {
        base.OnOpen();
        Commands.Text = string.Join(" · ", DevCommands.Names);
        written = ShowLines;
        ShowLines();
    }

    public override void OnClose()
    {
        base.OnClose();
        // Without this, later lines would still be drawn into the labels of the closed window.
        written = null;
    }

    public void ShowOptions(bool show)
    {
        Options.Active = show;
        Console.Active = !show;
    }

    public void ClickRun()
    {
        // The first word is the command and the rest its arguments: "option Bee 5" gives "option"
        // with "Bee" and "5". A blank line matches nothing and is ignored.
        if (!ResponseClick || Line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, .. var arguments])
            return;
        Write("> " + Line.Text);
        Line.Text = "";
        Run(name, arguments).Forget();
    }

    private static async Task Run(string name, string[] arguments)
    {
        try
        {
            // A command without an answer is reported as "ok".
            Write(await DevCommands.Run(name, arguments) is { } answer ? Json.Write(answer) : "ok");
        }
        catch (Exception error)
        {
            Write(error.Message);
        }
    }

    private void ShowLines()
    {
        Output.Text = string.Join('\n', lines);
        LastLine.Text = lines.LastOrDefault() ?? "";
    }
}
