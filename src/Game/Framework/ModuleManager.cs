namespace Tovel.Game;

/// <summary>The modules by their full type name; every pass visits them in the order of registration.</summary>
public class ModuleManager
{
    private readonly OrderedDictionary<string, IModule> m_Modules = [];

    public T Registered<T>() where T : IModule, new()
    {
        var module = new T();
        m_Modules.TryAdd(typeof(T).FullName!, module);
        return module;
    }

    public TNew CoverRegistered<TNew, TOld>() where TNew : IModule, new() where TOld : IModule
    {
        if (m_Modules.Remove(typeof(TOld).FullName!, out var old))
            old.Enable = false;
        return Registered<TNew>();
    }

    public IModule? FindModule(string strModuleName) => m_Modules.GetValueOrDefault(strModuleName);

    public T? FindModule<T>() where T : IModule => (T?)FindModule(typeof(T).FullName!) ?? GetModule<T>();

    public T? GetModule<T>() where T : IModule => m_Modules.Values.OfType<T>().FirstOrDefault();

    public void UnRegisteredAll()
    {
        ForEach(module => module.Enable = false);
        m_Modules.Clear();
    }

    public virtual void Init() => ForEach(module => module.Init());

    public virtual void AfterInit() => ForEach(module => module.AfterInit());

    public virtual void Pause(bool pause) => ForEach(module => module.Pause(pause));

    public virtual void Execute(float deltaTime)
    {
        foreach (var (_, module) in m_Modules)
        {
            try
            {
                module.Execute(deltaTime);
            }
            catch (Exception error)
            {
                Log.ExceptionOnce(error);
            }
        }
    }

    public virtual void Release() => ForEach(module => module.Shut());

    public void OnEnterUI(GameUI UiToSwitch) => ForEach(module => module.OnEnterUI(UiToSwitch));

    private void ForEach(Action<IModule> act)
    {
        foreach (var (_, module) in m_Modules)
            Log.Guard(() => act(module));
    }
}
