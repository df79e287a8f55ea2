/*
 * Reads a clip from an Element and works out what each track's value is at a given time. The
 * constructor collects the events and, through Track.ReadAll, one Track for each moving value,
 * then derives Length from them. Animator keeps the playing time: it asks ValueAt for a value,
 * hands it to Set with the target node, and runs the events that it passes.
 */
namespace Tovel.Engine;

/// <summary>A short motion written as data: values over time for some nodes, and methods to call on the way.</summary>
sealed class Clip
{
    /// <summary>
    /// Any of these names plays the clip. Animator takes the last of its clips that has the name.
    /// </summary>
    public readonly string[] Names;
    public readonly string? Next;
    public readonly bool Loops, Auto;
    public readonly float Length;
    public readonly List<Track> Tracks = [];
    public readonly List<(float At, Setting Call)> Events = [];

    /// <summary>A ready-made clip serves many templates, and passes over the nodes that one of them lacks.</summary>
    public readonly bool ReadyMade;

    public Clip(Element element, bool readyMade)
    {
        element.Allow("name", "next", "loop", "auto", "time");
        ReadyMade = readyMade;
        Names = element.Need("name").Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Next = element["next"]?.Value;
        Loops = element["loop"]?.As<bool>() ?? false;
        Auto = element["auto"]?.As<bool>() ?? false;
        foreach (var child in element.Children)
        {
            if (child.Name == "Track") Tracks.AddRange(Track.ReadAll(child));
            else if (child.Name == "Event") Events.Add((child.Need("at").As<float>(), child.Need("call")));
            else throw child.Place.Error($"a clip holds Track and Event, not {child.Name}");
        }
        // The latest key or event sets the length, and "time" can only extend it. Keys up to 0.5
        // and an event at 0.8 give 0.8; time 0.6 changes nothing, time 1 gives 1.
        float last = Tracks.Select(track => track.End).Concat(Events.Select(call => call.At)).DefaultIfEmpty().Max();
        Length = Math.Max(last, element["time"]?.As<float>() ?? 0);
    }
}

/// <summary>One value of one node over the time of a clip.</summary>
sealed record Track(Setting? Target, Action<Node, float> Set, (float At, float Value)[] Keys, Curve? Curve)
{
    /// <summary>
    /// Each entry changes one value and keeps its partner, so x and y can run as separate tracks.
    /// </summary>
    static readonly Dictionary<string, Action<Node, float>> Setters = new()
    {
        ["x"] = (node, value) => node.Nudge = node.Nudge with { X = value },
        ["y"] = (node, value) => node.Nudge = node.Nudge with { Y = value },
        ["scale"] = (node, value) => node.SetScale(value),
        ["scaleX"] = (node, value) => node.Scale = node.Scale with { X = value },
        ["scaleY"] = (node, value) => node.Scale = node.Scale with { Y = value },
        ["swell"] = (node, value) => node.Swell = value,
        ["turn"] = (node, value) => node.Turn = value,
        ["alpha"] = (node, value) => node.Alpha = value,
        ["active"] = (node, value) => node.Active = value != 0,
        ["width"] = (node, value) => node.Width = value,
        ["height"] = (node, value) => node.Height = value,
    };

    /// <summary>
    /// ReadAll refuses an empty list, so there is a last key. Keys have to be written in rising
    /// order of time, for this and for ValueAt.
    /// </summary>
    public float End => Keys[^1].At;

    public static IEnumerable<Track> ReadAll(Element element)
    {
        var curve = element["ease"]?.As<Curve>() ?? Engine.Curve.OutQuad;
        foreach (var setting in element.Settings.Where(setting => setting.Name is not ("node" or "ease")))
        {
            var set = Setters.GetValueOrDefault(setting.Name) ?? throw setting.Place.Error($"a track can't move \"{setting.Name}\"");
            // "0:1 0.5:0" becomes the numbers 0 1 0.5 0, and then the keys (0, 1) and (0.5, 0).
            var numbers = (setting with { Value = setting.Value.Replace(':', ' ') }).Numbers();
            if (numbers.Length == 0 || numbers.Length % 2 == 1) throw setting.Place.Error("write keys as seconds:value");
            // "active" is on for any value but 0, so a blend would blur the moment of switching;
            // without a curve it jumps.
            yield return new(element["node"], set, [.. numbers.Chunk(2).Select(key => (key[0], key[1]))], setting.Name == "active" ? null : curve);
        }
    }

    /// <summary>Without a curve the value jumps from key to key.</summary>
    public float ValueAt(float time)
    {
        int next = 0;
        while (next < Keys.Length && Keys[next].At <= time) next++;
        if (next == 0) return Keys[0].Value;
        var from = Keys[next - 1];
        if (next == Keys.Length || Curve is not { } curve) return from.Value;
        // Keys 0:0 and 2:10 at time 0.5 give a share of 0.25, which OutQuad turns into 0.4375, so
        // the value is 4.375. The divisor is above zero, because the next key is later than time
        // and from is not.
        return float.Lerp(from.Value, Keys[next].Value, curve.At((time - from.At) / (Keys[next].At - from.At)));
    }
}
