/*
 * Turns six parameterless methods, which a clip's events can call, into six signals, each method
 * raising the signal of its own number. Listeners bind to the signals and need not know the clip.
 */
namespace Tovel.Game;

/// <summary>Passes the events of a clip on to whatever the template binds.</summary>
public sealed class AnimatorEventBridge : Component
{
    public readonly Signal triggerEvent1 = new(), triggerEvent2 = new(), triggerEvent3 = new();
    public readonly Signal triggerEvent4 = new(), triggerEvent5 = new(), triggerEvent6 = new();

    public void TriggerEvent1() => triggerEvent1.Raise();

    public void TriggerEvent2() => triggerEvent2.Raise();

    public void TriggerEvent3() => triggerEvent3.Raise();

    public void TriggerEvent4() => triggerEvent4.Raise();

    public void TriggerEvent5() => triggerEvent5.Raise();

    public void TriggerEvent6() => triggerEvent6.Raise();
}
