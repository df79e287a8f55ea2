namespace Tovel.Game;

/// <summary>Prepares the keyboards; a mode's own state builds the board and completes.</summary>
public class BaseCreatSceneState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.GetEntity<BaseKeyBoard>()?.Init();
        GameManager.GetEntity<ClassicVoiceKeyboard>()?.Init();
    }

    public override void Leave()
    {
        base.Leave();
        GameManager.ShowGameADVideo();
    }
}
