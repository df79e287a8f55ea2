/*
 * Translates between the stage's tree of nodes and what a player would see or touch. Find turns a
 * target into nodes, TouchPoint, IsReady and IsBlocked judge whether a finger gets through, and
 * Describe lists windows, texts and buttons. They build on Shown, which walks the tree afresh at
 * each call and keeps nothing. Its order also gives the numbers in "Cell#3", so what Describe
 * prints can be handed back to Find.
 */
using System.Text.RegularExpressions;

namespace Tovel.Drive;

/// <summary>What a player can see and reach on the stage.</summary>
static partial class Sight
{
    /// <summary>Shown nodes by name, by the end of their path, by the class of their window, or else by their text.</summary>
    public static List<Node> Find(string target)
    {
        // Numbers count from 1 and apply to names, not to texts: "Cell#3" skips two and takes one,
        // and is empty if there are only two.
        if (Numbered().Match(target) is { Success: true } numbered)
            return [.. Named(numbered.Groups[1].Value).Skip(int.Parse(numbered.Groups[2].Value) - 1).Take(1)];
        // A name wins over a text, and may lie out of view, so that the driver can still scroll to
        // it; a text must be in view.
        if (Named(target) is { Count: > 0 } named) return named;
        return [.. Shown().Where(node => TextOf(node).Equals(target, StringComparison.OrdinalIgnoreCase) && IsInView(node))];
    }

    /// <summary>Where a finger can work the node, or the control that it is part of.</summary>
    public static Vector2? TouchPoint(Node node)
    {
        // The nearest control at or above the node comes first, so a label leads to its button;
        // failing that the first one below, so a frame leads to the button inside it.
        var control = Upwards(node).FirstOrDefault(IsControl) ?? Shown(node).FirstOrDefault(IsControl) ?? node;
        if (!node.Shown || IsOff(control) || !IsOpened(node)) return null;
        var middle = node.LayoutBox.Middle;
        return Input.HitTest(middle) == control && Screen.Visible.Contains(middle) ? middle : Input.ReachablePoint(control);
    }

    public static bool IsReady(Node node)
    {
        // A node without controls is ready as soon as its window is neither opening nor closing.
        var controls = Shown(node).Where(IsControl).ToList();
        return IsOpened(node) && (controls.Count == 0 || controls.Exists(Input.CanReach));
    }

    /// <summary>There are things to touch, and not one can be reached.</summary>
    public static bool IsBlocked()
    {
        // A stage without any control doesn't count as blocked, or Idle would wait in vain on a
        // mere picture.
        var controls = Shown().Where(IsControl).ToList();
        return controls.Count > 0 && !controls.Exists(Input.CanReach);
    }

    public static object Describe(Node? part)
    {
        var nodes = Shown(part).ToList();
        var controls = nodes.FindAll(node => IsControl(node) && (Input.CanReach(node) || Input.HitTest(node.LayoutBox.Middle) == node));
        // Each text is filed under its button if that is listed in controls; all others, a
        // toggle's label among them, go under null and become the loose texts.
        var read = nodes.Where(node => TextOf(node) != "" && IsInView(node) && !IsCovered(node))
            .ToLookup(node => Upwards(node).FirstOrDefault(IsControl) is { } owner && owner.Get<Button>() is not null && controls.Contains(owner) ? owner : null, TextOf);
        var sight = new
        {
            windows = nodes.Where(IsWindow).OrderBy(RankOf).Select(NameOf),
            texts = JoinLetters(read[null]),
            buttons = controls.GroupBy(NameOf).SelectMany(twins => DescribeControls(twins.Key, [.. twins], read)),
        };
        if (Stage.Find<GameInitLoadBar>() is not { } bar) return sight;
        return new { sight.windows, sight.texts, sight.buttons, steps = StartupSteps.Reached, bar = bar.currentProgress };
    }

    /// <summary>"Btn_Play: PLAY", "Btn_Next (off)", "Row#2: Anna", and "Cell#1-35" for many without a text.</summary>
    static IEnumerable<string> DescribeControls(string name, List<Node> twins, ILookup<Node?, string> read)
    {
        // Numbers are places among all shown nodes of that name, not among the twins, since Find
        // counts that way.
        var all = Named(name);
        if (twins.Count > 3 && !twins.Exists(read.Contains)) return [$"{name}#{all.IndexOf(twins[0]) + 1}-{all.IndexOf(twins[^1]) + 1}"];
        return twins.Select(node => name
            + (twins.Count > 1 ? $"#{all.IndexOf(node) + 1}" : "")
            + (string.Join(' ', read[node]) is { Length: > 0 } text && text != name ? $": {text}" : "")
            + (node.Get<Toggle>() is { } toggle ? toggle.On ? " [x]" : " [ ]" : "")
            + (IsOff(node) ? " (off)" : ""));
    }

