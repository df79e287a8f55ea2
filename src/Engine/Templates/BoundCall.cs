/*
 * Turns the text of a template's signal setting into a reflected method call, and runs it when the
 * signal is raised. Find parses the text and climbs from the starting node through its parents
 * until Fit accepts a method; the arguments are read once, there, and reused by each Run.
 * SignalBase.Copy swaps the Target to carry a call over to another component.
 */
using System.Reflection;

namespace Tovel.Engine;

/// <summary>A method that a template named, found on its component.</summary>
sealed record BoundCall(Component Target, MethodInfo Method, object?[] Arguments, bool TakesValue)
{
    /// <summary>Reads "Method", "Method(2)" or "Node.Method(true)". A signal's value goes to a method that has no argument written.</summary>
    public static BoundCall Find(Node from, Setting setting, Type? valueType)
    {
        // "Door.Open(true)" gives the node "Door", the method "Open" and one argument; "Open()"
        // counts as having none written.
        string[] halves = setting.Value.TrimEnd(')').Split('(', 2);
        string[] written = halves is [_, { Length: > 0 } inside] ? inside.Split(',', StringSplitOptions.TrimEntries) : [];
        int dot = halves[0].LastIndexOf('.');
        string name = halves[0][(dot + 1)..];
        for (var node = dot < 0 ? from : Values.NodeNamed(halves[0][..dot], from, setting.Place); node is not null; node = node.Parent)
        {
            foreach (var component in node.components)
            {
                foreach (var method in component.GetType().GetMember(name, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public))
                {
                    if (Fit(component, (MethodInfo)method, written, valueType, setting) is { } call) return call;
                }
            }
        }
        throw setting.Place.Error($"no component here or above has a public method that fits \"{setting.Value}\"");
    }

    public void Run(object? value)
    {
        if (Target.Gone) return;
        try
        {
            // Fit left only a placeholder in the first argument, so the value takes its place in a
            // new array and the shared one stays unchanged.
            object?[] arguments = TakesValue ? [value, .. Arguments[1..]] : Arguments;
            (Method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, arguments, null) as Task)?.Forget();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    static BoundCall? Fit(Component component, MethodInfo method, string[] written, Type? valueType, Setting setting)
    {
        var wanted = method.GetParameters();
        // The types must be equal; a derived or convertible one does not count. A signal without a
        // value passes null, which equals no parameter type.
        bool takesValue = written.Length == 0 && wanted.Length > 0 && wanted[0].ParameterType == valueType;
        int given = takesValue ? 1 : written.Length;
        if (given > wanted.Length || !wanted.Skip(given).All(parameter => parameter.IsOptional)) return null;
        var arguments = wanted.Select((parameter, i) => i < written.Length
            ? Values.Read(parameter.ParameterType, setting with { Value = written[i].Trim('\'') }, component.Node)
            : parameter.DefaultValue);
        return new(component, method, [.. arguments], takesValue);
    }
}
