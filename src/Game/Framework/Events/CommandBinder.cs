/*
 * Maps occasions to command objects and runs them on demand. AddBinding creates and initializes
 * one command per key, and DispatchBinding hands it the data and executes it. The same object
 * serves every dispatch of its key until the binding is removed or replaced.
 */
namespace Tovel.Game;

/// <summary>App-wide occasions to which a command can be bound.</summary>
public enum GameEvent
{
    AppRestart = 0,
    AnalysisIapEvent = 1,
    CurrencyIapEvent = 2,
    CustomIapEvent = 3,
    FacebookIapEvent = 4,
    AppsflyerIapEvent = 5,
    AdjustIapEvent = 6,
    FabricIapEvent = 7,
    FirebaseIapEvent = 8,
    FlurryIapEvent = 9,
    FTDIapEvent = 10,
    RubyFly = 11,
    LocalNotification = 13,
    ABTesting = 14,
}

/// <summary>A reaction to a <see cref="GameEvent"/>.</summary>
public interface ICommand
{
    object? Data { get; set; }

    void Initilize();

    void Execute();

    void Release();
}

/// <summary>Runs the command that is bound to an occasion.</summary>
public static class CommandBinder
{
    private static readonly Binding<Enum, ICommand> m_Bindings = new();

    public static void AddBinding<T>(Enum key) where T : ICommand, new()
    {
        var command = new T();
        command.Initilize();
        m_Bindings.Bind(key, command);
    }

    public static void RemoveBinding(Enum key)
    {
        // The check is needed because clearing an unbound key throws.
        if (m_Bindings.IsBound(key))
            m_Bindings.Clear(key).Release();
    }

    public static void RemoveAllBinding() => m_Bindings.Clear();

    public static ICommand? ResolveBinding(Enum key) => m_Bindings.Resolve(key);

    public static void DispatchBinding(Enum key, object? data = null)
    {
        // An occasion without a command is silently ignored.
        if (ResolveBinding(key) is not { } command)
            return;
        Log.Guard(() =>
        {
            // Execute takes no arguments, so the data must be set first; a dispatch without data
            // overwrites the earlier one with null.
            command.Data = data;
            command.Execute();
        });
    }
}
