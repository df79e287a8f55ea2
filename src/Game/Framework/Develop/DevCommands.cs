using System.Reflection;
using System.Text.Json;

namespace Tovel.Game;

/// <summary>Finds and runs the methods of the game and its stand-ins that are marked with <see cref="DevCommandAttribute"/>.</summary>
public static class DevCommands
{
    private static Dictionary<string, MethodInfo> All => field ??= AppDomain.CurrentDomain.GetAssemblies()
        .Where(assembly => assembly.GetName().Name is "Tovel.Game" or "Tovel.Services")
        .SelectMany(assembly => assembly.GetTypes())
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(method => method.IsDefined(typeof(DevCommandAttribute)))
        .ToDictionary(method => method.GetCustomAttribute<DevCommandAttribute>()!.Name, StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => All.Keys.Order();

    public static string Usage(string name) =>
        string.Join(' ', All[name].GetParameters().Select(one => one.IsOptional ? $"[{one.Name}]" : one.Name).Prepend(name));

    /// <summary>The command's answer, once it has come to its end.</summary>
    /// <exception cref="DevCommandException">There is no such command, or the arguments don't fit it.</exception>
    public static async Task<object?> Run(string name, string[] arguments)
    {
        var method = All.GetValueOrDefault(name) ?? throw new DevCommandException($"There is no command {name}.");
        var parameters = method.GetParameters();
        if (arguments.Length > parameters.Length || arguments.Length < parameters.Count(one => !one.IsOptional))
            throw new DevCommandException($"Write: {Usage(name)}");
        object?[] values = [.. parameters.Select((one, i) => i < arguments.Length ? ValueOf(arguments[i], one.ParameterType) : one.DefaultValue)];
        var answer = method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, values, null);
        if (answer is not Task task)
            return answer;
        await task;
        return method.ReturnType.GetProperty(nameof(Task<>.Result))?.GetValue(task);
    }

    private static object? ValueOf(string text, Type type)
    {
        try
        {
            return Json.Read(type != typeof(string) && text is ['{' or '[', ..] ? text : Json.Write(text), type);
        }
        catch (JsonException e)
        {
            throw new DevCommandException($"{text} is no {type.Name}: {e.Message}");
        }
    }
}

/// <summary>A command was written wrongly; the message says how to write it.</summary>
public sealed class DevCommandException(string message) : Exception(message);
