/*
 * Works an element, its styles and its nested templates into one tree of plans, from which nodes
 * can be made. Of starts from a template, a style or a component class and then lays the element's
 * own content over it with Take. Styles resolve their basis first, so the outer layer has the last
 * word. Settings go to the frame, then to the node, then to the first component that has such a
 * member, here or further down.
 */
using System.Reflection;

namespace Tovel.Engine;

/// <summary>A component to make, with what is set on it.</summary>
sealed record PartPlan(Type Type, Place Place)
{
    public readonly List<(MemberInfo Member, Setting Setting)> Settings = [];

    /// <summary>
    /// Answers false when the class has no such member, which lets Forward ask the next part. The
    /// text is kept unconverted, because a reference to a node needs a node to search from.
    /// </summary>
    public bool Take(string name, Setting setting)
    {
        if (Classes.Member(Type, name) is not { } member) return false;
        Settings.RemoveAll(earlier => earlier.Member == member);
        Settings.Add((member, setting));
        return true;
    }
}

/// <summary>A node to make: an element with its style and nested templates worked in.</summary>
sealed class Plan
{
    /// <summary>
    /// Stops styles and templates that contain themselves. Child elements add to the depth too.
    /// </summary>
    const int DeepestNesting = 60;

    /// <summary>
    /// The member lookup ignores case, so "clipRadius" finds the property, but the keys here must
    /// be matched exactly as written.
    /// </summary>
    static readonly Dictionary<string, PropertyInfo> NodeSettings = new[]
    {
        "name", "scale", "turn", "alpha", "active", "tag", "clips", "clipRadius", "clipFade", "blocks", "takesTouches", "interactive",
        "bleed", "order", "lasting",
    }.ToDictionary(name => name, name => (PropertyInfo)Classes.Member(typeof(Node), name == "bleed" ? "bleeds" : name)!);

    public readonly Frame Frame = new();
    public readonly Dictionary<PropertyInfo, object?> NodeValues = [];
    public readonly List<PartPlan> Parts = [];
    public readonly List<Plan> Children = [];
    public readonly List<Clip> Clips = [];

    string? Name => NodeValues.GetValueOrDefault(NodeSettings["name"]) as string;

    public static Plan Of(Element element, int depth = 0)
    {
        if (depth > DeepestNesting) throw element.Place.Error("this style or template holds itself");
        var plan = element.Name == "Use" ? Used(element.Need("template"), depth) : Named(element.Name, element.Place, depth);
        // Replaces the name that a template's root brought along. It comes before Take, so that a
        // "name" attribute can replace it in turn.
        plan.NodeValues[NodeSettings["name"]] = element["template"]?.Value ?? element.Name;
        plan.Take(element, element.Name == "Use" ? ["template"] : [], depth);
        return plan;
    }

    /// <summary>
    /// The file is parsed anew for each use, so the plan can be changed without touching another
    /// use.
    /// </summary>
    static Plan Used(Setting template, int depth) =>
        Of(Element.Read(Template.PathOf(template.Value) ?? throw template.Place.Error($"there is no template \"{template.Value}\"")), depth + 1);

    /// <summary>
    /// Follows "is" down to "Node", which gives an empty plan, or to a component class, and adds
    /// the styles' settings on the way back up.
    /// </summary>
    static Plan Named(string name, Place place, int depth)
    {
        if (depth > DeepestNesting) throw place.Error($"the style \"{name}\" holds itself");
        if (name == "Node") return new();
        if (Styles.Style(name) is not { } style)
        {
            return new() { Parts = { new(Classes.Find(name, place) ?? throw place.Error($"\"{name}\" is no style and no component class"), place) } };
        }
        // A style may have the name of the class that it dresses.
        string basis = style["is"]?.Value ?? "Node";
        // A style "Button" with is="Button" starts from the class here; looking the name up as a
        // style again would go round in circles.
        var plan = basis == name ? new() { Parts = { PartNamed(name, style.Place) } } : Named(basis, style.Place, depth + 1);
        plan.Take(style, ["name", "is"], depth + 1);
        return plan;
    }

    static PartPlan PartNamed(string name, Place place) =>
        new(Classes.Find(name, place) ?? throw place.Error($"there is no component class \"{name}\""), place);

