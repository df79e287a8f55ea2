/*
 * Builds a node tree from a plan in two passes: MakeTree creates all nodes and components and
 * notes them in a shared list, then Build applies settings and binds the remaining reference
 * fields by name. The tree must be whole first, because settings and calls look up other nodes and
 * climb through parents. Check works on the same list, so it only has something to examine after
 * Build. The list is not emptied, so each plan needs its own Builder.
 */
using System.Reflection;

namespace Tovel.Engine;

/// <summary>Makes the nodes of a plan, off the stage, and wires them. A wrong setting is reported and passed over.</summary>
sealed class Builder(Action<string> report)
{
    readonly List<(Component Component, PartPlan Plan)> made = [];

    public Node Build(Plan plan)
    {
        var root = MakeTree(plan);
        foreach (var (component, part) in made)
        {
            foreach (var (member, setting) in part.Settings) Guard(() => Set(component, member, setting));
            BindByName(component, part);
        }
        return root;
    }

    /// <summary>What is too slow to ask at every making: fields left unbound, and clips that name what is not there.</summary>
    public void Check()
    {
        var nullability = new NullabilityInfoContext();
        foreach (var (component, part) in made)
        {
            // Only a field whose declared type does not allow null is reported; one marked as
            // nullable may stay empty.
            var unbound = Classes.References(part.Type)
                .Where(field => field.GetValue(component) is null && nullability.Create(field).ReadState == NullabilityState.NotNull);
            foreach (var field in unbound) report($"{part.Place}: the field \"{field.Name}\" of {part.Type.Name} is not bound");
            foreach (var clip in (component as Animator)?.Clips ?? []) Guard(() => Check(clip, component.Node));
        }
    }

    static void Check(Clip clip, Node node)
    {
        if (clip.ReadyMade) return;
        // The call found is thrown away; what matters is the error when nothing fits. That error
        // ends the check of this clip, so each clip gives at most one report.
        foreach (var (_, call) in clip.Events) BoundCall.Find(node, call, null);
        foreach (var target in clip.Tracks.Select(track => track.Target).OfType<Setting>())
        {
            if (node.Search(target.Value) is null) throw target.Place.Error($"there is no node \"{target.Value}\"");
        }
    }

    Node MakeTree(Plan plan)
    {
        var node = new Node();
        plan.Frame.Apply(node);
        foreach (var (property, value) in plan.NodeValues) property.SetValue(node, value);
        foreach (var part in plan.Parts) made.Add((node.Add(part.Type), part));
        if (node.Get<Animator>() is { } animator) animator.Clips = [.. plan.Clips];
        foreach (var child in plan.Children) MakeTree(child).MoveTo(node);
        return node;
    }

    static void Set(Component component, MemberInfo member, Setting setting)
    {
        if (Classes.IsSignal(member))
        {
            var signal = (SignalBase)(member is FieldInfo holder ? holder.GetValue(component) : ((PropertyInfo)member).GetValue(component))!;
            // Calls are bound one by one, so those before a wrong one stay bound and those after
            // it are not reached.
            foreach (string call in setting.Value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            {
                signal.Bind(BoundCall.Find(component.Node, setting with { Value = call }, signal.ValueType));
            }
            return;
        }
        // Should the name be wrong, this stays.
        if (component is Picture picture && member.Name == nameof(Picture.Art)) picture.Art = Art.Missing;
        object? value = Values.Read(Classes.TypeOf(member), setting, component.Node);
        try
        {
            if (member is FieldInfo field) field.SetValue(component, value);
            else ((PropertyInfo)member).SetValue(component, value);
        }
        catch (TargetInvocationException refusal)
        {
            // Reflection wraps what a property's setter throws. Unwrapped and given its place in
            // the template, it becomes an error that Guard can report.
            throw setting.Place.Error($"{setting.Name}: {refusal.InnerException!.Message}");
        }
    }

    static void BindByName(Component component, PartPlan part)
    {
        foreach (var field in Classes.References(part.Type))
        {
            // A field named in the settings is left alone even if its setting failed; otherwise a
            // node that happens to share its name would hide the reported mistake.
            if (field.GetValue(component) is not null || part.Settings.Exists(set => set.Member.Name == field.Name)) continue;
            // A field "title" takes a node "title" first, then "Title".
            var node = component.Node.Search(field.Name) ?? component.Node.Search(char.ToUpperInvariant(field.Name[0]) + field.Name[1..]);
            if (node is not null) field.SetValue(component, Values.PartOf(node, field.FieldType));
        }
    }

    void Guard(Action step)
    {
        // Stops only data errors, so that one wrong setting does not keep the next from being
        // applied. Any other exception ends the build.
        try { step(); }
        catch (DataError error) { report(error.Message); }
    }
}
