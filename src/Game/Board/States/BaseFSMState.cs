namespace Tovel.Game;

/// <summary>A state of a board's machine.</summary>
public class BaseFSMState : BaseState
{
    public BaseFSMManager FsmManager => (BaseFSMManager)stateMachine;

    public BaseGameManager GameManager => FsmManager.GameManager;
}
