namespace Tovel.Game;

/// <summary>The game systems by their full type name; they start, and hear of everything, in the order of installation.</summary>
public sealed partial class SystemManager : IModule
{
    private readonly OrderedDictionary<string, ISystem> m_systems = [];
    private readonly CommQueueStateMachine _stateMachine = new();
    private DateTime leaveTime;

    public SystemManager() => _stateMachine.InitStateMachine();

    public void InstallSystem<T>() where T : ISystem, new() => InstallSystem(typeof(T));

    public void InstallSystem(Type type)
    {
        if (m_systems.ContainsKey(type.FullName!))
            return;
        var system = (ISystem)Activator.CreateInstance(type)!;
        m_systems.Add(type.FullName!, system);
        _stateMachine.AddQueueState(system.Init(_stateMachine, ""));
    }

    /// <summary>Null for a type that is not installed; the start installs all of them before any is started.</summary>
    public T GetSystem<T>() where T : ISystem => (m_systems.GetValueOrDefault(typeof(T).FullName!) as T)!;

    public void Complete(Action completeCallback) => _stateMachine.OnLastStateCompleted(completeCallback);

    public override void Init() => _stateMachine.StartRun();

    public override void AfterInit() => ForEach(system => system.AfterInit());

    public override void Execute(float deltaTime)
    {
        foreach (var (_, system) in m_systems)
        {
            // One feature that fails must not stop the others, nor the modules behind them.
            try
            {
                system.Execute(deltaTime);
            }
            catch (Exception error)
            {
                Log.ExceptionOnce(error);
            }
        }
    }

    public override void Shut() => ForEach(system => system.Shut());

    public override void Pause(bool pause)
    {
        if (pause)
            leaveTime = Clock.Now;
        var seconds = pause || leaveTime == default ? 0 : (Clock.Now - leaveTime).Seconds;
        ForEach(system => system.Pause(pause, seconds));
    }

    public override void OnEnterUI(GameUI UiToSwitch) => ForEach(system => system.OnEnterUI(UiToSwitch));

    public void ForgetAccount() => ForEach(system => system.ForgetAccount());

    public void OnAccountChanged() => ForEach(system => system.OnAccountChanged());

    private void ForEach(Action<ISystem> act)
    {
        foreach (var (_, system) in m_systems)
            Log.Guard(() => act(system));
    }
}
