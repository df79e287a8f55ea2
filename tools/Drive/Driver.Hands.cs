namespace Tovel.Drive;

// Finger, keys and eyes. All go through the same hit test and the same input as the window's.
public sealed partial class Driver
{
    const double Patience = 3;

    /// <summary>
    /// Taps a node by its name, the end of its path, or the text that it shows; "Cell#3" is the third of that name. Like a player it
    /// waits a moment for a window that is still arriving, and fails if a finger can't reach the node then.
    /// </summary>
    public void Tap(string target) => Hold(target, 0);

    public void Tap(Node node) => Press(Reach(() => [node], node.Path), 0);

    public void Hold(string target, double seconds = 1) => Press(Reach(target), seconds);

    /// <summary>Either end is a target as for <see cref="Tap(string)"/> or a layout point "x,y"; the end may also be a way, "by:0,600".</summary>
    public void Drag(string from, string to, double seconds = 0.3)
    {
        var start = Reach(from);
        var end = to.StartsWith("by:") && PointOf(to[3..]) is { } way ? start + way : PointOf(to) ?? Find(to).LayoutBox.Middle;
        Input.MovePointer(start);
        Input.PressPointer(start);
        int frames = Math.Max(1, (int)(seconds / FrameSeconds));
        for (int frame = 1; frame <= frames; frame++)
        {
            Step();
            Input.MovePointer(Vector2.Lerp(start, end, (float)frame / frames));
        }
        Lift(end);
    }

    /// <summary>Turns the wheel over a node; positive notches scroll back to the start.</summary>
    public void Wheel(string target, float notches)
    {
        Input.MovePointer(PointOf(target) ?? Find(target).LayoutBox.Middle);
        Input.Wheel(notches);
        Step();
    }

    /// <summary>Presses a physical key for each letter, ten a second.</summary>
    public void Type(string text)
    {
        foreach (var letter in text.EnumerateRunes())
        {
            if (Input.WantsText) Input.Type(letter.ToString());
            else Input.PressKey(letter.Value == ' ' ? new(Engine.Key.Space) : new(Engine.Key.Character, char.ToUpperInvariant((char)letter.Value)));
            Run(0.1);
        }
    }

    /// <summary>"Escape", "Backspace", "Shift+Tab", "Control+V" …</summary>
    public void Key(string name)
    {
        string[] words = name.Split('+');
        var press = words[^1] is [var letter] ? new KeyPress(Engine.Key.Character, char.ToUpperInvariant(letter))
            : Enum.TryParse(words[^1], ignoreCase: true, out Key key) ? new KeyPress(key)
            : throw new DriveException($"There is no key {name}; there are {string.Join(", ", Enum.GetNames<Key>())}.");
        Input.PressKey(press with { Shift = words.Contains("Shift"), Control = words.Contains("Control") });
        Step();
    }

    /// <summary>The shown node that a target names; fails if there is none.</summary>
    public Node Find(string target) => Sight.Find(target).FirstOrDefault() ?? throw Failure($"Nothing called {target} is shown.");

    public bool Shows(string target) => Sight.Find(target).Count > 0;

    /// <summary>Runs until the window, node or text is shown and, if it has anything to touch, takes touches.</summary>
    public Node Wait(string target, double seconds = 10)
    {
        Node? found = null;
        Until(() => (found = Sight.Find(target).Find(Sight.IsReady)) is not null, seconds, target);
        return found!;
    }

    public void WaitGone(string target, double seconds = 10) => Until(() => !Shows(target), seconds, $"{target} to go");

    /// <summary>Runs until for a quarter of a second nothing has moved and nothing blocks all touches; answers the seconds passed.</summary>
    public double Idle(double seconds = 20)
    {
        int still = 0;
        return Until(() => (still = Stage.Moving ? 0 : still + 1) > 15 && !Sight.IsBlocked(), seconds, "the game to come to rest");
    }

    /// <summary>What a player could read and press, as one line of JSON; with a target, only that part.</summary>
    public string See(string? target = null) => Json.Write(Sight.Describe(target is null ? null : Find(target)));

    /// <summary>Fails unless <see cref="See"/> holds the text.</summary>
    public void Expect(string text)
    {
        if (!See().Contains(Json.Write(text)[1..^1])) throw Failure($"\"{text}\" is not to be seen.");
    }

    public void Shot(string pngFile) => Painter.Shot(pngFile);

    static Vector2? PointOf(string text) =>
        text.Split(',') is [var x, var y] && float.TryParse(x, out float across) && float.TryParse(y, out float up) ? new(across, up) : null;

    Vector2 Reach(string target) => PointOf(target) ?? Reach(() => Sight.Find(target), target);

    Vector2 Reach(Func<List<Node>> candidates, string name)
    {
        Vector2? point = null;
        bool InReach() => (point = candidates().Select(Sight.TouchPoint).FirstOrDefault(found => found is not null)) is not null;
        if (TryUntil(InReach, Patience) is not null || (Scroll(candidates()) && TryUntil(InReach, Patience) is not null)) return point!.Value;
        throw Failure(candidates() is [var node, ..]
            ? $"A finger can't use {node.Path}: it is off, still arriving, or under {Input.HitTest(node.LayoutBox.Middle)?.Path ?? "nothing"}."
            : $"Nothing called {name} is shown.");
    }

    /// <summary>Moves a list so that what was looked for in it comes into view.</summary>
    static bool Scroll(List<Node> candidates)
    {
        if (candidates is not [var node, ..] || node.Above<ScrollView>() is not { Locked: false, Range: > 0 } list) return false;
        list.Reveal(node, 0);
        return true;
    }

    void Press(Vector2 point, double seconds)
    {
        Input.MovePointer(point);
        Input.PressPointer(point);
        Run(Math.Max(seconds, FrameSeconds));
        Lift(point);
    }

    // A finger leaves no pointer behind that would keep something lit.
    void Lift(Vector2 point)
    {
        Input.ReleasePointer(point);
        Input.CancelPointer();
        Step();
    }
}