    static string[] Words(Setting? setting) => setting?.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) ?? [];

    void Take(Element element, string[] skipped, int depth)
    {
        // Components come before settings, which need them to land on. AddPart inserts at the
        // front, so going backwards keeps the written order: class="A B" gives A, B, then the
        // older parts.
        foreach (string name in Words(element["class"]).Reverse()) AddPart(PartNamed(name, element["class"]!.Place));
        if (element["motion"] is { } motions) TakeMotions(motions);
        if (element.Children.Find(child => child.Name == "Clip") is { } clip) EnsureAnimator(clip.Place);

        var settings = element.Settings.FindAll(setting => setting.Name is not ("class" or "motion") && !skipped.Contains(setting.Name));
        var dotted = settings.FindAll(setting => setting.Name.Contains('.'));
        // Runs before this element's children are added, so plain settings and text reach children
        // from the style or template, but not those written inside the element.
        Set([.. settings.Except(dotted)]);
        if (element.Text is { } text && !Forward("Text", new("text", text, element.Place), typeof(Label)))
        {
            throw element.Place.Error($"{element.Name} has no label for its text");
        }
        foreach (var child in element.Children) TakeChild(child, depth);
        // Last, so that "Icon.alpha" can also address a child added just above.
        foreach (var group in dotted.GroupBy(setting => setting.Name[..setting.Name.IndexOf('.')])) SetOn(group.Key, [.. group]);
    }

    /// <summary>A class that derives from one of the style's takes its place and its settings.</summary>
    void AddPart(PartPlan part)
    {
        // Matches the same class as well, so naming a class again keeps one part with its
        // settings.
        if (Parts.Find(other => part.Type.IsAssignableTo(other.Type)) is { } replaced)
        {
            part.Settings.AddRange(replaced.Settings);
            Parts.Remove(replaced);
        }
        // At the front rather than at the old index, so Forward asks it first.
        Parts.Insert(0, part);
    }

    void TakeMotions(Setting motions)
    {
        EnsureAnimator(motions.Place);
        // Ready-made clips from an earlier layer give way while clips written out stay; "none"
        // therefore just removes.
        Clips.RemoveAll(clip => clip.ReadyMade);
        foreach (string name in Words(motions).Where(name => name != "none"))
        {
            var motion = Styles.Motion(name) ?? throw motions.Place.Error($"there is no motion \"{name}\"");
            Clips.AddRange(motion.Children.Select(clip => new Clip(clip, readyMade: true)));
        }
    }

    void EnsureAnimator(Place place)
    {
        if (!Parts.Exists(part => part.Type == typeof(Animator))) Parts.Add(new(typeof(Animator), place));
    }

    void TakeChild(Element child, int depth)
    {
        switch (child.Name)
        {
            case "Clip":
                Clips.Add(new(child, readyMade: false));
                break;
            // Adds without replacing, which allows a second component of the same class.
            case "With":
                var part = PartNamed(child.Need("class").Value, child.Place);
                Parts.Add(part);
                foreach (var setting in child.Settings.Where(setting => setting.Name != "class")) Need(part, setting.Name, setting);
                break;
            // Changes a node that the style or template, or an earlier sibling, already brought,
            // instead of adding one.
            case "Part":
                string name = child.Need("name").Value;
                (Search(name) ?? throw child.Place.Error($"there is no part \"{name}\"")).Take(child, ["name"], depth + 1);
                break;
            default:
                Children.Add(Of(child, depth + 1));
                break;
        }
    }

    /// <summary>
    /// The order decides clashes: a component's field called "size" is taken by the frame here, and
    /// has to be written as "Class.size".
    /// </summary>
    void Set(List<Setting> settings)
    {
        foreach (var setting in Frame.Take(settings))
        {
            if (NodeSettings.TryGetValue(setting.Name, out var property)) NodeValues[property] = Values.Read(property.PropertyType, setting);
            else if (!Forward(setting.Name, setting)) throw setting.Place.Error($"nothing here has a field \"{setting.Name}\"");
        }
    }

    /// <summary>Settings written as "Part.field" or "Class.field".</summary>
    void SetOn(string prefix, List<Setting> settings)
    {
        // Just the first word is cut off: "Icon.Glow.alpha" reaches Icon as "Glow.alpha" and is
        // split again there.
        var bare = settings.ConvertAll(setting => setting with { Name = setting.Name[(prefix.Length + 1)..] });
        if (Parts.Find(part => part.Type.Name == prefix) is { } own)
        {
            foreach (var setting in bare) Need(own, setting.Name, setting);
            return;
        }
        // A makeshift element sends the settings through the same Take as a Part element.
        var element = new Element(prefix, settings[0].Place);
        element.Settings.AddRange(bare);
        (Search(prefix) ?? throw element.Place.Error($"there is no part or component \"{prefix}\" here")).Take(element, [], 0);
    }

    static void Need(PartPlan part, string name, Setting setting)
    {
        if (!part.Take(name, setting)) throw setting.Place.Error($"{part.Type.Name} has no field \"{name}\"");
    }

    /// <summary>
    /// Own parts in order, then the children depth first; the first taker ends the search.
    /// </summary>
    bool Forward(string name, Setting setting, Type? only = null) =>
        Parts.Exists(part => (only is null || part.Type.IsAssignableTo(only)) && part.Take(name, setting))
        || Children.Exists(child => child.Forward(name, setting, only));

    /// <summary>
    /// Direct children win over deeper ones, and the plan itself is not considered.
    /// </summary>
    Plan? Search(string name) =>
        Children.Find(child => child.Name == name) ?? Children.Select(child => child.Search(name)).FirstOrDefault(found => found is not null);
}
