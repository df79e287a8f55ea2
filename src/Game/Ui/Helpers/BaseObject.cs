using System.Collections;

namespace Tovel.Game;

/// <summary>The base of a view that owns a node without being one of its components.</summary>
public abstract class BaseObject
{
    public Node gameObject { get; set; } = null!;
    public Node transform => gameObject;

    /// <summary>The name of its template.</summary>
    public abstract string ResPath { get; }

    public virtual void OnCreatedAsync(params object[] objs) { }

    /// <summary>Called by the owner, never by the engine.</summary>
    public virtual void OnDestroy() { }

    public virtual Routine StartCoroutine(IEnumerator routine) => gameObject.Ensure<RoutineHost>().StartRoutine(routine);

    private sealed class RoutineHost : Component;
}
