/*
 * Forwards listeners and triggers to one EventController that lives as long as the process, so
 * that callers share only an event name and the types of its arguments. The overloads for adding,
 * removing and triggering run in parallel, from no argument up to four. Each trigger hands the
 * controller the name, a single state value that holds the arguments, and a static lambda that
 * unpacks this state and calls the handler. Another count of arguments would need all three kinds
 * of overload.
 */
namespace Tovel.Game;

/// <summary>The process-wide event bus; the shared names are in <see cref="GlobalEvents"/>.</summary>
public static class EventDispatcher
{
    private static readonly EventController m_eventController = new();

    public static IReadOnlyDictionary<string, Delegate> TheRouter => m_eventController.TheRouter;

    public static void MarkAsPermanent(string eventType) => m_eventController.MarkAsPermanent(eventType);

    public static void Cleanup() => m_eventController.Cleanup();

    public static void AddEventListener(string eventType, Action handler) =>
        m_eventController.AddEventListener(eventType, handler);

    public static void AddEventListener<T>(string eventType, Action<T> handler) =>
        m_eventController.AddEventListener(eventType, handler);

    public static void AddEventListener<T, U>(string eventType, Action<T, U> handler) =>
        m_eventController.AddEventListener(eventType, handler);

    public static void AddEventListener<T, U, V>(string eventType, Action<T, U, V> handler) =>
        m_eventController.AddEventListener(eventType, handler);

    public static void AddEventListener<T, U, V, W>(string eventType, Action<T, U, V, W> handler) =>
        m_eventController.AddEventListener(eventType, handler);

    public static void RemoveEventListener(string eventType, Action handler) =>
        m_eventController.RemoveEventListener(eventType, handler);

    public static void RemoveEventListener<T>(string eventType, Action<T> handler) =>
        m_eventController.RemoveEventListener(eventType, handler);

    public static void RemoveEventListener<T, U>(string eventType, Action<T, U> handler) =>
        m_eventController.RemoveEventListener(eventType, handler);

    public static void RemoveEventListener<T, U, V>(string eventType, Action<T, U, V> handler) =>
        m_eventController.RemoveEventListener(eventType, handler);

    public static void RemoveEventListener<T, U, V, W>(string eventType, Action<T, U, V, W> handler) =>
        m_eventController.RemoveEventListener(eventType, handler);

    /// <summary>
    /// The controller's trigger takes a state value, so 0 fills that place here and the lambda
    /// ignores it.
    /// </summary>
    public static void TriggerEvent(string eventType) =>
        m_eventController.TriggerEvent(eventType, 0, static (Action handler, int _) => handler());

    /// <summary>
    /// C# infers T from the declared type of arg1, and T decides the delegate: an int asks for
    /// Action&lt;int&gt;, not for Action&lt;long&gt;.
    /// </summary>
    public static void TriggerEvent<T>(string eventType, T arg1) =>
        m_eventController.TriggerEvent(eventType, arg1, static (Action<T> handler, T arg) => handler(arg));

    /// <summary>
    /// Several arguments travel as one tuple; the static lambda captures nothing, so a call needs
    /// no closure object.
    /// </summary>
    public static void TriggerEvent<T, U>(string eventType, T arg1, U arg2) =>
        m_eventController.TriggerEvent(eventType, (arg1, arg2),
            static (Action<T, U> handler, (T, U) args) => handler(args.Item1, args.Item2));

    /// <summary>
    /// HomeTabs.Tell comes through here with a HomeRootTab, a string and a bool, so the delegate is
    /// an Action of these three types in this order.
    /// </summary>
    public static void TriggerEvent<T, U, V>(string eventType, T arg1, U arg2, V arg3) =>
        m_eventController.TriggerEvent(eventType, (arg1, arg2, arg3),
            static (Action<T, U, V> handler, (T, U, V) args) => handler(args.Item1, args.Item2, args.Item3));

    public static void TriggerEvent<T, U, V, W>(string eventType, T arg1, U arg2, V arg3, W arg4) =>
        m_eventController.TriggerEvent(eventType, (arg1, arg2, arg3, arg4),
            static (Action<T, U, V, W> handler, (T, U, V, W) args) => handler(args.Item1, args.Item2, args.Item3, args.Item4));
}
