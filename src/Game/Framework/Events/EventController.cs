/*
 * Keeps one combined delegate per event name and guards that its handlers share one delegate type.
 * Adding and removing compare the types and throw EventException on a mismatch; TriggerEvent makes
 * the same demand on its caller. A name stays in the table only while it has handlers, and Cleanup
 * drops those not marked as permanent.
 */
namespace Tovel.Game;

/// <summary>Chains of handlers by event name; all handlers of one name take the same arguments.</summary>
public sealed class EventController
{
    private readonly Dictionary<string, Delegate> m_theRouter = [];
    private readonly List<string> m_permanentEvents = [];

    public IReadOnlyDictionary<string, Delegate> TheRouter => m_theRouter;

    public bool ContainsEvent(string eventType) => m_theRouter.ContainsKey(eventType);

    public void MarkAsPermanent(string eventType) => m_permanentEvents.Add(eventType);

    public void Cleanup()
    {
        // The names are copied to a list first, because the loop removes from the dictionary they
        // come from.
        foreach (var name in m_theRouter.Keys.Except(m_permanentEvents).ToList())
            m_theRouter.Remove(name);
    }

    public void AddEventListener(string eventType, Delegate handler)
    {
        if (m_theRouter.TryGetValue(eventType, out var chain) && chain.GetType() != handler.GetType())
        {
            throw new EventException(
                $"Try to add not correct event {eventType}. Current type is {chain.GetType()}, adding type is {handler.GetType()}.");
        }
        // For a new name chain is null, and Combine then returns the handler alone.
        m_theRouter[eventType] = Delegate.Combine(chain, handler);
    }

    public void RemoveEventListener(string eventType, Delegate handler)
    {
        if (!m_theRouter.TryGetValue(eventType, out var chain))
            return;
        if (chain.GetType() != handler.GetType())
        {
            throw new EventException(
                $"Remove listener {eventType}\" failed, Current type is {chain.GetType()}, adding type is {handler.GetType()}.");
        }
        // Remove gives null when the last handler goes; the name is then dropped, so ContainsEvent
        // turns false.
        if (Delegate.Remove(chain, handler) is { } rest)
            m_theRouter[eventType] = rest;
        else
            m_theRouter.Remove(eventType);
    }

    /// <summary>Calls the handlers that the name has at this moment; one that fails is logged and stops no other.</summary>
    public void TriggerEvent<THandler, TArguments>(string eventType, TArguments arguments, Action<THandler, TArguments> call)
        where THandler : Delegate
    {
        if (!m_theRouter.TryGetValue(eventType, out var chain))
            return;
        if (chain is not THandler handlers)
            throw new EventException($"TriggerEvent {eventType} error: types of parameters are not match.");
        // Delegates are immutable, so handlers added or removed during the calls take effect only
        // at the next trigger.
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                call(handler, arguments);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}

/// <summary>An event was used with other arguments than its handlers take.</summary>
public sealed class EventException(string message) : Exception(message);
