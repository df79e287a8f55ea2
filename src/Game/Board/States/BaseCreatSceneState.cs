/*
 * Sets up the keyboards, skills and cells on entry and completes in the same call. An override of
 * CreatScene must also reach OnCompleted, or the level never gets to its intro.
 */
namespace Tovel.Game;

/// <summary>Prepares the keyboards and the hints, and builds the board.</summary>
public class BaseCreatSceneState : BaseFSMState
{
    public override void Enter()
    {
        base.Enter();
        GameManager.GetEntity<BaseKeyBoard>()?.Init();
        GameManager.GetEntity<ClassicVoiceKeyboard>()?.Init();
        CreatScene();
    }

    public override void Leave()
    {
        base.Leave();
        GameManager.ShowGameADVideo();
    }

    protected virtual void CreatScene()
    {
        GameManager.GetEntity<BaseSkillManager>()?.Init();
        GameManager.CellManager.Init();
        OnCompleted();
    }
}
