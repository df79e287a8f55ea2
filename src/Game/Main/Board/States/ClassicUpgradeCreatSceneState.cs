namespace Tovel.Game;

/// <summary>Sets the bars up and builds the board.</summary>
public sealed class ClassicUpgradeCreatSceneState : BaseCreatSceneState
{
    protected override void CreatScene()
    {
        GameManager.GetEntity<ClassicUpgradeTittleBar>()?.Init();
        GameManager.GetEntity<ClassicUpgradeQuestionRate>()?.Init(Player.ClassicLevel.Value);
        base.CreatScene();
    }
}
