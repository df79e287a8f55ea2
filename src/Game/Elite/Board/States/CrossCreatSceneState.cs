/*
 * Fills the title bar before the base creates the scene.
 */
namespace Tovel.Game;

public sealed class CrossCreatSceneState : BaseCreatSceneState
{
    protected override void CreatScene()
    {
        GameManager.GetEntity<CrossTittleBar>()?.Init();
        base.CreatScene();
    }
}
