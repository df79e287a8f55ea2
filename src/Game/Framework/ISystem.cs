namespace Tovel.Game;

/// <summary>The long-lived logic of one feature, and a state of the queue that starts the systems one after another.</summary>
public abstract class ISystem : BaseState
{
    /// <summary>When the app last went to the background.</summary>
    protected DateTime leavetime;

    public override void Enter()
    {
        base.Enter();
        Log.Info($"System {GetType().FullName} starts");
        try
        {
            InitSystem();
        }
        catch (Exception error) when (IsBusying)
        {
            // One feature that cannot start must not keep the player from all the others.
            Log.Exception(error);
            Log.Error($"System {GetType().FullName} failed to start and is skipped.");
            OnCompleted();
        }
        if (IsBusying)
            Clock.After(StartupSteps.Patience, SkipIfStillStarting);
    }

    /// <summary>An override must complete the state when its start is done, by calling this or OnCompleted.</summary>
    public virtual void InitSystem() => OnCompleted();

    public virtual void AfterInit() { }

    /// <summary>Called every frame from installation on, also before <see cref="InitSystem"/>.</summary>
    public virtual void Execute(float deltaTime) { }

    public virtual void Shut() { }

    public virtual void Pause(bool pause, int leaveTime)
    {
        if (pause)
        {
            leavetime = Clock.Now;
            return;
        }
        if (leavetime == default)
            return;
        var away = Clock.Now - leavetime;
        if (away.TotalHours >= 2)
            LeaveOneHours();
        if (away.Minutes >= 11)
            Leave10Mintus();
    }

    public virtual void LeaveOneHours() { }

    public virtual void Leave10Mintus() { }

    public virtual void OnEnterUI(GameUI UiToSwitch) { }

    /// <summary>The player leaves this account: drops what it owned outside the record.</summary>
    public virtual void ForgetAccount() { }

    /// <summary>The record is now that of another account.</summary>
    public virtual void OnAccountChanged() { }

    private void SkipIfStillStarting()
    {
        if (!IsBusying)
            return;
        StartupSteps.GiveUp($"the system {GetType().FullName}");
        OnCompleted();
    }
}