    /// <summary>The squares of a board read better as words than as a list of letters.</summary>
    static List<string> JoinLetters(IEnumerable<string> texts)
    {
        List<string> joined = [];
        bool afterLetter = false;
        foreach (string text in texts)
        {
            bool letter = text is [var only] && char.IsLetter(only);
            // "C", "A", "T", "Score" become "CAT", "Score"; a letter after a longer text starts a
            // new entry.
            if (letter && afterLetter) joined[^1] += text;
            else joined.Add(text);
            afterLetter = letter;
        }
        return joined;
    }

    static List<Node> Named(string path)
    {
        string[] names = path.Split('/');
        // The last name must fit the node itself; the earlier ones are ticked off from right to
        // left while climbing through its parents.
        return [.. Shown().Where(node => Answers(node, names[^1]) && LiesBelow(node, names.AsSpan(..^1)))];
    }

    // A path may leave out nodes in between: "SettingDialog/Btn_Close".
    static bool LiesBelow(Node node, ReadOnlySpan<string> names) => names.IsEmpty
        || node.Parent is { } parent && LiesBelow(parent, Answers(parent, names[^1]) ? names[..^1] : names);

    static bool Answers(Node node, string name) => node.Name == name || NameOf(node) == name || node.Get<UIWindowBase>()?.GetType().Name == name;

    static string NameOf(Node node) => node.Name.EndsWith(".prefab") ? node.Name[..^".prefab".Length] : node.Name;

    static string TextOf(Node node) => node.Get<Label>() is { Live: true } label ? label.PlainText.ReplaceLineEndings(" ").Trim() : "";

    static List<Node> Shown(Node? part = null)
    {
        List<Node> shown = [];
        void Walk(Node node)
        {
            // A hidden or gone node cuts off its whole branch. Parents come before their children,
            // an order that RankOf relies on.
            if (!node.Shown || node.Gone) return;
            shown.Add(node);
            foreach (var child in node.Children) Walk(child);
        }
        foreach (var root in part is null ? Stage.Roots : [part]) Walk(root);
        return shown;
    }

    static IEnumerable<Node> Upwards(Node node)
    {
        for (var above = node; above is not null; above = above.Parent) yield return above;
    }

    static bool IsWindow(Node node) => node.Get<UIWindowBase>() is not null;

    // A toast is "closing" for all the time in which it can be read.
    static bool IsOpened(Node node) => node.Above<UIWindowBase>()
        is ToastWindow or not { windowStatus: UIWindowBase.WindowStatus.Opening or UIWindowBase.WindowStatus.Closing };

    /// <summary>
    /// The "or" belongs to the pattern, so Live is required for both interfaces.
    /// </summary>
    static bool IsControl(Node node) => node.Components.Any(component => component.Live && component is ITapped or IPressed);

    static bool IsOff(Node node) => node.Get<Button>() is { Interactive: false } or { Waiting: true } || Upwards(node).Any(above => !above.Interactive);

    static bool IsInView(Node node)
    {
        var middle = node.LayoutBox.Middle;
        // A node with its own Order escapes the clipping of its parents, so the climb ends there.
        // Only the middle is tested: a half-clipped node is in view if its middle is.
        var clipping = Upwards(node).TakeWhile(above => above.Order is null).Select(above => above.Parent).Where(above => above is { Clips: true });
        return node.TotalScale.X != 0 && Screen.Visible.Contains(middle) && Upwards(node).All(above => above.Alpha > 0.05f)
            && clipping.All(above => above!.LayoutBox.Contains(middle));
    }

    /// <summary>Whether a window with something of its own to read lies over the node; a mere blocker of touches hides nothing.</summary>
    static bool IsCovered(Node node) => Input.HitTest(node.LayoutBox.Middle) is { } hit && hit.Above<UIWindowBase>()?.Node is { } window
        && !node.IsWithin(window) && RankOf(hit).CompareTo(RankOf(node)) > 0 && Shown(window).Exists(part => TextOf(part) != "");

    static (DrawLayer, int, int) RankOf(Node node)
    {
        // The nearest Order at or above the node decides, by layer, then number; between equals
        // the node later in the walk ranks higher. IsCovered compares these ranks to tell whether
        // the hit lies over a node.
        var order = Upwards(node).Select(above => above.Order).FirstOrDefault(own => own is not null) ?? new(DrawLayer.Default, 0);
        return (order.Layer, order.Number, Shown().IndexOf(node));
    }

    /// <summary>
    /// At least one character must precede the last #, so "#3" alone is looked up as a plain name
    /// or text.
    /// </summary>
    [GeneratedRegex(@"^(.+)#(\d+)$")]
    private static partial Regex Numbered();
}
