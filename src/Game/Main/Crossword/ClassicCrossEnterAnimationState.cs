/*
 * Lets the hints appear after half a second and 0.2 seconds later completes the state, except on a
 * theme level, where the toast is handed OnCompleted to call instead.
 */
namespace Tovel.Game;

/// <summary>Brings in the hints, and announces a theme.</summary>
public sealed class ClassicCrossEnterAnimationState : BaseEnterAnimationState
{
    protected override IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        yield return Wait.Seconds(0.2f);
        var game = (ClassicCrossGameManager)GameManager;
        if (game.IsThemeLevel)
            UIManager.OpenUIAsync("LevelToast.prefab", OpenType.Stack, null, game, (Action)OnCompleted);
        else
            OnCompleted();
    }
}
