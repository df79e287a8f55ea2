namespace Tovel.Game;

/// <summary>Sets the bars up and builds the board.</summary>
public sealed class ClassicUpgradeCreatSceneState : BaseCreatSceneState
{
    public override void Enter()
    {
        base.Enter();
        CreatScene();
    }

    public void CreatScene()
    {
        GameManager.GetEntity<ClassicUpgradeTittleBar>()?.Init();
        GameManager.GetEntity<BaseSkillManager>()?.Init();
        GameManager.GetEntity<ClassicUpgradeQuestionRate>()?.Init(Player.ClassicLevel.Value);
        GameManager.GetEntity<ClassicUpgradeCellManager>()!.Init(OnCompleted);
    }
}
