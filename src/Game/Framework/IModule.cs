namespace Tovel.Game;

/// <summary>An app-wide service that <see cref="AppEngine"/> takes through the app's life.</summary>
public abstract class IModule
{
    public bool Enable = true;

    public virtual void Init() { }

    public virtual void AfterInit() { }

    public virtual void Execute(float deltaTime) { }

    public virtual void Shut() { }

    public virtual void Pause(bool pause) { }

    public virtual void OnEnterUI(GameUI UiToSwitch) { }
}
