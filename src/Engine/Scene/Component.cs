using System.Collections;
using System.Reflection;

namespace Tovel.Engine;

/// <summary>A look or a behaviour of a node. An exception in any of its moments is logged and stops no other component.</summary>
public abstract class Component : ILiving
{
    internal enum Moment { Created, Enabled, Started, Stepped, SteppedLate, Disabled, Destroyed, Paused, Focused, Closing }

    static readonly Dictionary<Type, bool> SteppingTypes = [];

    List<Routine>? routines;
    bool enabled = true, created, awake, started, dismantled;

    public Node Node { get; internal set; } = null!;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Node.Redraw();
            Refresh();
        }
    }

    /// <summary>Enabled, shown and not destroyed.</summary>
    public bool Live => enabled && Node.Shown && !Gone;

    public bool Gone => Removed || Node.Gone;

    internal bool Removed { get; private set; }

    /// <summary>Whether it stands in the stage's list of what is stepped.</summary>
    internal bool Listed { get; set; }

    /// <summary>Takes the component off its node, which lives on.</summary>
    public void Remove()
    {
        if (Removed) return;
        Removed = true;
        Node.Redraw();
        Dismantle();
        Node.components.Remove(this);
    }

    /// <summary>Runs to the first yield at once, then on with the frames, until it ends or the node is hidden.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (!Node.Shown || Gone)
        {
            Log.Info($"{GetType().Name} started a routine while {Node.Path} was hidden.");
            routine.Stop();
            return routine;
        }
        routines ??= [];
        routines.RemoveAll(other => !other.Running);
        routines.Add(routine);
        routine.Start();
        return routine;
    }

    /// <summary>Runs an action after some of the game's time, unless the node is hidden first.</summary>
    public Routine After(float seconds, Action action)
    {
        return StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    public void StopRoutines()
    {
        if (routines is null) return;
        foreach (var routine in routines) routine.Stop();
        routines.Clear();
    }

    /// <summary>Once, when its node is first shown; what its template says is set by then.</summary>
    protected virtual void WhenCreated() { }

    protected virtual void WhenEnabled() { }

    /// <summary>Once, before its first step.</summary>
    protected virtual void WhenStarted() { }

    protected virtual void WhenStepped(float seconds) { }

    /// <summary>After every component, routine and tween has had its step.</summary>
    protected virtual void WhenSteppedLate() { }

    protected virtual void WhenDisabled() { }

    protected virtual void WhenDestroyed() { }

    protected virtual void WhenAppPaused(bool paused) { }

    protected virtual void WhenAppFocused(bool focused) { }

    protected virtual void WhenAppClosing() { }

    /// <summary>Sets a field that the picture depends on.</summary>
    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        Node?.Redraw();
        return true;
    }

    internal void Refresh()
    {
        if (!Node.Shown) StopRoutines();
        if (!created && Node.Shown && !Gone)
        {
            created = true;
            Tell(Moment.Created);
        }
        if (awake == Live) return;
        awake = Live;
        if (awake && !Listed && (!started || Steps())) Stage.List(this);
        Tell(awake ? Moment.Enabled : Moment.Disabled);
    }

    /// <summary>Answers whether it wants further steps.</summary>
    internal bool Step()
    {
        if (!Live) return false;
        if (!started)
        {
            started = true;
            Tell(Moment.Started);
            if (!Live || !Steps()) return false;
        }
        Tell(Moment.Stepped);
        return true;
    }

    internal void Dismantle()
    {
        if (dismantled) return;
        dismantled = true;
        Refresh();
        StopRoutines();
        if (created) Tell(Moment.Destroyed);
    }

    internal void Tell(Moment moment, bool flag = false)
    {
        try
        {
            switch (moment)
            {
                case Moment.Created: WhenCreated(); break;
                case Moment.Enabled: WhenEnabled(); break;
                case Moment.Started: WhenStarted(); break;
                case Moment.Stepped: WhenStepped(Clock.Delta); break;
                case Moment.SteppedLate when started: WhenSteppedLate(); break;
                case Moment.Disabled: WhenDisabled(); break;
                case Moment.Destroyed: WhenDestroyed(); break;
                case Moment.Paused: WhenAppPaused(flag); break;
                case Moment.Focused: WhenAppFocused(flag); break;
                case Moment.Closing: WhenAppClosing(); break;
            }
        }
        catch (Exception error)
        {
            if (moment is Moment.Stepped or Moment.SteppedLate) Log.ExceptionOnce(error);
            else Log.Exception(error);
        }
    }

    bool Steps()
    {
        var type = GetType();
        if (SteppingTypes.TryGetValue(type, out bool steps)) return steps;
        return SteppingTypes[type] = Overrides(type, nameof(WhenStepped)) || Overrides(type, nameof(WhenSteppedLate));
    }

    static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
