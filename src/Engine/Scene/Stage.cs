namespace Tovel.Engine;

/// <summary>All nodes that there are, and the frame that moves them.</summary>
public static class Stage
{
    internal static readonly List<Node> roots = [];
    static readonly List<Component> stepping = [];
    static readonly List<Node> discarded = [];
    static int movedInFrame = -1;
    static bool focused = true;

    public static event Action? FrameEnded;
    public static event Action<bool>? PauseChanged;
    public static event Action? Closed;

    public static IReadOnlyList<Node> Roots => roots;
    public static bool QuitRequested { get; private set; }
    public static bool Paused { get; private set; }

    /// <summary>Something that will come to rest moved in the last frame. Endless motion does not count.</summary>
    public static bool Moving => movedInFrame == Clock.Frame;

    /// <summary>Grows with every change that may be seen.</summary>
    internal static long Version { get; private set; }

    /// <summary>Makes the calling thread the main thread: awaited work comes back to it.</summary>
    public static void Open() => MainThread.Claim();

    public static void Frame(float seconds)
    {
        Clock.Advance(seconds);
        MainThread.Pump();
        Clock.RingAlarms();
        Input.Step();
        StepComponents();
        Routine.StepAll();
        Tween.StepAll();
        MainThread.Pump();
        for (int i = 0; i < stepping.Count; i++)
        {
            if (stepping[i].Live) stepping[i].Tell(Component.Moment.SteppedLate);
        }
        Layout.Settle();
        Routine.EndFrame();
        RemoveDiscarded();
        Layout.Settle();
        Log.Guard(FrameEnded);
    }

    /// <summary>From any thread: runs the action on the main thread, with the next frame.</summary>
    public static void Post(Action action) => MainThread.Enqueue(action);

    public static void RequestQuit() => QuitRequested = true;

    public static void Pause(bool paused)
    {
        if (Paused == paused) return;
        Paused = paused;
        Clock.Pause(paused);
        TellAll(Component.Moment.Paused, paused);
        Log.Guard(() => PauseChanged?.Invoke(paused));
    }

    /// <summary>Whether the player's hands are on this window.</summary>
    public static bool Focused => focused;

    public static void Focus(bool has)
    {
        if (focused == has) return;
        focused = has;
        TellAll(Component.Moment.Focused, has);
    }

    /// <summary>Ends the app as a phone would: loss of focus, pause, then quit.</summary>
    public static void Close()
    {
        Focus(false);
        Pause(true);
        TellAll(Component.Moment.Closing, false);
        Log.Guard(Closed);
    }

    /// <summary>Destroys every root that is not lasting.</summary>
    public static void Clear()
    {
        foreach (var root in roots.Where(root => !root.Lasting)) root.Destroy();
    }

    /// <summary>The node with this name, or this end of a path, anywhere; shown ones first.</summary>
    public static Node? Find(string nameOrPath)
    {
        string[] parts = nameOrPath.TrimStart('/').Split('/', 2);
        var found = roots.Where(root => !root.Gone).SelectMany(root => root.Subtree())
            .Where(node => node.Name == parts[0])
            .Select(node => parts.Length == 1 ? node : node.Find(parts[1]))
            .OfType<Node>().ToList();
        return found.Find(node => node.Shown) ?? found.FirstOrDefault();
    }

    public static T? Find<T>(bool hiddenToo = false) where T : class =>
        Searched(hiddenToo).Select(root => root.Below<T>(hiddenToo)).FirstOrDefault(found => found is not null);

    public static List<T> FindAll<T>(bool hiddenToo = false) where T : class =>
        [.. Searched(hiddenToo).SelectMany(root => root.AllBelow<T>(hiddenToo))];

    internal static void Redraw() => Version++;

    internal static void KeepMoving() => movedInFrame = Clock.Frame;

    internal static void Discard(Node node) => discarded.Add(node);

    internal static void List(Component component)
    {
        component.Listed = true;
        stepping.Add(component);
    }

    static IEnumerable<Node> Searched(bool hiddenToo) => roots.Where(root => !root.Gone && (hiddenToo || root.Active));

    static void StepComponents()
    {
        for (int i = 0; i < stepping.Count; i++)
        {
            if (!stepping[i].Step()) stepping[i].Listed = false;
            if (!stepping[i].Listed) stepping.RemoveAt(i--);
        }
    }

    static void RemoveDiscarded()
    {
        for (int i = 0; i < discarded.Count; i++) discarded[i].DestroyNow();
        discarded.Clear();
    }

    static void TellAll(Component.Moment moment, bool flag)
    {
        foreach (var component in FindAll<Component>())
        {
            if (!component.Gone) component.Tell(moment, flag);
        }
    }
}
