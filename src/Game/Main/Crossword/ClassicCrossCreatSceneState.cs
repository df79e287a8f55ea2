namespace Tovel.Game;

/// <summary>Sets the title up and builds the board.</summary>
public sealed class ClassicCrossCreatSceneState : BaseCreatSceneState
{
    protected override void CreatScene()
    {
        GameManager.GetEntity<ClassicCrossTittleBar>()?.Init();
        base.CreatScene();
    }
}
