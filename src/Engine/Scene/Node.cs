namespace Tovel.Engine;

/// <summary>An object of the scene: a place in the tree, a rectangle, and the components that give it looks and behaviour.</summary>
public sealed partial class Node : ILiving
{
    internal readonly List<Node> children = [];
    internal readonly List<Component> components = [];
    bool active = true;
    bool staged;

    /// <summary>Makes an empty node that fills its parent.</summary>
    public Node(string name, Node? parent = null)
    {
        Name = name;
        Fill();
        MoveTo(parent);
    }

    /// <summary>A node that is not on the stage yet, so that a subtree can be completed before any of it wakes.</summary>
    internal Node() => Name = "";

    public string Name { get; set; }
    public string? Tag { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>It and all above it are active.</summary>
    public bool Shown { get; private set; }

    public bool Gone { get; private set; }

    /// <summary>A lasting root survives <see cref="Stage.Clear"/>.</summary>
    public bool Lasting { get; set; }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Parent?.Rearrange();
            Refresh();
        }
    }

    /// <summary>Its place among its siblings; later ones are drawn in front.</summary>
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (Gone || !Siblings.Remove(this)) return;
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            Parent?.Rearrange();
            Redraw();
        }
    }

    List<Node> Siblings => Parent?.children ?? Stage.roots;

    public void ToFront() => Index = int.MaxValue;

    public void ToBack() => Index = 0;

    /// <summary>Makes it the last child of a parent, or a root. With keepPlace it stays where and as large as it is seen.</summary>
    public void MoveTo(Node? parent, bool keepPlace = false)
    {
        if (Gone) return;
        if (parent?.IsWithin(this) == true) throw new InvalidOperationException($"{Path} can't be put below itself.");
        var (place, scale, size) = (LayoutPosition, TotalScale, Size);
        Leave();
        Parent = parent;
        staged = parent is null;
        Siblings.Add(this);
        parent?.Rearrange();
        if (keepPlace)
        {
            var outer = parent?.TotalScale ?? Vector2.One;
            if (outer.X != 0 && outer.Y != 0) Scale = scale / outer;
            Size = size;
            LayoutPosition = place;
        }
        Resized();
        if (parent is { Gone: true }) Destroy();
        else Refresh();
    }

    public bool IsWithin(Node other) => this == other || Parent?.IsWithin(other) == true;

    /// <summary>From now on it counts as missing; it leaves the tree at the end of the frame.</summary>
    public void Destroy()
    {
        if (Gone) return;
        MarkGone();
        Redraw();
        Parent?.Rearrange();
        Stage.Discard(this);
    }

    public void DestroyNow()
    {
        MarkGone();
        Leave();
        staged = false;
        MarkShown(false);
        Dismantle();
        Parent = null;
    }

    public void DestroyChildren()
    {
        foreach (var child in children) child.Destroy();
    }

    /// <summary>A copy of the subtree as it is now; references inside it point into the copy.</summary>
    public Node Copy(Node? parent)
    {
        var copy = Copier.Copy(this);
        copy.MoveTo(parent);
        return copy;
    }

    public Node? Find(string path)
    {
        int cut = path.IndexOf('/');
        var first = cut < 0 ? path : path.AsSpan(0, cut);
        foreach (var child in children)
        {
            if (child.Gone || !first.SequenceEqual(child.Name)) continue;
            if ((cut < 0 ? child : child.Find(path[(cut + 1)..])) is { } found) return found;
        }
        return null;
    }

    public Node At(string path) => Find(path) ?? throw new InvalidOperationException($"{Path} has no node \"{path}\".");

    /// <summary>The node with this name, or this end of a path, at any depth below; nearer ones first.</summary>
    public Node? Search(string name)
    {
        if (Find(name) is { } near) return near;
        foreach (var child in children)
        {
            if (!child.Gone && child.Search(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The node and everything below it, parents before their children.</summary>
    public IEnumerable<Node> Subtree() => children.Where(child => !child.Gone).SelectMany(child => child.Subtree()).Prepend(this);

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && !component.Removed) return found;
        }
        return null;
    }

    public Component? Get(Type type) => components.Find(component => !component.Removed && type.IsInstanceOfType(component));

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type, nonPublic: true)!);

    public T Ensure<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? Above<T>() where T : class => Get<T>() ?? Parent?.Above<T>();

    public T? Below<T>(bool hiddenToo = true) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
        {
            if (!child.Gone && (hiddenToo || child.active) && child.Below<T>(hiddenToo) is { } found) return found;
        }
        return null;
    }

    public List<T> AllBelow<T>(bool hiddenToo = true) where T : class
    {
        var found = new List<T>();
        Collect(found, hiddenToo);
        return found;
    }

    public override string ToString() => Path;

    internal Component Add(Component component)
    {
        component.Node = this;
        components.Add(component);
        component.Refresh();
        Redraw();
        return component;
    }

    /// <summary>Tells the stage that its picture is out of date.</summary>
    internal void Redraw()
    {
        if (Shown) Stage.Redraw();
    }

    void Collect<T>(List<T> found, bool hiddenToo) where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted && !component.Removed) found.Add(wanted);
        }
        foreach (var child in children)
        {
            if (!child.Gone && (hiddenToo || child.active)) child.Collect(found, hiddenToo);
        }
    }

    void Leave()
    {
        Redraw();
        Parent?.Rearrange();
        if (Parent is not null || staged) Siblings.Remove(this);
    }

    void Refresh()
    {
        bool shown = active && (Parent?.Shown ?? staged);
        if (shown == Shown) return;
        // Every flag first: a component that wakes may start a routine further down.
        MarkShown(shown);
        RefreshComponents();
    }

    void MarkShown(bool shown)
    {
        if (shown != Shown) Stage.Redraw();
        Shown = shown;
        foreach (var child in children) child.MarkShown(shown && child.active);
    }

    void RefreshComponents()
    {
        foreach (var component in components.ToArray()) component.Refresh();
        if (children.Count == 0) return;
        foreach (var child in children.ToArray()) child.RefreshComponents();
    }

    void MarkGone()
    {
        Gone = true;
        foreach (var child in children) child.MarkGone();
    }

    void Dismantle()
    {
        foreach (var component in components.ToArray()) component.Dismantle();
        foreach (var child in children.ToArray()) child.Dismantle();
    }
}
