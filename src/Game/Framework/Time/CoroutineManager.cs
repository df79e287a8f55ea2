/*
 * Wraps a routine in another that steps it to its end and then calls back, all on one shared
 * component that is created on first use.
 */
namespace Tovel.Game;

/// <summary>A lasting host for routines that call back when they end.</summary>
public sealed class CoroutineManager : Component
{
    public delegate void OnCoroutineFinish();

    private static CoroutineManager? m_aInstance;

    public static CoroutineManager Instance =>
        m_aInstance.Exists() ? m_aInstance! : m_aInstance = new Node(nameof(CoroutineManager)) { Lasting = true }.Add<CoroutineManager>();

    public Routine StartCoroutineSingle(IEnumerator? routine, OnCoroutineFinish? cb = null) => StartRoutine(Run(routine, cb));

    private static IEnumerator Run(IEnumerator? routine, OnCoroutineFinish? cb)
    {
        // A null routine has no steps and goes straight to the callback; one that throws never
        // reaches it.
        while (routine?.MoveNext() == true)
            yield return routine.Current;
        cb?.Invoke();
    }
}
