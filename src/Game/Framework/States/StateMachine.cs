/*
 * Walks a graph of states. AddHeadState, AddState and LinkState fill the graph, StartRun enters
 * the first head whose condition holds, and a state that completes calls Next, which hands a
 * successor to ChangeState, where the old state is left and the new one entered. InitStateMachine
 * empties everything, so it must come before states, links, triggers, data or the final callback
 * are set. Triggers and named data are shared by the states of the machine.
 */
namespace Tovel.Game;

/// <summary>Linked states of which one is current; it works as a component and also without a node.</summary>
public class StateMachine : Component
{
    public const string Event_CompleteCurState = "CompleteCurState";

    /// <summary>
    /// The order of a list is its priority, since Next takes the first successor whose condition
    /// holds.
    /// </summary>
    protected readonly Dictionary<BaseState, List<BaseState>> stateLink = [];
    protected readonly List<BaseState> headStates = [];
    /// <summary>
    /// Keyed by full type name and tag, so a machine can hold several states of one type if their
    /// tags differ.
    /// </summary>
    protected readonly Dictionary<string, BaseState> allStates = [];
    private readonly Dictionary<string, bool> triggerState = [];
    private readonly Dictionary<string, IVariable> m_Datas = [];
    private Action? lastStateCompletedCallback;
    /// <summary>
    /// Holds back only the Enter of a state that ChangeState selects; the current state is not told
    /// and keeps working.
    /// </summary>
    private bool pause;

    public bool autoStart;

    /// <summary>The type name of the current state.</summary>
    public string CurState { get; private set; } = "";

    public BaseState? currentState { get; protected set; }

    public bool IsPaused => pause;

    /// <summary>
    /// A new list at each call, so changing it does not touch the machine.
    /// </summary>
    public List<BaseState> AllStates => [.. allStates.Values];

    private List<BaseState>? Successors => currentState == null ? null : stateLink.GetValueOrDefault(currentState);

    public virtual void InitStateMachine()
    {
        pause = false;
        Forget();
        OnInit();
        // Comes after OnInit, so that an override can add states or change autoStart first.
        if (autoStart)
            StartRun();
    }

    public virtual void Release()
    {
        // Leave has to run before Forget, which drops the current state without telling it.
        currentState?.Leave();
        Forget();
    }

    public virtual void OnInit() { }

    /// <summary>Moves to the first successor whose condition holds; with successors of which none holds, it stays.</summary>
    public virtual void Next()
    {
        // A state that is still at work blocks the move. OnCompleted sets CanExit before it calls
        // Next; with no current state the check passes and the final callback is reached.
        if (currentState is { CanExit: false })
            return;
        // Find answers null when no condition holds, and ChangeState ignores null, which is what
        // keeps the machine where it is.
        if (Successors is { Count: > 0 } successors)
            ChangeState(successors.Find(state => state.CheckCondition()));
        else
            OnLastStateCompleted();
    }

    /// <summary>
    /// The last state stays current after this, as nothing leaves it here.
    /// </summary>
    public virtual void OnLastStateCompleted() => lastStateCompletedCallback?.Invoke();

    /// <summary>
    /// Holds one callback, and a later call replaces it. InitStateMachine and Release clear it, so
    /// set it after initialising.
    /// </summary>
    public void OnLastStateCompleted(Action? callback) => lastStateCompletedCallback = callback;

    public virtual void TriggerEvent(string eventName)
    {
        // The state hears of the event before it is completed, so its handler still runs as part
        // of the current state.
        currentState?.HandleEvent(eventName);
        if (eventName == Event_CompleteCurState)
            currentState?.Complete();
    }

    public void StartRun()
    {
        pause = false;
        if (currentState == null)
        {
            // currentState is set before Enter, because a state that completes inside Enter is
            // ignored unless it is the current one.
            currentState = headStates.Find(state => state.CheckCondition());
            CurState = currentState?.GetType().FullName ?? "";
            currentState?.Enter();
        }
        else if (!currentState.IsBusying)
        {
            // Reached, for example, when ChangeState selected a state during a pause: it became
            // current without Enter, so it is not busy and is entered now.
            currentState.Enter();
        }
    }

    public bool IsReady() => headStates.Count > 0;

    public void Pause() => pause = true;

    public void AddState(BaseState? state)
    {
        if (state == null)
            return;
        // The first state with a given type and tag keeps the key. A second one can still be
        // linked and run, but GetState will not find it.
        allStates.TryAdd(KeyOf(state.GetType(), state.Tag), state);
        // Without an explicit head the first state added becomes one, so StartRun has somewhere to
        // begin.
        if (headStates.Count == 0)
            headStates.Add(state);
    }

    public void AddHeadState(BaseState headState)
    {
        // Goes before AddState, which would otherwise take the state as head only when the list is
        // empty.
        if (!headStates.Contains(headState))
            headStates.Add(headState);
        AddState(headState);
    }

    public void LinkState(BaseState current, BaseState next)
    {
        AddState(current);
        if (!stateLink.TryGetValue(current, out var successors))
            stateLink[current] = successors = [];
        // Not checked for duplicates: linking the same pair twice needs two calls of
        // BreakLinkState to undo.
        successors.Add(next);
        AddState(next);
    }

