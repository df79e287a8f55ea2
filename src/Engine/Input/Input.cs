/*
 * Turns moves, presses and releases of the pointer into calls on the components under it. HitTest
 * picks the frontmost node, Nearest climbs from there to the first node with a live listener of
 * the wanted kind, and Tell informs its components. PressPointer remembers origin, pressed and
 * tapped; MovePointer may turn the press into a drag, which takes the tap away; ReleasePointer and
 * CancelPointer both finish through EndPress. Hover keeps hovered in line with Position, and Step
 * repeats it after the stage has changed.
 */
namespace Tovel.Engine;

/// <summary>The pointer: what lies under it, and who hears of its presses, taps and drags.</summary>
public static partial class Input
{
    /// <summary>How far a finger moves, in layout units, before it drags.</summary>
    public static float DragThreshold { get; set; } = 25;

    static readonly Vector2[] Probes = [new(.5f, .5f), new(.5f, .8f), new(.5f, .2f), new(.2f, .5f), new(.8f, .5f), new(.1f, .9f), new(.9f, .1f)];

    static Node? hovered, pressed, tapped, dragged, origin;
    static Vector2 start;
    /// <summary>
    /// AnyPressed compares this with Clock.Frame - 1, which is -1 in frame 0, so -2 keeps that
    /// frame from reporting a press.
    /// </summary>
    static int pressedInFrame = -2;
    static long hoverVersion;
    static bool present;

    public static Vector2 Position { get; private set; }
    public static bool Down { get; private set; }

    /// <summary>A key or the pointer went down since the last frame.</summary>
    public static bool AnyPressed => pressedInFrame == Clock.Frame - 1;

    /// <summary>The frontmost node at a layout point that takes or blocks touches.</summary>
    public static Node? HitTest(Vector2 point)
    {
        var nodes = Flat.Nodes;
        for (int i = nodes.Length - 1; i >= 0; i--)
        {
            // Later nodes lie in front, hence the walk from the end. A node is passed over when it
            // or a node above it doesn't take touches, and the search goes on behind it.
            if (Stops(nodes[i], point) && Holds(nodes[i].Node, static node => node.TakesTouches)) return nodes[i].Node;
        }
        return null;
    }

    /// <summary>The frontmost such component whose rectangle holds the point, whatever lies in front of it.</summary>
    public static T? Under<T>(Vector2 point) where T : class
    {
        var nodes = Flat.Nodes;
        for (int i = nodes.Length - 1; i >= 0; i--)
        {
            if (nodes[i].Node.Get<T>() is { } found && nodes[i].Contains(point)) return found;
        }
        return null;
    }

    public static bool CanReach(Node node) => ReachablePoint(node) is not null;

    /// <summary>A point at which a finger would touch the node, something in it, or the control that it is part of.</summary>
    public static Vector2? ReachablePoint(Node node)
    {
        if (!node.Shown || node.Gone || !IsInteractive(node)) return null;
        var (box, control) = (node.LocalBox, Nearest<ITouchable>(node));
        // A scroll view around the node doesn't count as its control; otherwise a touch on the
        // bare list would pass for a touch on the node.
        if (control?.Get<ScrollView>() is not null && control != node) control = null;
        foreach (var probe in Probes)
        {
            var point = node.ToLayout(box.Corner + box.Size * probe);
            if (HitTest(point) is not { } hit) continue;
            if (hit == control || hit == node) return point;
            // When the node is itself the control, a hit inside it counts only if the tap would go
            // to the same listener, not to a button nested in it.
            if (hit.IsWithin(node) && (control != node || Nearest<ITapped>(hit) == Nearest<ITapped>(node))) return point;
        }
        // The probes can all miss while a touchable child is still in reach, so the children are
        // asked in turn.
        return node.children.Where(child => control != node && child.Below<ITouchable>(hiddenToo: false) is not null)
            .Select(ReachablePoint).FirstOrDefault(point => point is not null);
    }

    public static void MovePointer(Vector2 to)
    {
        // Delta is measured from the old Position, so this must come before Position is set.
        var pointer = new Pointer(to, start, to - Position);
        (Position, present) = (to, true);
        Hover();
        if (!Down) return;
        if (dragged is null && Vector2.Distance(to, start) > DragThreshold) BeginDrag(pointer);
        Tell<IDragged>(dragged, target => target.Dragged(pointer));
    }

