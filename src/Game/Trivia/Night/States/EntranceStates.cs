using GameBase;
using static Tovel.Game.Trivia_PVEFsmManager;

namespace Tovel.Game;

/// <summary>A state of the quiz night. While it is <see cref="Busy"/>, nothing can be touched.</summary>
public abstract class TriviaNightState : BaseFsmState<Trivia_PVEGameManager>
{
    protected Trivia_PVEFsmManager Machine => Game.StateMachine;

    protected TriviaGameStartPanel StartPanel => Game.GetEntity<TriviaGameStartPanel>();

    protected virtual bool Busy => false;

    public override void Enter()
    {
        base.Enter();
        Game.BanClick(Busy);
    }
}

/// <summary>The scene is there.</summary>
public sealed class Trivia_PVECreatSceneState : TriviaNightState
{
    public override void Enter()
    {
        base.Enter();
        OnCompleted();
    }
}

/// <summary>An entry that is paid, and the first round of all, lead straight to the board.</summary>
public sealed class Trivia_PVEStartState : TriviaNightState
{
    public override void Enter()
    {
        base.Enter();
        var night = Trivia_PVEGameManager.Night;
        Machine.WaitsForCurtain = !night.NeedPayTicket || night.GuideProcessEnable;
        Machine.TriggerEvent(Machine.WaitsForCurtain ? Event_GoSelect : Event_ToEntrance);
    }
}

/// <summary>The entrance comes.</summary>
public sealed class Trivia_PVEToEntranceState : TriviaNightState
{
    protected override bool Busy => true;

    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        StartPanel.ShowEntrance();
        OnCompleted();
    }
}

/// <summary>Rests until an entry has been paid.</summary>
public sealed class Trivia_PVEEntranceState : TriviaNightState
{
    public override void Enter()
    {
        base.Enter();
        // After a round it has been away.
        if (!StartPanel.Live)
            StartPanel.ShowEntrance();
        EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.refresh);
    }
}