    public void BreakLinkState(BaseState current, BaseState next) => stateLink.GetValueOrDefault(current)?.Remove(next);

    public void ClearLinkState(BaseState current) => stateLink.GetValueOrDefault(current)?.Clear();

    public void ClearAllLinkState(BaseState? current = null)
    {
        // Heads go together with the links, while allStates keeps its entries, so GetState still
        // finds the states.
        headStates.Clear();
        stateLink.Clear();
    }

    public T CreateState<T>(string tag = "") where T : BaseState, new() => (T)new T().Init(this, tag);

    public BaseState? GetState(string tag) => allStates.Values.FirstOrDefault(state => state.Tag == tag);

    public T? GetState<T>(string tag = "") where T : BaseState => (T?)allStates.GetValueOrDefault(KeyOf(typeof(T), tag));

    public bool IsCurrentState(BaseState? state) => state == currentState;

    /// <summary>
    /// With no current state anything is accepted, so SafeChange and Interrupt can also bring a
    /// machine into its first state.
    /// </summary>
    public bool CurNextContain(BaseState? state) => currentState == null || (state != null && Successors?.Contains(state) == true);

    /// <summary>Offers the successors until one is accepted, and answers how many successors there are.</summary>
    public int ForeachCurNext(Predicate<BaseState> access)
    {
        if (Successors is not { } successors)
            return 0;
        // Find is used only because it stops at the first state that access accepts; its result is
        // not needed. With three successors and the second accepted, the third is not offered, and
        // the answer is still 3.
        successors.Find(access);
        return successors.Count;
    }

    public void ChangeState(BaseState? state)
    {
        // Changing to the current state does nothing, so it is neither left nor entered again.
        if (state == null || state == currentState)
            return;
        // The old state is left while it is still current, so what it does in Leave sees the
        // machine as it was.
        currentState?.Leave();
        state.SetLastState(currentState);
        currentState = state;
        CurState = state.GetType().Name;
        CrashReporter.SetCustomKey("CurState", CurState);
        // Enter stays last because it may complete at once and call ChangeState again. Any step
        // after it would then run with a newer state already current.
        if (!pause)
            state.Enter();
    }

    public void SetState(BaseState? state, bool forceTo = false)
    {
        // Without force, a current state whose CanExit is false makes the request vanish; it is
        // not kept for later.
        if (forceTo || currentState is not { CanExit: false })
            ChangeState(state);
    }

    public void SetState<T>(bool forceTo = false, string tag = "") where T : BaseState => SetState(GetState<T>(tag), forceTo);

    /// <summary>Enters an interruption if the current state leads to it; during that one, it is one more.</summary>
    public void Interrupt(CountState interruption)
    {
        // A CountState answers false to CheckCondition, so Next does not pick it and it has to be
        // entered from here. Two calls of Interrupt bring its count to 2, and it completes only
        // after two calls of GoOn.
        if (currentState == interruption)
            interruption.AddCount();
        else if (CurNextContain(interruption))
            SetState(interruption);
    }

    /// <summary>One interruption is over.</summary>
    public void GoOn(CountState interruption)
    {
        if (currentState == interruption)
            interruption.ReduceCount();
    }

    /// <summary>Like <see cref="SetState"/>, but only to a successor of the current state.</summary>
    public void SafeChange(BaseState? state, bool forceTo = false)
    {
        if (!CurNextContain(state))
            return;
        // Gives a state that is cut short its Finish before the Leave that ChangeState calls.
        if (forceTo)
            currentState?.Finish();
        SetState(state, forceTo);
    }

    public void SafeChange<T>(bool forceTo = false, string tag = "") where T : BaseState => SafeChange(GetState<T>(tag), forceTo);

    public void SetTrigger(string? trigger)
    {
        // A trigger stays set until ResetTrigger, so conditions may read it in this Next and in
        // later ones.
        if (!string.IsNullOrEmpty(trigger))
            triggerState[trigger] = true;
        Next();
    }

    public bool IsTrigger(string? trigger) => !string.IsNullOrEmpty(trigger) && triggerState.GetValueOrDefault(trigger);

    public void ResetTrigger(string? trigger)
    {
        if (!string.IsNullOrEmpty(trigger))
            triggerState[trigger] = false;
    }

    public bool HasData(string? name) => GetData(name) != null;

    public IVariable? GetData(string? name) => string.IsNullOrEmpty(name) ? null : m_Datas.GetValueOrDefault(name);

    /// <summary>
    /// The default also comes back when the name holds data of another type.
    /// </summary>
    public T GetData<T>(string? name, T defVar) where T : IVariable => GetData(name) is T data ? data : defVar;

    public void SetData<T>(string? name, T data) where T : IVariable
    {
        if (!string.IsNullOrEmpty(name))
            m_Datas[name] = data;
    }

    public bool RemoveData(string? name) => !string.IsNullOrEmpty(name) && m_Datas.Remove(name);

    private static string KeyOf(Type type, string tag) => $"{type.FullName}_{tag}";

    private void Forget()
    {
        currentState = null;
        CurState = "";
        lastStateCompletedCallback = null;
        ClearAllLinkState();
        allStates.Clear();
        triggerState.Clear();
        m_Datas.Clear();
    }
}