    public static void PressPointer(Vector2 at)
    {
        if (Down) CancelPointer();
        // Down is still false here, so this brings Position and the hover up to date but can't
        // begin a drag.
        MovePointer(at);
        (Down, start, pressedInFrame, Focused) = (true, at, Clock.Frame, null);
        origin = HitTest(at) is { } hit && IsInteractive(hit) ? hit : null;
        if (Editing is { } field && origin?.IsWithin(field.Node) != true) field.EndEditing();
        (pressed, tapped) = (Nearest<IPressed>(origin), Nearest<ITapped>(origin));
        Tell<IPressed>(pressed, target => target.Pressed(new(at, at)));
    }

    public static void ReleasePointer(Vector2 at)
    {
        if (!Down) return;
        // This last move can itself pass DragThreshold. If a node accepts that drag, tapped is
        // cleared and no tap follows.
        MovePointer(at);
        // Chosen before EndPress, which clears tapped. Listeners therefore hear Released first and
        // Tapped after it.
        var target = tapped is not null && Nearest<ITapped>(HitTest(at)) == tapped && IsInteractive(tapped) ? tapped : null;
        EndPress();
        Tell<ITapped>(target, listener => listener.Tapped(new(at, start)));
        Hover();
    }

    /// <summary>The pointer is gone: a press ends without a tap, and nothing stays lit.</summary>
    public static void CancelPointer()
    {
        EndPress();
        present = false;
        Hover();
    }

    /// <summary>Turned away from the player, notches are positive and scroll towards the start.</summary>
    public static void Wheel(float notches)
    {
        var node = HitTest(Position);
        while (node is not null && node.Get<ScrollView>()?.Wheel(notches) != true) node = node.Parent;
    }

    /// <summary>Things move under a resting pointer, too.</summary>
    internal static void Step()
    {
        // Hit testing again is limited to every sixth frame, and to a stage that changed since the
        // last Hover.
        if (present && hoverVersion != Stage.Version && Clock.Frame % 6 == 0) Hover();
        if (Focused is { Live: false }) Focused = null;
    }

    static bool IsInteractive(Node node) => Holds(node, static above => above.Interactive);

    static bool Holds(Node? node, Func<Node, bool> rule) => node is null || (rule(node) && Holds(node.Parent, rule));

    static bool Stops(in Placed placed, Vector2 point)
    {
        bool solid = placed.Node.Blocks;
        foreach (var component in placed.Node.components)
        {
            // An enabled Veil decides alone, whatever the node's rectangle, Blocks or other
            // components say.
            if (component is Veil { Enabled: true } veil) return veil.Covers(point);
            solid |= component is ITouchable && component.Enabled;
        }
        return solid && placed.Contains(point);
    }

    static Node? Nearest<T>(Node? node)
    {
        while (node is not null && !node.components.Exists(static component => component is T && component.Live)) node = node.Parent;
        return node;
    }

    static void Tell<T>(Node? node, Action<T> news)
    {
        // The loop runs over a copy because a listener may add or remove components. The check
        // before each call leaves out those that an earlier listener disabled or removed.
        foreach (var component in node?.components.ToArray() ?? [])
        {
            if (component is T listener && component is { Enabled: true, Gone: false }) Log.Guard(() => news(listener));
        }
    }

    static void Hover()
    {
        hoverVersion = Stage.Version;
        var now = present && dragged is null && HitTest(Position) is { } hit && IsInteractive(hit) ? Nearest<IHovered>(hit) : null;
        if (now == hovered) return;
        Tell<IHovered>(hovered, static target => target.Hovered(false));
        Tell<IHovered>(hovered = now, static target => target.Hovered(true));
    }

    static void BeginDrag(Pointer pointer)
    {
        dragged = Nearest<IDragged>(origin);
        while (dragged is not null && !dragged.Get<IDragged>()!.Accepts(pointer)) dragged = Nearest<IDragged>(dragged.Parent);
        // With origin gone, a press looks for a taker only once. If every node refuses, later
        // moves find none, and tapped stays, so the press can still end as a tap.
        origin = null;
        if (dragged is null) return;
        tapped = null;
        // Another node takes the drag, so the pressed one is let go now. A node that drags itself
        // hears Released from EndPress.
        if (pressed != dragged) Release();
        Tell<IDragged>(dragged, target => target.DragBegan(pointer));
    }

    static void EndPress()
    {
        // The fields are cleared before anyone is told, so a listener that calls back into Input
        // finds no press under way.
        var wasDragged = dragged;
        (Down, tapped, dragged, origin) = (false, null, null, null);
        Release();
        Tell<IDragged>(wasDragged, static target => target.DragEnded(new(Position, start)));
    }

    static void Release()
    {
        var wasPressed = pressed;
        pressed = null;
        Tell<IPressed>(wasPressed, static target => target.Released(new(Position, start)));
    }
}
