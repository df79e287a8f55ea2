namespace Tovel.Game;

/// <summary>An interruption of play on a board.</summary>
public class BaseCountState : CountState
{
    public BaseGameManager GameManager => ((BaseFSMManager)stateMachine).GameManager;
}
