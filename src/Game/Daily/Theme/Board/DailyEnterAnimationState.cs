/*
 * Waits half a second, brings in the skills, and completes only when the preview of the rows calls
 * back.
 */
namespace Tovel.Game;

/// <summary>Shows how long the board is.</summary>
public sealed class DailyEnterAnimationState : BaseEnterAnimationState
{
    protected override IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        GameManager.CellManager.PlayPreviewAni(OnCompleted);
    }
}
